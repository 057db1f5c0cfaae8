import { within } from '@/base/within';
import type {
  OptimalYieldPath,
  OptimalYieldPathRequest,
  ValidatorInfo,
  YieldJoinData,
  YieldPoolTarget,
  YieldPoolTargets,
} from '@/core/messages/records/earning';
import type { TransactionErrorRecord, TransactionResponse } from '@/core/messages/records/transactions';
import { DEFAULT_YIELD_FIRST_STEP } from '@/earning/rules/yieldConstants';
import { canonicalAddress } from '../keyring/addresses';
import type { Extrinsic } from '../transactions/family';
import { inTime, Problem, toResponse } from '../transactions/problems';
import type { Order, Transactions } from '../transactions/transactions';
import type { Earning } from './earning';
import type { BasePoolHandler } from './handlers/BasePoolHandler';

/** For questions about a pool, the wait for its chain included. */
const TIME_LIMIT = 20_000;

const checkAmount = (text: string): void => {
  if (!/^\d+$/.test(text)) throw new Problem('Amount is invalid');
};

export const toErrorRecord = (error: unknown): TransactionErrorRecord => toResponse(error).errors[0]!;

/** The part of an order that all of earning has in common. */
const callOn = ({ chain }: BasePoolHandler, from: string, extrinsic: Extrinsic) => ({
  chain,
  from,
  call: { family: 'substrate' as const, make: () => extrinsic },
});

/** What requests of all generations of screens ask for. */
export function createEarningActions(earning: () => Earning, transactions: Transactions) {
  /** What was offered last: of the records that a request brings only ids and addresses count. */
  const offered = new Map<string, readonly YieldPoolTarget[]>();

  function findValidator(slug: string, { address }: Pick<ValidatorInfo, 'address'>): ValidatorInfo {
    const isMeant = (target: YieldPoolTarget): target is ValidatorInfo =>
      !('id' in target) && canonicalAddress(target.address) === canonicalAddress(address);
    return offered.get(slug)?.find(isMeant) ?? ({ address, minBond: '0' } as ValidatorInfo);
  }

  function readJoinData(data: YieldJoinData): YieldJoinData {
    const { slug, address, amount } = data;
    checkAmount(amount);
    if ('selectedPool' in data && data.selectedPool) return { slug, address, amount, selectedPool: data.selectedPool };
    const selected = 'selectedValidators' in data ? data.selectedValidators : [];
    return { slug, address, amount, selectedValidators: selected.map((each) => findValidator(slug, each)) };
  }

  /** Lets the user decide about what `make` prepares. Answers also when nothing comes of it. */
  async function submit(
    requestId: string,
    slug: string,
    make: (handler: BasePoolHandler) => Promise<Order>,
  ): Promise<TransactionResponse> {
    try {
      return await transactions.submit(requestId, await inTime(earning().use(slug).then(make)));
    } catch (error) {
      return toResponse(error);
    }
  }

  async function getTargets(slug: string): Promise<YieldPoolTargets> {
    const asked = earning()
      .use(slug)
      .then((handler) => handler.getPoolTargets());
    const targets = await within(TIME_LIMIT, asked);
    offered.set(slug, targets);
    return { slug, targets };
  }

  /** Never fails: the user may still be typing. */
  async function findPath(request: OptimalYieldPathRequest): Promise<OptimalYieldPath> {
    const { slug } = request;
    const plan = earning()
      .use(slug)
      .then((handler) => handler.generateOptimalPath(request));
    return within(TIME_LIMIT, plan).catch(
      () => earning().find(slug)?.makePlainPath() ?? { steps: [DEFAULT_YIELD_FIRST_STEP], totalFee: [{ slug: '' }] },
    );
  }

  async function validateJoin(data: YieldJoinData): Promise<TransactionErrorRecord[]> {
    try {
      const handler = await earning().use(data.slug);
      return (await inTime(handler.validateYieldJoin(readJoinData(data)))).map(toErrorRecord);
    } catch (error) {
      return [toErrorRecord(error)];
    }
  }

  const join = (requestId: string, request: YieldJoinData): Promise<TransactionResponse> =>
    submit(requestId, request.slug, async (handler) => {
      const data = readJoinData(request);
      const [refusal] = await handler.validateYieldJoin(data);
      if (refusal) throw refusal;
      const {
        extrinsic,
        transferNativeAmount,
        txChain: _,
        chainType: __,
        ...shown
      } = await handler.handleYieldJoin(data);
      const amount = BigInt(transferNativeAmount);
      return {
        ...shown,
        ...callOn(handler, data.address, extrinsic),
        ...(amount > 0n && { spends: { token: handler.nativeToken.slug, amount } }),
        // Not the targets' records: their figures change, and the same stake would pass for another one.
        sameAs: [[data.slug, data.amount]],
      };
    });

  return { submit, callOn, checkAmount, getTargets, findPath, validateJoin, join };
}

export type EarningActions = ReturnType<typeof createEarningActions>;
