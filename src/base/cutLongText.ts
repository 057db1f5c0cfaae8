import { siteLimits } from './siteLimits';

const { text: longest } = siteLimits.drawn;

/** A runtime upgrade has millions of characters. */
export const cutLongText = (text: string): string => (text.length > longest ? `${text.slice(0, longest)}…` : text);
