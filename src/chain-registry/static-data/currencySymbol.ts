export interface CurrencySymbolInfo {
  /** The currency's English name. */
  label: string;
  symbol: string;
  /** The sign goes before the amount. */
  isPrefix: boolean;
}

const before = (label: string, symbol: string): CurrencySymbolInfo => ({ label, symbol, isPrefix: true });

/** The price currencies by code, in the order in which the settings list them. */
export const currencySymbol: Readonly<Record<string, CurrencySymbolInfo>> = {
  USD: before('United States Dollar', '$'),
  BRL: before('Brazilian Real', 'R$'),
  CNY: before('Chinese Yuan', 'C¥'),
  EUR: before('Euro', '€'),
  GBP: before('British Pound Sterling', '£'),
  HKD: before('Hong Kong Dollar', 'H$'),
  JPY: before('Japanese Yen', '¥'),
  RUB: before('Russian Ruble', '₽'),
  VND: before('Vietnamese Dong', '₫'),
};
