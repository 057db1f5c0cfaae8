/**
 * The records of chains, tokens and routes. They travel as JSON between engine, store and built-in tables:
 * every field name and every enumeration text is a wire name.
 */

export const _ChainStatus = { ACTIVE: 'ACTIVE', INACTIVE: 'INACTIVE', STOPPED: 'STOPPED' } as const;
export type _ChainStatus = (typeof _ChainStatus)[keyof typeof _ChainStatus];

export const _ChainProviderStatus = { ONLINE: 'ONLINE', OFFLINE: 'OFFLINE', UNSTABLE: 'UNSTABLE' } as const;
export type _ChainProviderStatus = (typeof _ChainProviderStatus)[keyof typeof _ChainProviderStatus];

export const _AssetType = {
  /** The chain's own currency. */
  NATIVE: 'NATIVE',
  /** A token of the chain's own asset or currency modules. */
  LOCAL: 'LOCAL',
  ERC20: 'ERC20',
  ERC721: 'ERC721',
  PSP22: 'PSP22',
  PSP34: 'PSP34',
  UNKNOWN: 'UNKNOWN',
} as const;
export type _AssetType = (typeof _AssetType)[keyof typeof _AssetType];

export const _SubstrateChainType = { RELAYCHAIN: 'RELAYCHAIN', PARACHAIN: 'PARACHAIN' } as const;
export type _SubstrateChainType = (typeof _SubstrateChainType)[keyof typeof _SubstrateChainType];

export const _FundStatus = {
  IN_AUCTION: 'in_auction',
  WON: 'won',
  WITHDRAW: 'withdraw',
  FAILED: 'failed',
} as const;
export type _FundStatus = (typeof _FundStatus)[keyof typeof _FundStatus];

export const _AssetRefPath = { XCM: 'XCM', MANTA_ZK: 'MANTA_ZK', SWAP: 'SWAP' } as const;
export type _AssetRefPath = (typeof _AssetRefPath)[keyof typeof _AssetRefPath];

export const _ChainConnectionStatus = {
  CONNECTED: 'CONNECTED',
  DISCONNECTED: 'DISCONNECTED',
  UNSTABLE: 'UNSTABLE',
  CONNECTING: 'CONNECTING',
} as const;
export type _ChainConnectionStatus = (typeof _ChainConnectionStatus)[keyof typeof _ChainConnectionStatus];

/** Begins every user-added chain slug, asset slug and provider key. */
export const _CUSTOM_PREFIX = 'custom-';

export const _FUNGIBLE_CONTRACT_STANDARDS: readonly _AssetType[] = [_AssetType.ERC20, _AssetType.PSP22];
export const _NFT_CONTRACT_STANDARDS: readonly _AssetType[] = [_AssetType.PSP34, _AssetType.ERC721];
export const _SMART_CONTRACT_STANDARDS: readonly _AssetType[] = [
  ..._FUNGIBLE_CONTRACT_STANDARDS,
  ..._NFT_CONTRACT_STANDARDS,
];

export interface CrowdloanFund {
  /** Slug of the relay chain that ran the crowdloan. */
  relayChain: string;
  /** Parachain id, "-", the fund's sequence number on its relay chain. */
  fundId: string;
  paraId: number;
  status: _FundStatus;
  /** Start and end of the lease, ISO 8601 in UTC with milliseconds. */
  startTime: string;
  endTime: string;
  /** 0 when the fund took part in no auction. */
  auctionIndex: number;
  firstPeriod: number;
  lastPeriod: number;
}

export interface SubstrateInfo {
  relaySlug: string | null;
  paraId: number | null;
  /** "0x" and 64 lower-case hexadecimal digits. */
  genesisHash: string;
  /** SS58 prefix; 0 is a real prefix. */
  addressPrefix: number;
  chainType: _SubstrateChainType;
  crowdloanUrl: string | null;
  blockExplorer: string | null;
  /** Integer text in the native token's smallest unit. */
  existentialDeposit: string | null;
  symbol: string;
  decimals: number;
  hasNativeNft: boolean;
  supportStaking: boolean;
  /** "PSP22" and "PSP34" only. */
  supportSmartContract: _AssetType[] | null;
  crowdloanParaId: number | null;
  crowdloanFunds: CrowdloanFund[];
}

export interface EvmInfo {
  /** EIP-155 chain id. */
  evmChainId: number;
  blockExplorer: string | null;
  existentialDeposit: string;
  symbol: string;
  decimals: number;
  /** "ERC20" and "ERC721" only. */
  supportSmartContract: _AssetType[] | null;
  abiExplorer: string | null;
}

export interface BitcoinInfo {
  /** The network's name, shown in the network details. */
  bitcoinNetwork: string;
  /** Only when the user has named one. */
  blockExplorer?: string | null;
}

export interface ChainExtraInfo {
  subscanSlug: string | null;
  chainBalanceSlug: string | null;
}

/** One chain. */
export interface ChainInfo {
  slug: string;
  name: string;
  isTestnet: boolean;
  chainStatus: _ChainStatus;
  icon: string;
  /** Endpoint address by provider key (the display name of its operator). */
  providers: Record<string, string>;
  evmInfo: EvmInfo | null;
  substrateInfo: SubstrateInfo | null;
  extraInfo: ChainExtraInfo | null;
  /** Only in the live records of the Bitcoin chains. */
  bitcoinInfo?: BitcoinInfo | null;
}

export interface AssetMetadata {
  /** The token's contract, or the EVM precompile of a LOCAL token. */
  contractAddress?: string;
  /** Decimal text; may exceed 64 bits. */
  assetId?: string;
  /** The chain's own kind of asset for cross-chain use, such as "ForeignAsset". */
  assetType?: string;
  /** The currency id in the chain's own notation. */
  onChainInfo?: unknown;
  /** The cross-chain location in the chain's own notation. */
  multilocation?: unknown;
  canPayTxFee?: boolean;
  isBridged?: boolean;
  disableEvmTransfer?: boolean;
  autoEnable?: boolean;
  alternativeSwapAsset?: string;
}

/** One token on one chain. */
export interface ChainAsset {
  originChain: string;
  slug: string;
  name: string;
  symbol: string;
  /** null for NFT collections. */
  decimals: number | null;
  priceId: string | null;
  /** Integer text in the token's smallest unit. */
  minAmount: string | null;
  assetType: _AssetType;
  metadata: AssetMetadata | null;
  /** Slug of the `MultiChainAsset` the token belongs to. */
  multiChainAsset: string | null;
  hasValue: boolean;
  icon: string;
}

/** A route from one token to another. */
export interface AssetRef {
  srcAsset: string;
  destAsset: string;
  srcChain: string;
  destChain: string;
  path: _AssetRefPath;
  metadata?: { alternativeAsset?: string };
}

/** One token across chains. */
export interface MultiChainAsset {
  slug: string;
  /** null for tokens without one home chain, such as stablecoins. */
  originChainAsset: string | null;
  name: string;
  symbol: string;
  priceId: string | null;
  hasValue: boolean;
  icon: string;
}

/** The user's state of one chain. */
export interface ChainState {
  slug: string;
  active: boolean;
  /** Provider key of the endpoint in use; empty when none is left. */
  currentProvider: string;
}

export interface ChainStatusEntry {
  slug?: string;
  connectionStatus: _ChainConnectionStatus;
}

/** The user's setting of one token. */
export interface AssetSetting {
  visible: boolean;
}

/** A chain with the fields of its state written over it; without a state, the plain chain. */
export type ChainInfoWithState = ChainInfo & Partial<ChainState>;

export type ChainInfoMap = Record<string, ChainInfo>;
export type ChainStateMap = Record<string, ChainState>;
export type ChainStatusMap = Record<string, ChainStatusEntry>;
export type AssetRegistry = Record<string, ChainAsset>;
export type MultiChainAssetMap = Record<string, MultiChainAsset>;
export type AssetRefMap = Record<string, AssetRef>;
export type AssetSettingMap = Record<string, AssetSetting>;
