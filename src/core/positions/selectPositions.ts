import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import type { YieldPositionInfo } from '@/core/messages/records/earning';

export interface PositionView {
  /** An account's address, or the entry for all accounts. */
  address: string;
  /** The chains that fit the current account. */
  chains: string[];
  poolInfoMap: Readonly<Record<string, unknown>>;
}

/** The stakes that the view shows: those of its accounts on its chains, in pools that are known. */
export const selectPositions = (
  positions: YieldPositionInfo[],
  { address, chains, poolInfoMap }: PositionView,
): YieldPositionInfo[] =>
  positions.filter(
    (position) =>
      chains.includes(position.chain) &&
      Object.hasOwn(poolInfoMap, position.slug) &&
      BigInt(position.totalStake) > 0n &&
      (isAccountAll(address) || isSameAddress(position.address, address)),
  );
