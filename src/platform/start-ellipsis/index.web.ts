import type { TextStyle } from 'react-native';

/** Browsers cut a text where its direction ends. The letters of addresses keep their order all the same. */
export const startEllipsis: TextStyle = { writingDirection: 'rtl', textAlign: 'left' };
