import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import type { NominationPoolInfo, ValidatorInfo, YieldPoolTarget } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';

interface TokenOfTarget {
  decimals: number;
  symbol: string;
}

/** A target as lists show it: its amounts are in the pool's input token. */
export type ValidatorDataType = ValidatorInfo & TokenOfTarget;
export type NominationPoolDataType = NominationPoolInfo & TokenOfTarget & { idStr: string };
export type PoolTargetData = ValidatorDataType | NominationPoolDataType;

export const isNominationPoolTarget = (target: PoolTargetData): target is NominationPoolDataType => 'idStr' in target;
export const isValidatorTarget = (target: PoolTargetData): target is ValidatorDataType => !('idStr' in target);

const noTargets: YieldPoolTarget[] = [];

/** What can be chosen in a pool: validators, collators, dApps or nomination pools. */
export function useGetPoolTargetList(slug = ''): PoolTargetData[] {
  const targets = useAppSelector(({ earning }) => ownValue(earning.poolTargetsMap, slug)) ?? noTargets;
  const inputAsset = useAppSelector(({ earning }) => ownValue(earning.poolInfoMap, slug)?.metadata.inputAsset);
  const asset = useGetChainAssetInfo(inputAsset);
  if (inputAsset === undefined) return [];
  const token = { decimals: _getAssetDecimals(asset), symbol: _getAssetSymbol(asset) };
  return targets.map((target) =>
    'id' in target ? { ...target, ...token, idStr: String(target.id) } : { ...target, ...token },
  );
}
