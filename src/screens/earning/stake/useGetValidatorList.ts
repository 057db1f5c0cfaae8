/*
 * Joins the pools or validators that the store holds for one chain with the decimals and symbol of
 * its native token, so that amounts can be shown without another lookup. A chain without an entry
 * gives an empty list.
 */
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import { _getChainNativeTokenBasicInfo } from '@/chain-registry/chains';
import { useFetchChainInfo } from '@/core/chains/useFetchChainInfo';
import { useAppSelector } from '@/core/store/store';
import type { NominationPoolDataType, ValidatorDataType } from '@/earning/useGetPoolTargetList';

type TargetOf<Type> = Type extends typeof StakingType.POOLED ? NominationPoolDataType : ValidatorDataType;

/** The pools or validators of a chain, as far as they were fetched. */
export function useGetValidatorList<Type extends typeof StakingType.POOLED | typeof StakingType.NOMINATED>(
  chain: string,
  stakingType: Type,
): TargetOf<Type>[];
export function useGetValidatorList(chain: string, stakingType: StakingType) {
  const chainInfo = useFetchChainInfo(chain);
  const pools = useAppSelector(({ bonding }) => ownValue(bonding.nominationPoolInfoMap, chain)) ?? [];
  const validators = useAppSelector(({ bonding }) => ownValue(bonding.validatorInfoMap, chain)) ?? [];
  // Without the chain's info there are no decimals to add, so the list stays empty even if the
  // store has targets.
  if (!chainInfo) return [];
  const { decimals, symbol } = _getChainNativeTokenBasicInfo(chainInfo);
  // A pool with id 7 gets `idStr` '7', the form in which the stake form keeps its choice.
  return stakingType === StakingType.POOLED
    ? pools.map((pool) => ({ ...pool, decimals, symbol, idStr: String(pool.id) }))
    : validators.map((validator) => ({ ...validator, decimals, symbol }));
}
