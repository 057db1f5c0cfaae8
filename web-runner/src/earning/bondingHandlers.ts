import { StakingType, YieldPoolType } from '@/base/enums/earning';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import type {
  ChainStakingMetadata,
  NominationPoolInfo,
  NominatorMetadata,
  ValidatorInfo,
  YieldPoolInfo,
} from '@/core/messages/records/earning';
import { TransactionError } from '@/earning/rules/TransactionError';
import { derive, later } from '../state/observable';
import { toResponse } from '../transactions/problems';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Earning } from './earning';
import type { EarningActions } from './earningActions';

const { NATIVE_STAKING, NOMINATION_POOL } = YieldPoolType;

/** One record for each chain where one can stake; it also has what its pools ask for. */
function toChainMetadata(pools: readonly YieldPoolInfo[]): ChainStakingMetadata[] {
  return pools.flatMap(({ type, chain, statistic, metadata }) => {
    if (type !== NATIVE_STAKING || !statistic) return [];
    const together = pools.find((pool) => pool.chain === chain && pool.type === NOMINATION_POOL);
    return [
      {
        chain,
        type: StakingType.NOMINATED,
        expectedReturn: statistic.totalApr ?? statistic.totalApy,
        era: statistic.era,
        minStake: statistic.earningThreshold.join,
        minJoinNominationPool: together?.statistic?.earningThreshold.join,
        nominatorCount: statistic.farmerCount,
        maxValidatorPerNominator: statistic.maxCandidatePerFarmer ?? 1,
        maxWithdrawalRequestPerValidator: statistic.maxWithdrawalRequestPerFarmer,
        allowCancelUnstaking: metadata.availableMethod.cancelUnstake,
        unstakingPeriod: statistic.unstakingPeriod,
      },
    ];
  });
}

const typeOf = (type: YieldPoolInfo['type']) => (type === NOMINATION_POOL ? StakingType.POOLED : StakingType.NOMINATED);

/** The requests of the older staking screens, which know chains in place of pools. */
export function createBondingHandlers(earning: () => Earning, { getTargets, join }: EarningActions) {
  const whenRead = () => earning().wasRead;
  return {
    'pri(bonding.subscribeChainStakingMetadata)': feed(
      later(() => derive(earning().pools, (pools) => toChainMetadata(Object.values(pools)))),
      whenRead,
    ),
    'pri(bonding.subscribeNominatorMetadata)': feed(
      later(() =>
        derive(earning().positions, (positions) =>
          Object.values(positions).map(
            ({
              chain,
              type,
              address,
              status,
              activeStake,
              isBondedBefore,
              nominations,
              unstakings,
            }): NominatorMetadata => ({
              chain,
              type: typeOf(type),
              address,
              status,
              activeStake,
              isBondedBefore,
              nominations,
              unstakings,
            }),
          ),
        ),
      ),
      whenRead,
    ),

    'pri(bonding.getBondingOptions)': async ({ chain }) =>
      (await getTargets(earning().findSlug(chain, NATIVE_STAKING))).targets as ValidatorInfo[],
    'pri(bonding.getNominationPoolOptions)': async (chain) =>
      (await getTargets(earning().findSlug(chain, NOMINATION_POOL))).targets as NominationPoolInfo[],

    'pri(bonding.submitBondingTransaction)': ({ chain, amount, address, selectedValidators }, { id }) =>
      join(id, { slug: earning().findSlug(chain, NATIVE_STAKING), amount, address, selectedValidators }),
    'pri(bonding.nominationPool.submitBonding)': ({ chain, amount, address, selectedPool }, { id }) =>
      selectedPool
        ? join(id, { slug: earning().findSlug(chain, NOMINATION_POOL), amount, address, selectedPool })
        : toResponse(new TransactionError(BasicTxErrorType.INVALID_PARAMS)),
  } satisfies Partial<AreaHandlers>;
}
