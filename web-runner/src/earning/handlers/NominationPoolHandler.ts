/*
 * Follows the nomination pools of one chain and builds the extrinsics to join, leave, withdraw
 * from and claim from them. The feeds read plain storage over the link; listing pools, estimating
 * a fee and building a call also wait for the chain's API. The feed of figures fills the pool
 * record whose statistic the two validate methods later read back through getPoolInfo, so without
 * figures they answer that chain data is missing. Membership is read from the chain again for
 * validation and again when the extrinsic is built, and it decides between joining and adding to a
 * stake. Leaving and withdrawing throw for an account that is in no pool.
 */
import { u8aToHex } from '@polkadot/util';
import { StakingType, YieldPoolType, YieldStepType } from '@/base/enums/earning';
import { BasicTxErrorType, StakingTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import type {
  EarningRewardItem,
  JoinNominationPoolData,
  NominationPoolInfo,
  OptimalYieldPathRequest,
  UnstakingInfo,
  YieldPoolInfo,
  YieldPoolMethods,
  YieldPoolStatistic,
  YieldPositionInfo,
} from '@/core/messages/records/earning';
import { getExistUnstakeErrorMessage, getMinStakeErrorMessage } from '@/earning/rules/stakingTexts';
import { TransactionError } from '@/earning/rules/TransactionError';
import { followStorage, readStorage } from '../../substrate/readStorage';
import type { Extrinsic } from '../../transactions/family';
import { Problem } from '../../transactions/problems';
import { OCCASIONS, type StakingFigures } from '../relay/figures';
import { readEras, readSlashingSpans } from '../relay/ledger';
import {
  type Membership,
  memberKey,
  readMembership,
  readPools,
  readPoolState,
  readReward,
  stashOf,
  toPoints,
} from '../relay/pools';
import { readPoolStake, readStakes, readyOf } from '../relay/positions';
import { judgeUnstake, noAmount, noChainData } from '../relay/rules';
import { followFigures, makeStatistic } from '../relay/statistic';
import { BasePoolHandler, type LeaveTransaction, type StepWithFee, type YieldStepTransaction } from './BasePoolHandler';
import type { PoolHandlerState } from './PoolHandlerState';

const LOOK_FOR_REWARDS = 90_000;

/** Staking together with others, who leave the choice of validators to the pool. */
export class NominationPoolHandler extends BasePoolHandler {
  readonly type = YieldPoolType.NOMINATION_POOL;
  readonly slug: string;
  readonly name: string;
  readonly shortName: string;
  /**
   * Taken over from the given record, because getDescription ignores the least amount that
   * makePoolInfo offers it.
   */
  private readonly description: string;
  /**
   * Has to agree with the methods below: validateYieldLeave refuses a fast leave, and cancelling
   * is left to the base class, which rejects it.
   */
  readonly availableMethod: YieldPoolMethods = {
    join: true,
    defaultUnstake: true,
    fastUnstake: false,
    cancelUnstake: false,
    withdraw: true,
    claimReward: true,
  };

  /**
   * Takes the slug and the three texts from the record. A statistic in it is ignored: figures come
   * from subscribePoolInfo.
   */
  constructor(state: PoolHandlerState, { chain, slug, metadata }: YieldPoolInfo) {
    super(state, chain);
    this.slug = slug;
    this.name = metadata.name;
    this.shortName = metadata.shortName;
    this.description = metadata.description;
  }

  getDescription(): string {
    return this.description;
  }

  /**
   * The fee of '0' stands in for an unknown one. The base class ends a path with this step when
   * preparing failed, and createJoinExtrinsic reuses its first half next to the estimated fee.
   */
  get defaultSubmitStep(): StepWithFee {
    return [
      { name: 'Join nomination pool', type: YieldStepType.JOIN_POOL },
      { slug: this.nativeToken.slug, amount: '0' },
    ];
  }

  /**
   * Enough for reading storage, without waiting for the chain's calls and types as
   * substrateApi.isReady does.
   */
  private link() {
    return this.state.getSubstrateLink(this.chain);
  }

  async subscribePoolInfo(callback: (pool: YieldPoolInfo) => void): Promise<() => void> {
    return followFigures(await this.link(), (figures) => callback(this.makePoolInfo(this.toStatistic(figures))));
  }

  /**
   * Gives undefined when there are no figures or none about pools, and makePoolInfo then leaves
   * the statistic out. The keys after makeStatistic win over equal ones from it, so keep that
   * order. A total of zero leaves tvl out instead of reporting '0'.
   */
  private toStatistic(figures: StakingFigures | null): YieldPoolStatistic | undefined {
    if (!figures?.pools) return undefined;
    const { leastStake, members, totalStake } = figures.pools;
    return {
      ...makeStatistic(this.chainInfo, this.nativeToken, figures, this.state.getUnbondingEras(this.chain)),
      maxCandidatePerFarmer: 1,
      earningThreshold: { join: leastStake.toString(), defaultUnstake: '0', fastUnstake: '0' },
      farmerCount: members,
      ...(totalStake > 0n && { tvl: totalStake.toString() }),
    };
  }

  async subscribePoolPosition(
    addresses: readonly string[],
    callback: (position: YieldPositionInfo) => void,
  ): Promise<() => void> {
    const link = await this.link();
    const { slug: balanceToken } = this.nativeToken;
    // Reads all addresses in one go. It runs again for a change in a member's record and for the
    // shared occasions, since a stake's state can change with these while the record stays as it
    // was.
    const read = () => readStakes(link, addresses, memberKey, (address) => readPoolStake(link, this.chain, address));
    return followStorage(link, [...OCCASIONS, ...addresses.map(memberKey)], read, (stakes) => {
      for (const [address, stake] of stakes)
        callback({ ...this.baseInfo, type: this.type, address, balanceToken, ...stake });
    });
  }

  /** Rewards grow without a change in the member's own record. */
  override async getPoolReward(
    addresses: readonly string[],
    callback: (reward: EarningRewardItem) => void,
  ): Promise<() => void> {
    const link = await this.link();
    async function read() {
      // The answers keep the order of the addresses, so the index ties each member to its address.
      // Without a record the reward is 0n and readReward is not called.
      const members = await readStorage(link, addresses.map(memberKey));
      return Promise.all(members.map(async (member, index) => (member ? readReward(link, addresses[index]!) : 0n)));
    }
    const report = (rewards: readonly bigint[]) => {
      // Zero is reported as well, so the receiver learns when a claim has emptied the reward.
      for (const [index, reward] of rewards.entries())
        callback({
          slug: this.slug,
          chain: this.chain,
          address: addresses[index]!,
          unclaimedReward: reward.toString(),
        });
    };
    return followStorage(link, addresses.map(memberKey), read, report, LOOK_FOR_REWARDS);
  }

  async getPoolTargets(): Promise<NominationPoolInfo[]> {
    const [link, { api }] = await Promise.all([this.link(), this.substrateApi.isReady]);
    return readPools(link, api, (await readEras(link)).active);
  }

  /**
   * Serves both the fee estimate in getSubmitStep and the extrinsic in handleYieldJoin, so the two
   * are built alike. A member adds to the pool it is already in and poolId goes unused;
   * validateYieldJoin is what refuses a different pool.
   */
  private async createJoinExtrinsic(
    amount: string,
    address: string,
    poolId: number,
  ): Promise<[Extrinsic, StepWithFee]> {
    const [{ api }, member] = await Promise.all([
      this.substrateApi.isReady,
      this.link().then((link) => readMembership(link, address)),
    ]);
    const { nominationPools } = api.tx;
    // The chain lets an account be in one pool at a time and would refuse a second join.
    const extrinsic = member
      ? nominationPools.bondExtra({ FreeBalance: amount })
      : nominationPools.join(amount, poolId);
    const { partialFee } = await extrinsic.paymentInfo(address);
    return [extrinsic, [this.defaultSubmitStep[0], { slug: this.nativeToken.slug, amount: partialFee.toString() }]];
  }

  /**
   * Without a chosen pool there is no call to estimate, so the step keeps its fee of '0'. An error
   * from the estimate is caught in generateOptimalPath, which falls back to the plain path.
   */
  async getSubmitStep({ address, amount, targets }: OptimalYieldPathRequest): Promise<StepWithFee> {
    const [target] = (targets ?? []) as NominationPoolInfo[];
    if (!target) return this.defaultSubmitStep;
    return (await this.createJoinExtrinsic(amount, address, target.id))[1];
  }

  /**
   * Returns the first reason found, or an empty list. The amount is a whole number in the token's
   * smallest unit: BigInt throws on text such as '1.5', which rejects the promise instead of
   * adding a reason.
   */
  async validateYieldJoin({ amount, address, selectedPool }: JoinNominationPoolData): Promise<TransactionError[]> {
    const added = BigInt(amount);
    if (added <= 0n) return [noAmount()];
    if (!selectedPool) return [new TransactionError(BasicTxErrorType.INVALID_PARAMS)];
    const link = await this.link();
    // Of the selected pool only the id counts here. Its state is read from the chain, as the
    // record may have aged since the list was loaded.
    const [statistic, member, state] = await Promise.all([
      this.getPoolInfo().then((pool) => pool?.statistic),
      readMembership(link, address),
      readPoolState(link, selectedPool.id),
    ]);
    if (!statistic) return [noChainData(this.chainInfo)];
    // Extra money would go into the member's own pool, whatever was selected.
    if (member && member.poolId !== selectedPool.id)
      return [new TransactionError(BasicTxErrorType.INVALID_PARAMS, 'You are a member of another pool')];
    // A locked pool takes no new members, and one that is closing takes no money at all.
    if (state !== 'Open' && !(state === 'Locked' && member))
      return [new TransactionError(StakingTxErrorType.INACTIVE_NOMINATION_POOL)];
    // Zero points mean that all of the stake is on its way out while the member's record still
    // exists. For a newcomer the comparison is undefined === 0n, thus false.
    if (member?.points === 0n) {
      const message = getExistUnstakeErrorMessage(this.chain, StakingType.POOLED, true);
      return [new TransactionError(StakingTxErrorType.EXIST_UNSTAKING_REQUEST, message)];
    }
    // The minimum holds for the whole stake. With a least of 10, a member with 8 active may add 2,
    // as 2 + 8 reaches 10, while a newcomer with 2 is refused.
    const least = BigInt(statistic.earningThreshold.join);
    if (added + (member?.active ?? 0n) >= least) return [];
    const message = getMinStakeErrorMessage(this.chainInfo, least);
    return [new TransactionError(StakingTxErrorType.NOT_ENOUGH_MIN_STAKE, message)];
  }

  async handleYieldJoin({
    amount,
    address,
    selectedPool,
    slug,
  }: JoinNominationPoolData): Promise<YieldStepTransaction> {
    if (!selectedPool) throw new TransactionError(BasicTxErrorType.INVALID_PARAMS);
    // Membership is looked up once more, so the call fits the state at this moment and not that at
    // validation. The fee is dropped; transferNativeAmount covers the stake alone.
    const [extrinsic] = await this.createJoinExtrinsic(amount, address, selectedPool.id);
    const data = { slug, amount, address, selectedPool };
    return {
      txChain: this.chain,
      extrinsicType: ExtrinsicType.STAKING_JOIN_POOL,
      extrinsic,
      data,
      transferNativeAmount: amount,
      chainType: 'substrate',
    };
  }

  /**
   * Turns a missing membership into a Problem, so callers can take the record apart without a
   * check.
   */
  private async readMember(address: string): Promise<Membership> {
    const member = await readMembership(await this.link(), address);
    if (!member) throw new Problem('This account is not in a pool');
    return member;
  }

  async validateYieldLeave(amount: string, address: string, fastLeave: boolean): Promise<TransactionError[]> {
    if (fastLeave) return [new TransactionError(BasicTxErrorType.UNSUPPORTED)];
    // An account outside any pool makes this reject, so that case arrives as an error and not as
    // an entry in the list.
    const [pool, member] = await Promise.all([this.getPoolInfo(), this.readMember(address)]);
    if (!pool?.statistic) return [noChainData(this.chainInfo)];
    return judgeUnstake(BigInt(amount), member, BigInt(pool.statistic.earningThreshold.join), pool.statistic);
  }

  /**
   * The chain counts in points, the user in tokens, and after a slash a point is worth less than
   * it was. With 100 points worth 90 tokens, an amount of '90' equals active and sends all 100
   * points as they are, while '45' goes through toPoints.
   */
  async handleYieldUnstake(amount: string, address: string): Promise<LeaveTransaction> {
    const [{ api }, { poolId, active, points }] = await Promise.all([
      this.substrateApi.isReady,
      this.readMember(address),
    ]);
    const taken = BigInt(amount);
    // Turning all of it into points could leave a rest of one.
    const takenPoints = taken === active ? points : await toPoints(await this.link(), poolId, taken);
    return [ExtrinsicType.STAKING_LEAVE_POOL, api.tx.nominationPools.unbond(address, takenPoints)];
  }

  /**
   * Matches the member's unlocking requests with the current eras; undefined means that nothing is
   * due yet.
   */
  async findWithdrawable(address: string): Promise<UnstakingInfo | undefined> {
    const [{ unlocking }, eras] = await Promise.all([
      this.readMember(address),
      this.link().then((link) => readEras(link)),
    ]);
    return readyOf(this.chain, unlocking, eras);
  }

  /**
   * The stake lies in the pool's stash account, so the slashing spans are read for that account
   * and not for the member. The chain pays out whatever is due, so no amount is passed.
   */
  async handleYieldWithdraw(address: string): Promise<Extrinsic> {
    const [{ api }, link, { poolId }] = await Promise.all([
      this.substrateApi.isReady,
      this.link(),
      this.readMember(address),
    ]);
    return api.tx.nominationPools.withdrawUnbonded(address, await readSlashingSpans(link, u8aToHex(stashOf(poolId))));
  }

  override async findReward(address: string): Promise<string | undefined> {
    return (await readReward(await this.link(), address)).toString();
  }

  /**
   * Both calls act for whoever signs, so the address isn't needed. 'Rewards' stakes the reward
   * again in the pool and is the counterpart of FreeBalance in createJoinExtrinsic; claimPayout
   * pays it out to the account.
   */
  override async handleYieldClaimReward(_address: string, bondReward: boolean): Promise<Extrinsic> {
    const { api } = await this.substrateApi.isReady;
    const { bondExtra, claimPayout } = api.tx.nominationPools;
    return bondReward ? bondExtra('Rewards') : claimPayout();
  }
}
