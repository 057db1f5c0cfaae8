export type CurrencyCode = 'USD' | 'BRL' | 'CNY' | 'EUR' | 'GBP' | 'HKD' | 'JPY' | 'RUB' | 'VND';

export interface CurrencyData {
  label: string;
  /** The sign that is drawn beside a value, such as "$". */
  symbol: string;
  /** The sign comes before the value. */
  isPrefix: boolean;
}

/** Prices are numbers in the display currency, by price id. */
export interface PriceData {
  currency: CurrencyCode;
  currencyData: CurrencyData;
  /** Now. */
  priceMap: Record<string, number>;
  /** 24 hours ago. */
  price24hMap: Record<string, number>;
  /** What one US dollar is worth, by currency code. */
  exchangeRateMap: Record<string, number>;
  ready: boolean;
}
