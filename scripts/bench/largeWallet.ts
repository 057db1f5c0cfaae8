import type { Page } from '@playwright/test';
import { prepareAnswers } from '../../journeys/preparedAnswers.ts';
import type { BalanceMap } from '../../src/core/messages/records/balances.ts';

/** Of the kind that this build lists, which the shipped registry has few of. */
const makeToken = (index: number) => ({
  originChain: 'ethereum',
  slug: `halvern-${index}`,
  name: `Token ${index}`,
  symbol: `TOKEN${index}`,
  decimals: 6,
  priceId: null,
  minAmount: '0',
  assetType: 'ERC20' as const,
  metadata: { contractAddress: `0x${String(index).padStart(40, '0')}` },
  multiChainAsset: null,
  hasValue: true,
  icon: '',
});
const addresses = Array.from({ length: 50 }, (_, index) => `0x${String(index + 1).padStart(40, '0')}`);

const forEachToken = <Value>(count: number, make: (token: ReturnType<typeof makeToken>) => Value) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [makeToken(index).slug, make(makeToken(index))]));

/** What the engine says of 50 accounts that hold this much of each token. */
export const makeBalances = (tokens: number, free: string): BalanceMap =>
  Object.fromEntries(
    ['ALL', ...addresses].map((address) => [
      address,
      forEachToken(tokens, ({ slug }) => ({ address, tokenSlug: slug, state: 'ready', free, locked: '0' })),
    ]),
  );

/** From the next start on the wallet has 50 accounts with this many tokens each. */
export const prepareWallet = (page: Page, tokens: number) =>
  prepareAnswers(page, {
    'pri(networkMode.getEth)': 'mainnet',
    'pri(accounts.subscribeWithCurrentAddress)': {
      accounts: [
        { address: 'ALL' },
        ...addresses.map((address) => ({
          address,
          name: 'Account',
          type: 'ethereum' as const,
          isMasterPassword: true,
        })),
      ],
      currentAddress: 'ALL',
    },
    'pri(chainService.subscribeChainStateMap)': { ethereum: { slug: 'ethereum', active: true, currentProvider: '' } },
    'pri(assetSetting.getSubscription)': forEachToken(tokens, () => ({ visible: true })),
    'pri(chainService.subscribeAssetRegistry)': forEachToken(tokens, (token) => token),
    'pri(balance.getSubscription)': { details: makeBalances(tokens, '1000000000') },
  });
