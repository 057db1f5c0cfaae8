const TEST_SUFFIX = '|test';

export const getTokenBalanceKey = (networkKey: string, symbol: string, isTestnet = false): string =>
  `${networkKey}|${symbol}${isTestnet ? TEST_SUFFIX : ''}`;

export const getTokenGroupKey = (symbol: string, isTestnet = false): string =>
  `${symbol.toLowerCase()}${isTestnet ? TEST_SUFFIX : ''}`;

/** The networks of each token group. */
export const tokenNetworkKeyMap: Readonly<Record<string, readonly string[]>> = {
  intr: ['interlay'],
  'betadev|test': ['moonbase'],
  ibtc: ['interlay'],
};

/** Groups the networks of the built-in table by their native token. That table is empty: chains come from the engine. */
export const getTokenNetworkKeyMap = (): Record<string, string[]> => ({});
