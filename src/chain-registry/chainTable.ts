import { subscanByNetworkKey } from '@/base/networks/explorers';
import { _NFT_CHAIN_GROUP, _STAKING_ERA_LENGTH_MAP } from './constants';
import { chainPicture } from './pictures';
import { endpointSettings, genesisSettings } from './settings';
import type { ChainInfo, EvmInfo, SubstrateInfo } from './types';
import { _AssetType, _ChainStatus, _SubstrateChainType } from './types';

/** A chain as it is stored: without what `makeChainInfo` fills in. */
export type ChainRow = Pick<ChainInfo, 'name' | 'providers'> &
  Partial<Pick<ChainInfo, 'isTestnet' | 'chainStatus' | 'extraInfo' | 'bitcoinInfo'>> & {
    evmInfo?: Partial<EvmInfo>;
    substrateInfo?: Partial<SubstrateInfo>;
  };

const nftChains = new Set(Object.values(_NFT_CHAIN_GROUP).flat());

function makeEvmInfo(row: Partial<EvmInfo>): EvmInfo {
  return {
    evmChainId: 0,
    blockExplorer: null,
    existentialDeposit: '0',
    symbol: '',
    decimals: 18,
    supportSmartContract: [_AssetType.ERC20, _AssetType.ERC721],
    abiExplorer: null,
    ...row,
  };
}

function makeSubstrateInfo(slug: string, row: Partial<SubstrateInfo>): SubstrateInfo {
  return {
    relaySlug: null,
    paraId: null,
    addressPrefix: 42,
    chainType: _SubstrateChainType.RELAYCHAIN,
    crowdloanUrl: null,
    blockExplorer: subscanByNetworkKey[slug] ?? null,
    existentialDeposit: null,
    symbol: '',
    decimals: 0,
    hasNativeNft: nftChains.has(slug),
    supportStaking: Object.hasOwn(_STAKING_ERA_LENGTH_MAP, slug),
    supportSmartContract: null,
    crowdloanParaId: null,
    crowdloanFunds: [],
    ...row,
    genesisHash: genesisSettings[slug] || row.genesisHash || '',
  };
}

/** An endpoint from the build's settings is stored under the display name of the first listed one. */
function chooseProviders(slug: string, listed: Record<string, string>): Record<string, string> {
  const endpoint = endpointSettings[slug];
  const [name = slug] = Object.keys(listed);
  return endpoint ? { [name]: endpoint } : { ...listed };
}

/** The chain's name at the explorer service is part of its address there. */
function makeExtraInfo(slug: string, explorer: string | null | undefined): ChainInfo['extraInfo'] {
  const subscanSlug = /^https:\/\/([\w-]+)\.subscan\.io/.exec(subscanByNetworkKey[slug] ?? explorer ?? '')?.[1];
  return subscanSlug ? { subscanSlug, chainBalanceSlug: null } : null;
}

function makeChainInfo(slug: string, row: ChainRow): ChainInfo {
  return {
    slug,
    name: row.name,
    isTestnet: row.isTestnet ?? false,
    // Some test networks are listed without an endpoint: the build may know one.
    chainStatus: endpointSettings[slug] ? _ChainStatus.ACTIVE : (row.chainStatus ?? _ChainStatus.ACTIVE),
    icon: chainPicture(slug),
    providers: chooseProviders(slug, row.providers),
    evmInfo: row.evmInfo ? makeEvmInfo(row.evmInfo) : null,
    substrateInfo: row.substrateInfo ? makeSubstrateInfo(slug, row.substrateInfo) : null,
    extraInfo: row.extraInfo ?? makeExtraInfo(slug, (row.substrateInfo ?? row.evmInfo)?.blockExplorer),
    ...(row.bitcoinInfo && { bitcoinInfo: row.bitcoinInfo }),
  };
}

export function makeChainTable(rows: Record<string, ChainRow>): Record<string, ChainInfo> {
  return Object.fromEntries(Object.entries(rows).map(([slug, row]) => [slug, makeChainInfo(slug, row)]));
}
