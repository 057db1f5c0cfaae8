/** The Halvern network's tokens by their ids on the chain, each with what a newcomer gets. */
const tokens = [
  { id: 1, name: 'Halvern BTC', symbol: 'HBTC', decimals: 8, gift: '2000000' },
  { id: 2, name: 'Halvern ETH', symbol: 'HETH', decimals: 18, gift: '500000000000000000' },
  { id: 3, name: 'Halvern USDC', symbol: 'HUSDC', decimals: 6, gift: '120000000' },
  { id: 4, name: 'Halvern USDT', symbol: 'HUSDT', decimals: 6, gift: '80000000' },
  { id: 5, name: 'Halvern ORVA', symbol: 'HORVA', decimals: 18, gift: '1000000000000000000000' },
];

/** The bridge's account that issues and burns the tokens (//Bridge). */
const owner = '5CHuXrk1Us3iT3m5puq3wMpQDSqu9UGRSFRbY6ymkivnXARn';

const details = {
  owner,
  issuer: owner,
  admin: owner,
  freezer: owner,
  supply: '1000000000000000000000000',
  deposit: 0,
  minBalance: 1,
  isSufficient: true,
  accounts: 1000,
  sufficients: 1000,
  approvals: 0,
  isFrozen: false,
};

// The content of the chain's storage, in the form that its program takes.

export const coins = (addresses: string[], free: string) => ({
  System: { Account: addresses.map((address) => [[address], { providers: 1, data: { free } }]) },
});

export const tokenRecords = {
  ...coins([owner], '1000000000000000000'),
  Assets: {
    Asset: tokens.map(({ id }) => [[id], details]),
    Metadata: tokens.map(({ id, name, symbol, decimals }) => [
      [id],
      { deposit: 0, name, symbol, decimals, isFrozen: false },
    ]),
  },
};

/** 1,000 HAL and some of each token. */
export const newcomerTokens = (address: string) => ({
  ...coins([address], '1000000000000000'),
  Assets: {
    Account: tokens.map(({ id, gift }) => [
      [id, address],
      { balance: gift, isFrozen: false, reason: 'Sufficient', extra: null },
    ]),
  },
});
