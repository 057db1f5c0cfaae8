/*
 * Answers questions about one chain record and finds records in a map keyed by chain slug. It only
 * reads: nothing here changes or caches a record. Accessors for optional fields return a fallback
 * such as "" or -1 instead of throwing, and callers have to recognise it. The native token helper
 * feeds the slug builder, and the genesis hash accessor feeds both hash searches, which answer
 * null when nothing matches.
 */
import { _isCustomChain } from './keys';
import type { ChainInfo, ChainState } from './types';
import { _AssetType, _SubstrateChainType } from './types';

export function _getChainName(chain: ChainInfo): string {
  return chain.name;
}

export function _isChainTestNet(chain: ChainInfo): boolean {
  return chain.isTestnet || false;
}

export function _isChainEnabled(state: ChainState): boolean {
  return state.active;
}

// A chain may have a Substrate part, an EVM part, both, or neither (Bitcoin). Records read from JSON may lack
// a part instead of holding null: hence `!= null` and `?.` throughout.

export function _isChainEvmCompatible(chain: ChainInfo): boolean {
  return chain.evmInfo != null;
}

export function _isSubstrateChain(chain: ChainInfo): boolean {
  return chain.substrateInfo != null;
}

/**
 * Not the opposite of `_isPureSubstrateChain`: a chain with both parts, or with neither, gives
 * false in both.
 */
export function _isPureEvmChain(chain: ChainInfo): boolean {
  return _isChainEvmCompatible(chain) && !_isSubstrateChain(chain);
}

export function _isPureSubstrateChain(chain: ChainInfo): boolean {
  return _isSubstrateChain(chain) && !_isChainEvmCompatible(chain);
}

/**
 * The fallback 1 is also Ethereum mainnet's id, so the result alone does not prove that the chain
 * has an EVM part.
 */
export function _getEvmChainId(chain: ChainInfo): number {
  return chain.evmInfo?.evmChainId || 1;
}

export function _getEvmAbiExplorer(chain: ChainInfo): string {
  return chain.evmInfo?.abiExplorer || '';
}

export function _getSubstrateGenesisHash(chain: ChainInfo): string {
  return chain.substrateInfo?.genesisHash || '';
}

/**
 * Because of `||`, a stored 0 gives -1 just as a missing id does.
 */
export function _getSubstrateParaId(chain: ChainInfo): number {
  return chain.substrateInfo?.paraId || -1;
}

export function _getSubstrateRelayParent(chain: ChainInfo): string {
  return chain.substrateInfo?.relaySlug || '';
}

/** -1 without a Substrate part; 0 is Polkadot's own prefix. */
export function _getChainSubstrateAddressPrefix(chain: ChainInfo | null | undefined): number {
  return chain?.substrateInfo?.addressPrefix ?? -1;
}

export function _getCrowdloanUrlFromChain(chain: ChainInfo | null | undefined): string {
  return chain?.substrateInfo?.crowdloanUrl || '';
}

export function _isSubstrateRelayChain(chain: ChainInfo): boolean {
  return chain.substrateInfo?.chainType === _SubstrateChainType.RELAYCHAIN;
}

export function _isSubstrateParaChain(chain: ChainInfo): boolean {
  // `!= null` lets a paraId of 0 pass, which a plain truth test would reject.
  return chain.substrateInfo?.paraId != null && chain.substrateInfo.chainType === _SubstrateChainType.PARACHAIN;
}

/** One of `_XCM_TYPE` for two Substrate chains. */
export function _getXcmTransferType(source: ChainInfo, destination: ChainInfo): string {
  // The order is source, then destination, as in `_XCM_TYPE`. A chain without a Substrate part
  // leaves its half empty.
  return `${source.substrateInfo?.chainType || ''}-${destination.substrateInfo?.chainType || ''}`;
}

export function _isChainSupportSubstrateStaking(chain: ChainInfo): boolean {
  return chain.substrateInfo?.supportStaking || false;
}

export function _isChainSupportNativeNft(chain: ChainInfo): boolean {
  return chain.substrateInfo?.hasNativeNft || false;
}

export function _isChainSupportEvmNft(chain: ChainInfo): boolean {
  // Reads the EVM part directly, since `_checkSmartContractSupportByChain` does not look there.
  return chain.evmInfo?.supportSmartContract?.includes(_AssetType.ERC721) || false;
}

export function _isChainSupportWasmNft(chain: ChainInfo): boolean {
  return _checkSmartContractSupportByChain(chain, _AssetType.PSP34);
}

/** Looks at the Wasm contract standards only. */
export function _checkSmartContractSupportByChain(chain: ChainInfo, assetType: _AssetType): boolean {
  return chain.substrateInfo?.supportSmartContract?.includes(assetType) || false;
}

/**
 * The Wasm standard comes before the EVM one. A chain that lists PSP34 and ERC721 yields both in
 * that order for NFTs; one that lists neither yields an empty array.
 */
function contractStandardsOf(chain: ChainInfo, wasmStandard: _AssetType, evmStandard: _AssetType): _AssetType[] {
  return [
    ...(chain.substrateInfo?.supportSmartContract ?? []).filter((standard) => standard === wasmStandard),
    ...(chain.evmInfo?.supportSmartContract ?? []).filter((standard) => standard === evmStandard),
  ];
}

export function _getNftTypesSupportedByChain(chain: ChainInfo): _AssetType[] {
  return contractStandardsOf(chain, _AssetType.PSP34, _AssetType.ERC721);
}

export function _getTokenTypesSupportedByChain(chain: ChainInfo): _AssetType[] {
  return contractStandardsOf(chain, _AssetType.PSP22, _AssetType.ERC20);
}

export function _isSupportOrdinal(chainSlug: string): boolean {
  return ['polkadot', 'astar', 'bifrost_dot', 'moonbeam'].includes(chainSlug);
}

/** The Substrate part wins for a chain with both. A Bitcoin chain has neither: "" and -1. */
export function _getChainNativeTokenBasicInfo(chain: ChainInfo | null | undefined): {
  symbol: string;
  decimals: number;
} {
  // Picks a whole part, never field by field: with DOT/10 on the Substrate side and ETH/18 on the
  // EVM side the answer is DOT and 10.
  const part = chain?.substrateInfo ?? chain?.evmInfo;
  return part ? { symbol: part.symbol, decimals: part.decimals } : { symbol: '', decimals: -1 };
}

export function _getChainNativeTokenSlug(chain: ChainInfo): string {
  const { symbol } = _getChainNativeTokenBasicInfo(chain);
  const slug = `${chain.slug}-${_AssetType.NATIVE}-${symbol}`;
  // A custom chain's slug already starts with the custom prefix, so the result carries it twice.
  // `_getOriginChainOfAsset` relies on that doubling to find where the chain slug ends.
  return _isCustomChain(chain.slug) ? `custom-${slug}` : slug;
}

/** The explorer's base address, ending in "/". */
export function _getBlockExplorerFromChain(chain: ChainInfo | null | undefined): string | undefined {
  if (!chain) return undefined;
  // The first part present decides alone: if it has no explorer the answer is undefined, even when
  // a later part has one.
  const explorer = (chain.substrateInfo ?? chain.evmInfo ?? chain.bitcoinInfo)?.blockExplorer;
  if (!explorer) return undefined;
  return explorer.endsWith('/') ? explorer : `${explorer}/`;
}

function findChain(chainInfoMap: Record<string, ChainInfo>, matches: (chain: ChainInfo) => boolean): ChainInfo | null {
  for (const slug in chainInfoMap) {
    const chain = chainInfoMap[slug];
    if (chain && matches(chain)) return chain;
  }
  return null;
}

export function findChainInfoByChainId(
  chainInfoMap: Record<string, ChainInfo>,
  chainId: number | undefined,
): ChainInfo | null {
  // Compares the raw field, not `_getEvmChainId`: its fallback of 1 would make chains without an
  // EVM part match a search for Ethereum. An id of 0 or undefined finds nothing.
  return chainId ? findChain(chainInfoMap, (chain) => chain.evmInfo?.evmChainId === chainId) : null;
}

/** `halfGenesisHash`: the first 32 hexadecimal digits, as WalletConnect names Substrate chains. */
export function findChainInfoByHalfGenesisHash(
  chainInfoMap: Record<string, ChainInfo>,
  halfGenesisHash: string | undefined,
): ChainInfo | null {
  // Without this check an empty string would match the first chain that has no genesis hash, since
  // its slice is empty too.
  if (!halfGenesisHash) return null;
  const wanted = halfGenesisHash.toLowerCase();
  // Position 2 skips "0x", and 34 - 2 leaves the 32 digits to compare.
  return findChain(chainInfoMap, (chain) => _getSubstrateGenesisHash(chain).slice(2, 34).toLowerCase() === wanted);
}

/** A part of the hash will do. Among several chains with it the flag decides. */
export function findNetworkJsonByGenesisHash(
  chainInfoMap: Record<string, ChainInfo>,
  genesisHash: string | null | undefined,
  isEvm = false,
): ChainInfo | null {
  // Every string includes the empty one, so an empty hash would otherwise match all chains.
  if (!genesisHash) return null;
  const wanted = genesisHash.toLowerCase();
  const chains = Object.values(chainInfoMap).filter((chain) =>
    _getSubstrateGenesisHash(chain).toLowerCase().includes(wanted),
  );
  const [first = null] = chains;
  // A single match is returned whatever `isEvm` says. With several, the first whose EVM support
  // equals the flag wins, or null if none does.
  return chains.length > 1 ? (chains.find((chain) => _isChainEvmCompatible(chain) === isEvm) ?? null) : first;
}
