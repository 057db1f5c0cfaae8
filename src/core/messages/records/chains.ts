import type { ValueOf } from '@/base/ValueOf';
import type { _AssetType, ChainAsset } from '@/chain-registry/types';

/** Picture address by slug: chain slugs in their own case, asset slugs in lower case. */
export type LogoMap = Record<string, string>;

/** What a user can change of a chain. A field that is left out keeps its value, an empty text clears it. */
export interface ChainEditInfo {
  /** "" for a new chain. */
  slug: string;
  /** A key of `providers`. */
  currentProvider: string;
  /** Endpoint address by provider key. */
  providers: Record<string, string>;
  blockExplorer?: string;
  crowdloanUrl?: string;
  symbol?: string;
  name?: string;
  priceId?: string;
  chainType?: 'EVM' | 'Substrate';
}

/** The constants of a chain, as its provider reported them. */
export interface ChainSpecInfo {
  /** "" for EVM chains. */
  genesisHash: string;
  decimals: number;
  addressPrefix: number;
  /** 0 for a chain without one. */
  paraId: number;
  evmChainId: number | null;
  /** Integer text in the smallest unit; "0" for EVM chains. */
  existentialDeposit: string;
}

export type UpsertChainRequest =
  | { mode: 'insert'; chainEditInfo: ChainEditInfo; chainSpec: ChainSpecInfo }
  | { mode: 'update'; chainEditInfo: ChainEditInfo; chainSpec?: ChainSpecInfo };

/** Why a provider was refused. */
export const _CHAIN_VALIDATION_ERROR = {
  INVALID_INFO_TYPE: 'invalidInfoType',
  INJECT_SCRIPT_DETECTED: 'injectScriptDetected',
  EXISTED_CHAIN: 'existedChain',
  EXISTED_PROVIDER: 'existedProvider',
  INVALID_PROVIDER: 'invalidProvider',
  NONE: 'none',
  CONNECTION_FAILURE: 'connectionFailure',
  PROVIDER_NOT_SAME_CHAIN: 'providerNotSameChain',
} as const;
export type _CHAIN_VALIDATION_ERROR = ValueOf<typeof _CHAIN_VALIDATION_ERROR>;

export interface ValidateChainRequest {
  provider: string;
  /** Absent for a new network. */
  existedChainSlug?: string;
}

export interface ChainValidationResult {
  success: boolean;
  /** Any code, "none" too, means failure. */
  error?: _CHAIN_VALIDATION_ERROR;
  /** Name, symbol and decimals are there also after a failure: "" and 0 when unknown. */
  name: string;
  symbol: string;
  decimals: number;
  evmChainId?: number;
  addressPrefix?: number;
  paraId?: number;
  genesisHash?: string;
  existentialDeposit?: string;
}

export interface UpdateAssetSettingRequest {
  /** Absent in a link that names only a chain. */
  tokenSlug?: string;
  assetSetting: { visible: boolean };
  /** Show the chain's native token too. */
  autoEnableNativeToken?: boolean;
}

/** The token standards that a user can add by contract address. */
export type ContractAssetType = Extract<_AssetType, 'ERC20' | 'ERC721' | 'PSP22' | 'PSP34'>;

export interface ValidateAssetRequest {
  contractAddress: string;
  originChain: string;
  type: ContractAssetType;
}

export interface ValidateAssetAnswer {
  /** The wallet knows the token already. */
  isExist: boolean;
  /** There is no such contract, or the network cannot be asked. */
  contractError: boolean;
  name: string;
  symbol: string;
  decimals: number;
}

/** A token to store; its `slug` is "" when it is new. */
export type CustomAsset = ChainAsset;

/** A chain's metadata, as the common Substrate tools define it. */
export interface MetadataDefinition {
  chain: string;
  genesisHash: string;
  icon: string;
  ss58Format: number;
  chainType?: 'substrate' | 'ethereum';
  specVersion: number;
  tokenDecimals: number;
  tokenSymbol: string;
  types: Record<string, unknown>;
  userExtensions?: Record<string, unknown>;
  metaCalls?: string;
}

export interface BuyableToken {
  slug: string;
  symbol: string;
  network: string;
  support: 'SUBSTRATE' | 'ETHEREUM';
  /** Keys of the services that sell the token. */
  services: string[];
}

export interface BuyService {
  name: string;
  url: string;
  termUrl: string;
  policyUrl: string;
  contactUrl: string;
}
