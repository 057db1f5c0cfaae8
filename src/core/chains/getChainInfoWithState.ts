/*
 * Joins each chain with its state, whose fields win over equally named ones. A chain without a
 * state keeps its own fields; `filterStatus` drops chains whose status isn't ACTIVE.
 */
import { ownValue } from '@/base/ownValue';
import { _ChainStatus, type ChainInfoMap, type ChainInfoWithState, type ChainStateMap } from '@/chain-registry/types';

export const getChainInfoWithState = (
  chainInfoMap: ChainInfoMap,
  chainStateMap: ChainStateMap,
  filterStatus: boolean,
): Record<string, ChainInfoWithState> =>
  Object.fromEntries(
    Object.entries(chainInfoMap)
      .filter(([, { chainStatus }]) => !filterStatus || chainStatus === _ChainStatus.ACTIVE)
      .map(([slug, chain]) => [slug, { ...chain, ...ownValue(chainStateMap, slug) }]),
  );
