/*
 * Tells pools apart by their type alone, so a partial record with just that field will do, and a
 * type outside these four matches none of them.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolInfo } from '@/core/messages/records/earning';

type Pool = Pick<YieldPoolInfo, 'type'>;

export const isNominationPool = ({ type }: Pool): boolean => type === YieldPoolType.NOMINATION_POOL;
export const isNativeStakingPool = ({ type }: Pool): boolean => type === YieldPoolType.NATIVE_STAKING;
export const isLiquidPool = ({ type }: Pool): boolean => type === YieldPoolType.LIQUID_STAKING;
export const isLendingPool = ({ type }: Pool): boolean => type === YieldPoolType.LENDING;
