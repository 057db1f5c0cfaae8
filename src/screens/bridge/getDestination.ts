import { halvernSettings } from '@/chain-registry/settings';
import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import type { NetworkModes } from '@/core/assets/useNetworkModes';

/** The other side of a movement. */
export interface BridgeDestination {
  chainName: string;
  /** The main button's, when no approval is due. */
  buttonText: string;
  /** Slug of the token whose logo stands for the chain. */
  logoKey: string;
}

const ETHEREUM_TOKENS = ['HETH', 'HUSDC', 'HUSDT', 'HORVA'];
const toHalvern = {
  buttonText: 'Transfer to Halvern',
  logoKey: `halvernDevelopment-NATIVE-${halvernSettings.symbol}`,
};

const findCoin = (assets: AssetRegistry, symbol: string, chains: string[]): string | undefined =>
  Object.values(assets).find((asset) => asset.symbol.toUpperCase() === symbol && chains.includes(asset.originChain))
    ?.slug;

export function getDestination(
  token: ChainAsset | undefined,
  assets: AssetRegistry,
  modes: NetworkModes,
): BridgeDestination {
  if (!token) return { chainName: 'Halvern Network', ...toHalvern };
  const symbol = token.originChain === 'halvernDevelopment' ? token.symbol.toUpperCase() : '';
  if (ETHEREUM_TOKENS.includes(symbol))
    return {
      chainName: 'Ethereum Sepolia',
      buttonText: 'Transfer to Ethereum',
      logoKey: findCoin(assets, 'ETH', ['ethereum', 'sepolia_ethereum']) ?? 'ethereum-NATIVE-ETH',
    };
  if (symbol !== 'HBTC') return { chainName: 'Halvern Development', ...toHalvern };
  const buttonText = 'Transfer to Bitcoin';
  return modes.btc === 'mainnet'
    ? { chainName: 'Bitcoin', buttonText, logoKey: findCoin(assets, 'BTC', ['bitcoin']) ?? 'bitcoin-NATIVE-BTC' }
    : {
        chainName: 'Bitcoin Testnet',
        buttonText,
        logoKey: findCoin(assets, 'BTC', ['btc_test']) ?? 'btc_test-NATIVE-tBTC',
      };
}
