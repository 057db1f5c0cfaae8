import { TransferTxErrorType, BasicTxErrorType } from '@/base/enums/errorTypes';
import { subscanKey } from '@/chain-registry/settings';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { addressesOn } from '../balances/holdings';
import { readBalance } from '../balances/readBalance';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import { evmSide } from '../connections/openChainLink';
import { askSubscan, getSubscanUrl } from '../history/askIndex';
import type { Keyring } from '../keyring/keyring';
import type { SubstrateLink } from '../substrate/openSubstrate';
import { problem } from '../transactions/problems';
import type { PoolHandlerState, RewardEvent } from './handlers/PoolHandlerState';
import { createTargetNames } from './staticFiles';

interface Areas extends Omit<PoolHandlerState['earningService'], 'getTargetNames'> {
  networks: Networks;
  connections: Connections;
  keyring: Keyring;
  /** A chain's own terms have become known. */
  onTerms: () => void;
}

/** What the handlers of the pools get to see of the engine. */
export function createHandlerState(areas: Areas): PoolHandlerState {
  const { networks, connections, keyring, onTerms, getYieldPool, getYieldPosition, getLastValidators } = areas;
  const { maps } = networks;
  const unbondingEras = new Map<string, number>();

  function getChainInfo(slug: string): ChainInfo {
    const chain = maps.get().chainInfoMap[slug];
    if (!chain) throw problem(BasicTxErrorType.CHAIN_DISCONNECTED);
    return chain;
  }
  function getNativeTokenInfo(chain: string): ChainAsset {
    const coin = findNativeToken(maps.get(), chain);
    if (!coin) throw problem(TransferTxErrorType.INVALID_TOKEN);
    return coin;
  }

  async function getSubstrateLink(chain: string): Promise<SubstrateLink> {
    const link = await connections.use(chain);
    if (link.kind !== 'substrate') throw problem(BasicTxErrorType.UNSUPPORTED);
    return link;
  }

  async function openApi(chain: string) {
    const api = await (await getSubstrateLink(chain)).api();
    const eras = api.consts.staking?.bondingDuration?.toNumber();
    if (eras !== undefined && unbondingEras.get(chain) !== eras) {
      unbondingEras.set(chain, eras);
      onTerms();
    }
    return { api };
  }

  const subscanOf = (chain: string) => getChainInfo(chain).extraInfo?.subscanSlug ?? '';

  return {
    get activeChainSlugs() {
      return Object.values(maps.get().chainStateMap).flatMap(({ slug, active }) => (active ? [slug] : []));
    },
    isConnected: (chain) => connections.links.get().has(chain),
    getSubstrateApi: (chain) => ({ isReady: openApi(chain) }),
    getSubstrateLink,
    getUnbondingEras: (chain) => unbondingEras.get(chain),
    getEvmApi: async (chain) => evmSide(await connections.use(chain), getChainInfo(chain)),
    getChainInfo,
    getNativeTokenInfo,
    getAssetBySlug: (slug) => maps.get().assetRegistry[slug],
    earningService: { getYieldPool, getYieldPosition, getLastValidators, getTargetNames: createTargetNames() },
    balanceService: {
      async getTokenFreeBalance(address, slug) {
        const [chain, account] = [getChainInfo(slug), keyring.find(address)];
        const link = await connections.use(slug);
        const { free } = await readBalance(link, chain, getNativeTokenInfo(slug), addressesOn(chain, account));
        return { value: free.toString() };
      },
    },
    subscanService: {
      checkSupportedSubscanChain: (chain) => Boolean(subscanKey && subscanOf(chain)),
      async getRewardHistoryList(chain, address) {
        const url = `${getSubscanUrl(subscanOf(chain))}/api/v2/scan/account/reward_slash`;
        const question = { address, row: 100, page: 0, category: 'Reward' };
        const { data } = (await askSubscan(url, question)) as { data?: { list?: RewardEvent[] } };
        return data ?? {};
      },
    },
  };
}
