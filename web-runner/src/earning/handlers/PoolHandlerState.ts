import type { ApiPromise } from '@polkadot/api';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { YieldPoolInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import type { EvmLink } from '../../evm/openEvm';
import type { SubstrateLink } from '../../substrate/openSubstrate';

/** One payment of a reward, as the explorer reports it. */
export interface RewardEvent {
  /** Seconds or ms. */
  block_timestamp: number;
  amount: string;
  event_index: string;
}

/** What the pools need from the engine. All of it is read again on each use. */
export interface PoolHandlerState {
  /** The chains that the user has switched on. */
  readonly activeChainSlugs: readonly string[];
  isConnected: (chain: string) => boolean;
  /** The chain's own calls and types. They take seconds to load: figures do without. */
  getSubstrateApi: (chain: string) => { isReady: Promise<{ api: ApiPromise }> };
  getSubstrateLink: (chain: string) => Promise<SubstrateLink>;
  /** How many eras unstaking takes; unknown until the chain's calls have been loaded. */
  getUnbondingEras: (chain: string) => number | undefined;
  getEvmApi: (chain: string) => Promise<EvmLink>;
  getChainInfo: (chain: string) => ChainInfo;
  getNativeTokenInfo: (chain: string) => ChainAsset;
  getAssetBySlug: (slug: string) => ChainAsset | undefined;
  earningService: {
    /** As the feeds last reported them. */
    getYieldPool: (slug: string) => Promise<YieldPoolInfo | undefined>;
    getYieldPosition: (address: string, slug: string) => Promise<YieldPositionInfo | undefined>;
    /** The validators that the account's stake stood behind when it last had any. */
    getLastValidators: (address: string, slug: string) => Promise<readonly string[]>;
    /** Names that the chain itself does not have, by the target's public key in hexadecimal. */
    getTargetNames: (slug: string) => Promise<ReadonlyMap<string, string>>;
  };
  balanceService: { getTokenFreeBalance: (address: string, chain: string) => Promise<{ value: string }> };
  subscanService: {
    checkSupportedSubscanChain: (chain: string) => boolean;
    getRewardHistoryList: (chain: string, address: string) => Promise<{ list?: RewardEvent[] | null }>;
  };
}
