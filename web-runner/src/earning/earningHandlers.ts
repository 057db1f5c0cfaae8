import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { TransactionError } from '@/earning/rules/TransactionError';
import { YIELD_POOL_MIN_AMOUNT_PERCENT } from '@/earning/rules/yieldConstants';
import { constant, derive, later } from '../state/observable';
import { inTime, Problem, toResponse } from '../transactions/problems';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Earning } from './earning';
import { type EarningActions, toErrorRecord } from './earningActions';

export function createEarningHandlers(
  earning: () => Earning,
  { submit, callOn, checkAmount, getTargets, findPath, validateJoin, join }: EarningActions,
) {
  const whenRead = () => earning().wasRead;
  return {
    'pri(yield.subscribePoolInfo)': feed(
      later(() => derive(earning().pools, Object.values)),
      whenRead,
    ),
    'pri(yield.subscribeYieldPosition)': feed(
      later(() => derive(earning().positions, Object.values)),
      whenRead,
    ),
    'pri(yield.subscribeYieldReward)': feed(
      later(() => derive(earning().rewards, (data) => ({ data }))),
      whenRead,
    ),
    'pri(yield.subscribeRewardHistory)': feed(later(() => earning().rewardHistory)),
    'pri(yield.minAmountPercent)': feed(constant(YIELD_POOL_MIN_AMOUNT_PERCENT)),

    'pri(yield.getTargets)': ({ slug }) => getTargets(slug),

    'pri(yield.join.earlyValidate)': async ({ slug, address: account }) => {
      const address = account || ALL_ACCOUNT_KEY;
      try {
        // Before the wait for the chain: nobody connects to one that no account can use.
        if (address !== ALL_ACCOUNT_KEY && !earning().canUse(slug, address))
          throw new Problem('This account cannot be used on this network');
        const handler = await earning().use(slug);
        return await inTime(handler.earlyValidate({ address }));
      } catch (error) {
        return { passed: false, errorMessage: toErrorRecord(error).message };
      }
    },
    'pri(yield.join.getOptimalPath)': findPath,
    'pri(yield.join.validateProcess)': ({ data }) => validateJoin(data),
    'pri(yield.join.handleStep)': ({ data, path, currentStep }, { id }) =>
      // Every way in ends with its only transaction.
      currentStep > 0 && currentStep === path.steps.length - 1
        ? join(id, data)
        : toResponse(new TransactionError(BasicTxErrorType.INVALID_PARAMS)),

    'pri(yield.leave.submit)': ({ slug, address, amount, fastLeave, selectedTarget }, { id }) =>
      submit(id, slug, async (handler) => {
        checkAmount(amount);
        const target = selectedTarget || undefined;
        const [refusal] = await handler.validateYieldLeave(amount, address, fastLeave, target);
        if (refusal) throw refusal;
        const [extrinsicType, extrinsic] = await handler.handleYieldLeave(fastLeave, amount, address, target);
        return { extrinsicType, data: { amount, slug }, ...callOn(handler, address, extrinsic) };
      }),

    'pri(yield.cancelWithdrawal.submit)': ({ slug, address, selectedUnstaking: selected }, { id }) =>
      submit(id, slug, async (handler) => {
        if (!selected) throw new TransactionError(BasicTxErrorType.INVALID_PARAMS);
        const selectedUnstaking = await handler.findCancellable(address, selected);
        const { extrinsic, needsTargets } = await handler.handleYieldCancelUnstake(address, selectedUnstaking);
        return {
          extrinsicType: ExtrinsicType.STAKING_CANCEL_UNSTAKE,
          data: { slug, selectedUnstaking, needsTargets },
          ...callOn(handler, address, extrinsic),
        };
      }),

    'pri(yield.withdraw.submit)': ({ slug, address }, { id }) =>
      submit(id, slug, async (handler) => {
        const unstakingInfo = await handler.findWithdrawable(address);
        if (!unstakingInfo) throw new Problem('There is nothing to withdraw yet');
        return {
          extrinsicType: ExtrinsicType.STAKING_WITHDRAW,
          data: { slug, unstakingInfo },
          ...callOn(handler, address, await handler.handleYieldWithdraw(address, unstakingInfo)),
        };
      }),

    'pri(yield.claimReward.submit)': ({ slug, address, bondReward }, { id }) =>
      submit(id, slug, async (handler) => {
        const unclaimedReward = await handler.findReward(address);
        if (unclaimedReward === '0') throw new Problem('There is no reward to claim');
        return {
          extrinsicType: ExtrinsicType.STAKING_CLAIM_REWARD,
          data: { slug, unclaimedReward, bondReward },
          ...callOn(handler, address, await handler.handleYieldClaimReward(address, bondReward)),
        };
      }),

    // Nobody offers tokens for joining.
    'pri(campaign.unlockDot.canMint)': () => false,
  } satisfies Partial<AreaHandlers>;
}
