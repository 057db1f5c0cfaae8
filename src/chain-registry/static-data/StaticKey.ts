/** The pieces of static data. Each value is also the piece's folder on the static-content service. */
export const StaticKey = {
  BUY_SERVICE_INFOS: 'buy-service-infos',
  CHAINS: 'chains',
  CURRENCY_SYMBOL: 'currency_symbols',
  MARKETING_CAMPAINGS: 'marketing-campaigns',
  CROWDLOAN_FUNDS: 'crowdloan-funds',
  TERM_AND_CONDITION: 'term-and-condition',
  BUY_TOKEN_CONFIGS: 'buy-token-configs',
} as const;
export type StaticKey = (typeof StaticKey)[keyof typeof StaticKey];
