import type { BigNumber } from 'bignumber.js';
import { Decimal } from '@/base/numbers/decimal';

export interface SlippageValue {
  /** A fraction: 0.01 is 1 %. */
  slippage: BigNumber;
  /** One of the presets, not typed. */
  isCustomType: boolean;
}

export const DEFAULT_SLIPPAGE: SlippageValue = { slippage: new Decimal(0.01), isCustomType: true };

export const SLIPPAGE_OPTIONS = {
  option_1: new Decimal(0.001),
  option_2: new Decimal(0.005),
  option_3: new Decimal(0.01),
  option_4: new Decimal(0.03),
} as const;
export type SlippageOption = keyof typeof SLIPPAGE_OPTIONS;

export const toPercent = (slippage: BigNumber): string => slippage.times(100).toFixed();

/** What the sheet holds: a preset or a typed percentage, never both. */
export type SlippageChoice = { option: SlippageOption } | { text: string };

export function toSlippageChoice({ slippage, isCustomType }: SlippageValue): SlippageChoice {
  if (!isCustomType) return { text: toPercent(slippage) };
  const options = Object.keys(SLIPPAGE_OPTIONS) as SlippageOption[];
  const option = options.find((name) => SLIPPAGE_OPTIONS[name].eq(slippage));
  return option ? { option } : { text: '' };
}

/** The choice after the text of the field was changed. More than 100 % can't be typed. */
export function typeSlippage(choice: SlippageChoice, typed: string): SlippageChoice {
  const text = typed.replaceAll(',', '.');
  return Number(text) > 100 ? choice : { text };
}

/** Undefined for a text that is not a percentage. */
export function readSlippage(choice: SlippageChoice): SlippageValue | undefined {
  if ('option' in choice) return { slippage: SLIPPAGE_OPTIONS[choice.option], isCustomType: true };
  if (!/^(\d+\.?\d*|\.\d+)$/.test(choice.text) || Number(choice.text) > 100) return undefined;
  return { slippage: new Decimal(choice.text).div(100), isCustomType: false };
}
