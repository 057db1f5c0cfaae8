import type { ApiPromise } from '@polkadot/api';
import type { Codec } from '@polkadot/types/types';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import type { ChainInfo } from '@/chain-registry/types';
import type {
  JoinNativeStakingData,
  UnstakingInfo,
  ValidatorInfo,
  YieldPoolInfo,
  YieldPoolMethods,
  YieldPositionInfo,
  YieldTokenFee,
} from '@/core/messages/records/earning';
import { getAstarWithdrawable } from '@/earning/rules/getAstarWithdrawable';
import { getEraHours } from '@/earning/rules/getEraHours';
import { TransactionError } from '@/earning/rules/TransactionError';
import type { Extrinsic } from '../../transactions/family';
import { fetchReturn } from '../astar/dApps';
import {
  type AstarLedger,
  bond,
  claimRewards,
  readAstarStake,
  readAstarTargets,
  unbond,
  withdraw,
} from '../astar/staking';
import { noStake, type RelayStake } from '../relay/positions';
import { BaseParaNativeStakingPoolHandler } from './BaseParaNativeStakingPoolHandler';
import type { LeaveTransaction } from './BasePoolHandler';

type PositionFields = RelayStake & Pick<YieldPositionInfo, 'balanceToken'>;

const MOST_DAPPS = 100;

/** Staking on dApps, which pay their supporters a share. */
export class AstarNativeStakingPoolHandler extends BaseParaNativeStakingPoolHandler {
  override readonly availableMethod: YieldPoolMethods = {
    join: true,
    defaultUnstake: true,
    fastUnstake: false,
    cancelUnstake: false,
    withdraw: true,
    claimReward: true,
  };
  protected override readonly stepName = 'Nominate dApps';

  async subscribePoolInfo(callback: (pool: YieldPoolInfo) => void): Promise<() => void> {
    if (!(await this.getPoolInfo())) callback(this.makePoolInfo());
    if (!this.isActive) return () => undefined;
    const rate = fetchReturn(this.chain, 'apy');
    const { api } = await this.substrateApi.isReady;
    const dappsStaking = api.query['dappsStaking'];
    if (!dappsStaking) {
      callback(this.makePoolInfo()); // the chain has its staking elsewhere by now
      return () => undefined;
    }
    const { minimumStakingAmount, unbondingPeriod } = api.consts['dappsStaking']!;
    const apy = await rate;
    const eraTime = getEraHours(this.chain);
    const { slug } = this.nativeToken;
    let isStopped = false;
    const report = (era: Codec) => {
      if (isStopped) return;
      callback(
        this.makePoolInfo({
          assetEarning: [{ slug, apy }],
          maxCandidatePerFarmer: MOST_DAPPS,
          maxWithdrawalRequestPerFarmer: 1,
          earningThreshold: { join: minimumStakingAmount!.toString(), defaultUnstake: '0', fastUnstake: '0' },
          farmerCount: 0,
          era: Number(era.toString()),
          eraTime,
          totalApy: apy,
          unstakingPeriod: Number(unbondingPeriod!.toString()) * eraTime,
        }),
      );
    };
    const stop = (await dappsStaking['currentEra']!(report)) as unknown as () => void;
    return () => {
      isStopped = true;
      stop();
    };
  }

  async parseNominatorMetadata(
    { slug }: Pick<ChainInfo, 'slug'>,
    address: string,
    api: ApiPromise,
    ledger: AstarLedger,
  ): Promise<PositionFields> {
    const { status, active, nominations, unstakings } = await readAstarStake(api, slug, address, ledger, 'dapps');
    const unstaked = unstakings.reduce((sum, { claimable }) => sum + BigInt(claimable), 0n);
    return {
      balanceToken: this.nativeToken.slug,
      status,
      totalStake: (active + unstaked).toString(),
      activeStake: active.toString(),
      unstakeBalance: unstaked.toString(),
      isBondedBefore: active + unstaked > 0n,
      nominations,
      unstakings,
    };
  }

  async subscribePoolPosition(
    addresses: readonly string[],
    callback: (position: YieldPositionInfo) => void,
  ): Promise<() => void> {
    const { api } = await this.substrateApi.isReady;
    const ledger = api.query['dappsStaking']?.['ledger'];
    if (!ledger) return () => undefined;
    let newest = 0;
    const stop = await ledger.multi([...addresses], (found: { toJSON(): unknown }[]) => {
      const turn = (newest += 1);
      const report = async (account: string, record: AstarLedger | null) => {
        const address = reformatAddress(account);
        const stake =
          record && BigInt(record.locked) > 0n
            ? await this.parseNominatorMetadata(this.chainInfo, address, api, record)
            : { balanceToken: this.nativeToken.slug, ...noStake };
        if (turn === newest) callback({ ...this.baseInfo, type: this.type, address, ...stake });
      };
      for (const [index, address] of addresses.entries())
        // What can't be read now is read with the next change.
        report(address, found[index]?.toJSON() as AstarLedger | null).catch(() => undefined);
    });
    return () => {
      newest = Infinity;
      stop();
    };
  }

  async getPoolTargets(): Promise<ValidatorInfo[]> {
    return readAstarTargets((await this.substrateApi.isReady).api, this.chain, 'dapps');
  }

  protected async createJoinExtrinsic({
    amount,
    selectedValidators: [dApp],
  }: JoinNativeStakingData): Promise<[Extrinsic, YieldTokenFee]> {
    const { api } = await this.substrateApi.isReady;
    if (!dApp) throw new TransactionError(BasicTxErrorType.INVALID_PARAMS);
    return [bond(api, dApp.address, amount), { slug: this.nativeToken.slug, amount: '0' }];
  }

  async handleYieldUnstake(amount: string, _address: string, dApp?: string): Promise<LeaveTransaction> {
    const { api } = await this.substrateApi.isReady;
    if (!dApp) throw new TransactionError(BasicTxErrorType.INVALID_PARAMS);
    return [ExtrinsicType.STAKING_LEAVE_POOL, unbond(api, dApp, amount)];
  }

  async findWithdrawable(address: string): Promise<UnstakingInfo | undefined> {
    const position = await this.getPoolPosition(address);
    return position && getAstarWithdrawable(position);
  }

  async handleYieldWithdraw(): Promise<Extrinsic> {
    return withdraw((await this.substrateApi.isReady).api);
  }

  override async handleYieldClaimReward(address: string): Promise<Extrinsic> {
    return claimRewards((await this.substrateApi.isReady).api, address);
  }
}
