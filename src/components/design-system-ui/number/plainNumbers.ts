/** "1,234.5" in every language, with at most so many fraction digits. */
export const formatLocaleNumber = (value: number, maximumFractionDigits = 0): string =>
  value.toLocaleString('en-UK', { maximumFractionDigits });

/** A whole number from `low` to `high`, both included. */
export const randomIntFromInterval = (low: number, high: number): number =>
  Math.floor(Math.random() * (high - low + 1) + low);
