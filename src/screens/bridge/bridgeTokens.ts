import { _isCustomAsset } from '@/chain-registry/keys';
import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import type { NetworkModes } from '@/core/assets/useNetworkModes';
import { type AddressKind, getAddressKind } from '@/core/chains/addressKind';

/** What the bridge carries from Ethereum. */
const ETHEREUM_SYMBOLS = ['ETH', 'USDC', 'USDT', 'ORVAerc20'];

export const isHalvernToken = ({ originChain, assetType }: ChainAsset): boolean =>
  originChain === 'halvernDevelopment' && assetType === 'LOCAL';

/** Whose accounts can send the token over the bridge; null when nobody can, such as tokens of the other network. */
export function getSenderKind(asset: ChainAsset, modes: NetworkModes): AddressKind | null {
  const { slug, originChain, symbol } = asset;
  // Whoever writes a contract chooses its symbol: the bridge would keep what it does not know.
  if (_isCustomAsset(slug)) return null;
  if (isHalvernToken(asset)) return 'SUBSTRATE';
  if (slug === (modes.btc === 'mainnet' ? 'bitcoin-NATIVE-BTC' : 'btc_test-NATIVE-tBTC')) return 'BITCOIN';
  const ethereum = modes.eth === 'mainnet' ? 'ethereum' : 'sepolia_ethereum';
  return originChain === ethereum && ETHEREUM_SYMBOLS.includes(symbol) ? 'ETHEREUM' : null;
}

/** What the sender is offered. */
export function getBridgeTokens(assets: AssetRegistry, sender: string, modes: NetworkModes): ChainAsset[] {
  const kind = getAddressKind(sender);
  return kind ? Object.values(assets).filter((asset) => getSenderKind(asset, modes) === kind) : [];
}

/** The token that a slug stands for. It may also name a group: then the one on Ethereum goes first. */
export function findBridgeToken(assets: AssetRegistry, slug: string, modes: NetworkModes): ChainAsset | undefined {
  if (!slug) return undefined;
  const tokens = Object.values(assets).filter((asset) => getSenderKind(asset, modes) !== null);
  const group = tokens.filter(
    ({ multiChainAsset, symbol, name }) => multiChainAsset === slug || `${symbol}-${name}` === slug,
  );
  return (
    tokens.find((asset) => asset.slug === slug) ??
    group.find((asset) => getSenderKind(asset, modes) === 'ETHEREUM') ??
    group[0]
  );
}
