/*
 * Follows nominated staking on one chain and builds the extrinsics to stake, unstake, cancel,
 * withdraw and choose validators. The account's ledger steers most of it: whether joining bonds
 * anew or adds, whether a nomination has to go along, and whether the account may decide about the
 * stake. It is read afresh for validation and for building a join or an unstake, so nothing is
 * carried over between the two. Validators are compared as public keys in hexadecimal, and
 * addresses are made for display. Changes that need several calls leave as one extrinsic through
 * inOne, where the order of the calls matters.
 */
import type { ApiPromise } from '@polkadot/api';
import { u8aToHex } from '@polkadot/util';
import { decodeAddress, encodeAddress } from '@polkadot/util-crypto';
import { BasicTxErrorType, StakingTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { _getChainSubstrateAddressPrefix } from '@/chain-registry/chains';
import type {
  JoinNativeStakingData,
  UnstakingInfo,
  ValidatorInfo,
  YieldPoolInfo,
  YieldPoolStatistic,
  YieldPositionInfo,
  YieldTokenFee,
} from '@/core/messages/records/earning';
import { parseIdentities } from '@/earning/rules/parseIdentity';
import { calculateValidatorStakedReturn } from '@/earning/rules/stakedReturn';
import { getMaxValidatorErrorMessage, getMinStakeErrorMessage } from '@/earning/rules/stakingTexts';
import { TransactionError } from '@/earning/rules/TransactionError';
import { followStorage, readKeys, readStorage } from '../../substrate/readStorage';
import { storageKey } from '../../substrate/storageKeys';
import type { Extrinsic } from '../../transactions/family';
import { Problem } from '../../transactions/problems';
import { OCCASIONS, readFigures, type StakingFigures } from '../relay/figures';
import { bondedKey, type Ledger, ledgerKeys, readEras, readLedger, readSlashingSpans } from '../relay/ledger';
import { readNativeStake, readStakes, readyOf } from '../relay/positions';
import { findNewest, judgeUnstake, noAmount, noChainData } from '../relay/rules';
import { followFigures, makeStatistic } from '../relay/statistic';
import { pickOpenValidators, readValidators, validatorKey } from '../relay/validators';
import { BaseNativeStakingPoolHandler } from './BaseNativeStakingPoolHandler';
import type { CancelTransaction, LeaveTransaction } from './BasePoolHandler';

/** Puts calls into one: all of them count or none. The oldest runtimes go on after a failure, and say so. */
function inOne({ tx }: ApiPromise, calls: readonly Extrinsic[]): Extrinsic {
  // Expects at least one call; an empty list would end up as an empty batch. A single call goes
  // out unwrapped, so it keeps its own name and costs no batch overhead.
  return calls.length === 1 ? calls[0]! : (tx.utility.batchAll ?? tx.utility.batch)([...calls]);
}

/**
 * An address carries a chain prefix, so one validator can be written in several ways; its key has
 * one form. Throws on text that is no address.
 */
const keyTextOf = (address: string): string => u8aToHex(decodeAddress(address));
/**
 * Duplicates go and the order of first appearance stays, so a validator picked twice counts once
 * against the limit.
 */
const uniqueKeys = (addresses: readonly string[]): string[] => [...new Set(addresses.map(keyTextOf))];
/**
 * Order doesn't matter: [B, A] matches targets [A, B]. The keys must be free of duplicates, as
 * from uniqueKeys, because [A, A] would fail against [A] by its length.
 */
const isSameChoice = (keys: readonly string[], { targets }: Ledger): boolean =>
  keys.length === targets.length && targets.every((target) => keys.includes(u8aToHex(target)));

/** Staking with validators, in the way of relay chains: the whole stake stands behind all of them together. */
export class RelayNativeStakingPoolHandler extends BaseNativeStakingPoolHandler {
  private addressOf(key: Uint8Array): string {
    return encodeAddress(key, _getChainSubstrateAddressPrefix(this.chainInfo));
  }

  private link() {
    return this.state.getSubstrateLink(this.chain);
  }

  async subscribePoolInfo(callback: (pool: YieldPoolInfo) => void): Promise<() => void> {
    return followFigures(await this.link(), (figures) => callback(this.makePoolInfo(this.toStatistic(figures))));
  }

  /**
   * The join threshold has a fallback: with leastStake 0 and a minAmount of '10' it becomes '10',
   * and without a minAmount '0'. The later keys win over equal ones from makeStatistic, and a
   * total of zero leaves tvl out.
   */
  private toStatistic(figures: StakingFigures | null): YieldPoolStatistic | undefined {
    if (!figures) return undefined;
    const { leastStake, mostTargets, nominators, totalStake } = figures;
    // Old runtimes have no minimum but that of every account.
    const join = leastStake > 0n ? leastStake.toString() : (this.nativeToken.minAmount ?? '0');
    return {
      ...makeStatistic(this.chainInfo, this.nativeToken, figures, this.state.getUnbondingEras(this.chain)),
      maxCandidatePerFarmer: mostTargets,
      earningThreshold: { join, defaultUnstake: '0', fastUnstake: '0' },
      farmerCount: nominators,
      ...(totalStake > 0n && { tvl: totalStake.toString() }),
    };
  }

  async subscribePoolPosition(
    addresses: readonly string[],
    callback: (position: YieldPositionInfo) => void,
  ): Promise<() => void> {
    const link = await this.link();
    const { slug: balanceToken } = this.nativeToken;
    // A function declaration has its own this, hence the typed parameter here and the bind where
    // it is handed over; without the bind, this.state would fail.
    async function read(this: RelayNativeStakingPoolHandler) {
      // Fetched on each pass, so names that become known later show up with the next report. A
      // validator without one gets an undefined identity.
      const names = await this.state.earningService.getTargetNames(this.slug);
      const toTarget = (key: Uint8Array) => ({
        validatorAddress: this.addressOf(key),
        validatorIdentity: names.get(u8aToHex(key)),
      });
      return readStakes(link, addresses, bondedKey, (address) => readNativeStake(link, this.chain, address, toTarget));
    }
    // Each address brings several keys, as a stake is spread over more than one storage record; a
    // change in one of them has all stakes read again.
    return followStorage(link, [...OCCASIONS, ...addresses.flatMap(ledgerKeys)], read.bind(this), (stakes) => {
      for (const [address, stake] of stakes)
        callback({ ...this.baseInfo, type: this.type, address, balanceToken, ...stake });
    });
  }

  /**
   * Joins four sources by position or key. The pool record is optional: without its statistic the
   * list still comes, with a minBond of '0' and no expected return.
   */
  async getPoolTargets(): Promise<ValidatorInfo[]> {
    const link = await this.link();
    const [validators, pool, names, identities] = await Promise.all([
      readEras(link).then(({ active }) => readValidators(link, active)),
      this.getPoolInfo(),
      this.state.earningService.getTargetNames(this.slug),
      readKeys(link, storageKey('Identity', 'IdentityOf'), 1),
    ]);
    // In the order of validators. ownNames is looked up with the same index, so the final map has
    // to run over the unfiltered list.
    const addresses = validators.map(({ key }) => this.addressOf(key));
    // Today's relay chains keep no names: their calls and types aren't needed for the list.
    const ownNames =
      identities.length > 0 ? await parseIdentities((await this.substrateApi.isReady).api, addresses) : [];
    // Validators with nothing behind them would pull the average down. Totals of 300, 100 and 0
    // give 400 / 2 = 200 and not 133.
    const elected = validators.filter(({ total }) => total > 0n);
    // Dividing a bigint by zero throws, so an empty list divides by 1 and gives 0.
    const average = elected.reduce((sum, { total }) => sum + total, 0n) / BigInt(elected.length || 1);
    const { totalApr, earningThreshold } = pool?.statistic ?? {};
    // The name kept on the chain goes before the one from the earning service. The expected return
    // is left out where the APR is unknown or nothing is staked, as there is nothing to compare
    // with the average.
    return validators.map(({ key, commission, blocked, total, own, nominators, isCrowded, isGood }, index) => ({
      address: addresses[index]!,
      chain: this.chain,
      identity: ownNames[index]?.[0] ?? names.get(u8aToHex(key)),
      totalStake: total.toString(),
      ownStake: own.toString(),
      otherStake: (total - own).toString(),
      minBond: earningThreshold?.join ?? '0',
      nominatorCount: nominators,
      commission,
      ...(totalApr &&
        total > 0n && { expectedReturn: calculateValidatorStakedReturn(totalApr, total, average, commission) }),
      blocked,
      isVerified: ownNames[index]?.[1] ?? false,
      isCrowded,
      topQuartile: isGood,
    }));
  }

  /**
   * Finds the fewest calls that lead from the present ledger to the wanted stake and choice, and
   * estimates the fee for all of them together.
   */
  protected async createJoinExtrinsic({
    amount,
    address,
    selectedValidators,
  }: JoinNativeStakingData): Promise<[Extrinsic, YieldTokenFee]> {
    const [{ api }, ledger] = await Promise.all([
      this.substrateApi.isReady,
      this.link().then((link) => readLedger(link, address)),
    ]);
    const keys = uniqueKeys(selectedValidators.map((target) => target.address));
    const { staking } = api.tx;
    // A function, so the call is built just for an account that has no ledger yet.
    const bond = () =>
      // The oldest runtimes want to know first who decides about the stake.
      staking.bond.meta.args.length === 3
        ? (staking.bond as unknown as (...args: unknown[]) => Extrinsic)(address, amount, 'Staked')
        : staking.bond(amount, 'Staked');
    // Amount zero means that other validators are chosen without new money, so there is nothing to
    // add.
    const add = () => (BigInt(amount) > 0n ? [staking.bondExtra(amount)] : []);
    // Without a ledger this is undefined, so a new stake gets its nomination.
    const isNamed = ledger && isSameChoice(keys, ledger);
    // Bonding comes first because the chain accepts a nomination only from an account with a
    // stake. A newcomer gets bond and nominate; a staker adding 5 to the same validators gets
    // bondExtra alone; one with amount 0 and other validators gets nominate alone.
    const calls = [...(ledger ? add() : [bond()]), ...(isNamed ? [] : [staking.nominate(keys)])];
    if (calls.length === 0) throw new Problem('You have already chosen these validators');
    const extrinsic = inOne(api, calls);
    const { partialFee } = await extrinsic.paymentInfo(address);
    return [extrinsic, { slug: this.nativeToken.slug, amount: partialFee.toString() }];
  }

  /**
   * The first checks return at once, since the later ones build on them. From the minimum on,
   * reasons are collected so that the user sees them together.
   */
  async validateYieldJoin({ amount, address, selectedValidators }: JoinNativeStakingData): Promise<TransactionError[]> {
    const link = await this.link();
    const [statistic, ledger] = await Promise.all([
      this.getPoolInfo().then((pool) => pool?.statistic),
      readLedger(link, address),
    ]);
    if (!statistic) return [noChainData(this.chainInfo)];
    const added = BigInt(amount);
    // Whoever stakes already may choose other validators alone.
    if (added < 0n || (added === 0n && !ledger)) return [noAmount()];
    const keys = uniqueKeys(selectedValidators.map((target) => target.address));
    if (keys.length === 0) return [new TransactionError(BasicTxErrorType.INVALID_PARAMS)];
    // Adding money is up to the staking account itself, but nominating is up to its controller. So
    // a stake controlled elsewhere may grow as long as the choice stays the same.
    if (ledger && !ledger.isOwn && !isSameChoice(keys, ledger)) return [this.notYours()];

    const problems: TransactionError[] = [];
    // Compared with the whole stake: for a least of 100, active 80 plus 20 passes. With 80 and an
    // amount of 0 it fails, so a stake below the minimum can't change validators alone either.
    const least = BigInt(statistic.earningThreshold.join);
    if (added + (ledger?.active ?? 0n) < least) {
      const message = getMinStakeErrorMessage(this.chainInfo, least);
      problems.push(new TransactionError(StakingTxErrorType.NOT_ENOUGH_MIN_STAKE, message));
    }
    // A record without a limit refuses no number of validators.
    const most = statistic.maxCandidatePerFarmer ?? Infinity;
    if (keys.length > most) {
      const message = getMaxValidatorErrorMessage(this.chainInfo, most);
      problems.push(new TransactionError(StakingTxErrorType.EXCEED_MAX_NOMINATIONS, message));
    }
    // Gives one entry for each key, empty where the validator has no record any more. One such
    // validator is enough for a refusal.
    const offers = await readStorage(link, keys.map(validatorKey));
    if (!offers.every(Boolean))
      problems.push(
        new TransactionError(BasicTxErrorType.INVALID_PARAMS, 'One of these validators is no longer active'),
      );
    return problems;
  }

  /**
   * Returned as a reason by validateYieldJoin, but thrown by readOwnLedger.
   */
  private notYours(): TransactionError {
    return new TransactionError(BasicTxErrorType.INVALID_PARAMS, 'This stake is controlled by another account');
  }

  /** A stake that its own account decides about. */
  private async readOwnLedger(address: string): Promise<Ledger> {
    // Both failures are thrown, so callers get a ledger they can use without further checks, and
    // validateYieldLeave rejects in these cases instead of listing a reason.
    const ledger = await readLedger(await this.link(), address);
    if (!ledger) throw new Problem('This account has staked nothing here');
    if (!ledger.isOwn) throw this.notYours();
    return ledger;
  }

  async validateYieldLeave(amount: string, address: string, fastLeave: boolean): Promise<TransactionError[]> {
    if (fastLeave) return [new TransactionError(BasicTxErrorType.UNSUPPORTED)];
    const [pool, ledger] = await Promise.all([this.getPoolInfo(), this.readOwnLedger(address)]);
    if (!pool?.statistic) return [noChainData(this.chainInfo)];
    return judgeUnstake(BigInt(amount), ledger, BigInt(pool.statistic.earningThreshold.join), pool.statistic);
  }

  async handleYieldUnstake(amount: string, address: string): Promise<LeaveTransaction> {
    // Taking out everything needs chill before unbond, as the chain checks the minimum while
    // unbonding. With 100 active and validators chosen, '100' gives both calls and '40' gives
    // unbond alone.
    const [{ api }, { active, targets }] = await Promise.all([this.substrateApi.isReady, this.readOwnLedger(address)]);
    const { chill, unbond } = api.tx.staking;
    // Whoever still nominates has to keep the minimum.
    const isLast = BigInt(amount) === active && targets.length > 0;
    return [ExtrinsicType.STAKING_UNBOND, inOne(api, [...(isLast ? [chill()] : []), unbond(amount)])];
  }

  override async findCancellable(address: string, selected: UnstakingInfo): Promise<UnstakingInfo> {
    // The chain takes stake back from the newest request first, so the amount comes from the
    // ledger and not from the selected record. It goes on as claimable, which
    // handleYieldCancelUnstake rebonds.
    const { amount } = findNewest((await this.readOwnLedger(address)).unlocking, selected);
    return { chain: this.chain, status: selected.status, claimable: amount.toString() };
  }

  /** Taking everything out has ended the nomination, too, and the chain has forgotten it. */
  override async handleYieldCancelUnstake(address: string, { claimable }: UnstakingInfo): Promise<CancelTransaction> {
    const link = await this.link();
    const [{ api }, { active, targets }, figures] = await Promise.all([
      this.substrateApi.isReady,
      this.readOwnLedger(address),
      readFigures(link),
    ]);
    // Counts the stake as it will be after the rebond. With 0 active, 50 to rebond and a minimum
    // of 100, only the rebond is sent and needsTargets is true. Unknown figures count as too
    // little.
    const { nominate, rebond } = api.tx.staking;
    // The chain would refuse the nomination, and with it the whole transaction.
    const canNominate = figures !== null && active + BigInt(claimable) >= figures.leastStake;
    const lastValidators = await this.state.earningService.getLastValidators(address, this.slug);
    // After a partial unstake the old nomination still stands, so nothing is picked then.
    // Otherwise the last known validators serve as the starting point.
    const validators = targets.length === 0 && canNominate ? await pickOpenValidators(link, lastValidators) : [];
    // Rebond has to come before nominate: the chain checks the minimum against the active stake,
    // which grows only with the rebond.
    return {
      extrinsic: inOne(api, [rebond(claimable), ...(validators.length > 0 ? [nominate(validators)] : [])]),
      needsTargets: targets.length === 0 && validators.length === 0,
    };
  }

  /**
   * Rejects without an own stake; undefined means that the stake exists but nothing is due.
   */
  async findWithdrawable(address: string): Promise<UnstakingInfo | undefined> {
    const [{ unlocking }, eras] = await Promise.all([
      this.readOwnLedger(address),
      this.link().then((link) => readEras(link)),
    ]);
    return readyOf(this.chain, unlocking, eras);
  }

  /**
   * The spans are those of the staking account. The chain wants their number to clear its slashing
   * records once a ledger is empty, and it decides itself how much is due, so no amount is passed.
   */
  async handleYieldWithdraw(address: string): Promise<Extrinsic> {
    const [{ api }, spans] = await Promise.all([
      this.substrateApi.isReady,
      this.link().then((link) => readSlashingSpans(link, address)),
    ]);
    return api.tx.staking.withdrawUnbonded(spans);
  }
}
