import { configureStore, Tuple } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { packagedLogos } from '@/assets/packagedLogos';
import type { WalletAccount } from '@/base/records/accounts';
import { AssetLogoMap, ChainAssetMap, ChainInfoMap, ChainLogoMap } from '@/chain-registry';
import type { KitState } from '@/components/design-system-ui/walletState';
import earning, { type EarningState } from '@/core/store/slices/earning';
import type { PriceState } from '@/core/store/slices/price';
import { samplePools } from './samplePools';
import { sampleTargets, sampleWays } from './sampleTargets';

export const alice: WalletAccount = {
  address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY',
  name: 'Alice',
  type: 'sr25519',
};
export const evmAccount: WalletAccount = {
  address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
  name: 'Savings for a rather long journey around the world',
  type: 'ethereum',
};
export const charlie = { address: '5FLSigC9HGRKVhB9FiEo4Y3koPsNmBmLJbpXg2mp1hXcS59Y', name: 'Charlie' };

const others = [
  '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty',
  '5DAAnrj7VHTznn2AWBemMuyBwZWs6FNFjdyVXUeYum3PTXFy',
  '5HGjWAeFDfFCWPsjFQdVV2Msvz2XtMktvgocEZcCj68kUMaw',
].map((address, index): WalletAccount => ({ address, name: `Account ${index + 2}`, type: 'sr25519' }));

/** The bodies of transactions read these too. */
interface SampleState extends KitState {
  assetRegistry: { assetRegistry: typeof ChainAssetMap };
  earning: EarningState;
  price: Pick<PriceState, 'priceMap' | 'currencyData'>;
}

const state: SampleState = {
  logoMaps: {
    chainLogoMap: {
      ...ChainLogoMap,
      default: packagedLogos.default,
      stellaswap: packagedLogos.stellaswap,
      slow: '/no-such-logo.png',
    },
    assetLogoMap: { ...AssetLogoMap, default: packagedLogos.default, own: packagedLogos.quillet },
  },
  accountState: {
    currentAccount: alice,
    accounts: [{ address: 'ALL', name: 'All accounts' }, alice, evmAccount, ...others],
    contacts: [charlie],
    recent: [{ address: '5Ew3MyB15VprZrjQVkpQFj8okmc9xLDSEdNhqMMS5cXsqxoW', isRecent: true, recentChainSlugs: [''] }],
  },
  chainStore: { chainInfoMap: ChainInfoMap },
  assetRegistry: { assetRegistry: ChainAssetMap },
  earning: {
    ...earning(undefined, { type: 'init' }),
    poolInfoMap: { ...samplePools, ...sampleWays },
    minAmountPercentMap: { default: 0.99 },
    poolTargetsMap: sampleTargets,
  },
  price: {
    priceMap: { polkadot: 4.2, ethereum: 2500 },
    currencyData: { label: 'United States Dollar', symbol: '$', isPrefix: true },
  },
};

const store = configureStore({
  // What the gallery's buttons change.
  reducer: (current: SampleState = state, action) => ({ ...current, earning: earning(current.earning, action) }),
  middleware: () => new Tuple(),
});

/** The wallet whose accounts and logos the gallery's components read from the store. */
export function SampleWallet({ children }: { children: ReactNode }) {
  return <Provider store={store}>{children}</Provider>;
}
