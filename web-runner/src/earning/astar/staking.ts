import type { ApiPromise } from '@polkadot/api';
import type { Codec } from '@polkadot/types/types';
import { EarningStatus, UnstakingStatus } from '@/base/enums/earning';
import type { NominationInfo, UnstakingInfo, ValidatorInfo } from '@/core/messages/records/earning';
import { getEarningStatusByNominations } from '@/earning/rules/getEarningStatusByNominations';
import { getEraHours } from '@/earning/rules/getEraHours';
import { isEvmForm } from '../../keyring/addresses';
import type { Extrinsic } from '../../transactions/family';
import { convertAddress, type DApp, fetchDApps } from './dApps';

/** Staking on dApps: on smart contracts of Astar and its sister chains. */

/** Amounts in the codec's plain form: a number, or hexadecimal text when it is a large one. */
type Amount = number | string;

export interface AstarLedger {
  locked: Amount;
  unbondingInfo: { unlockingChunks: { amount: Amount; unlockEra: number }[] };
}

type ContractReference = { Evm: string } | { Wasm: string };

// oxlint-disable-next-line typescript/no-unnecessary-type-parameters -- the caller knows the chain's form
const plain = <Form>(value: Codec): Form => value.toJSON() as Form;

export const referTo = (address: string): ContractReference =>
  isEvmForm(address) ? { Evm: address } : { Wasm: address };

interface StakerEntry {
  contract: string;
  stakes: { staked: Amount; era: number }[];
}

export const readEra = async (api: ApiPromise): Promise<number> =>
  plain<number>(await api.query['dappsStaking']!['currentEra']!());

async function readStakerEntries(api: ApiPromise, address: string): Promise<StakerEntry[]> {
  const entries = await api.query['dappsStaking']!['generalStakerInfo']!.entries(address);
  return entries.map(([key, value]) => {
    const reference = plain<{ evm?: string; wasm?: string }>(key.args[1]!);
    return { contract: reference.evm?.toLowerCase() ?? reference.wasm ?? '', ...plain<{ stakes: [] }>(value) };
  });
}

export interface AstarStake {
  status: EarningStatus;
  active: bigint;
  nominations: NominationInfo[];
  unstakings: UnstakingInfo[];
}

/** What an account has staked. Without the network's list its dApps have no names. */
export async function readAstarStake(
  api: ApiPromise,
  chain: string,
  address: string,
  ledger: AstarLedger,
  list: 'dapps' | 'dappssimple',
): Promise<AstarStake> {
  const [dApps, era, entries] = await Promise.all([
    fetchDApps(chain, list).catch((): DApp[] => []),
    readEra(api),
    readStakerEntries(api, address),
  ]);
  const names = new Map(dApps.map((dApp) => [dApp.address, dApp.name]));
  const minimum = BigInt(api.consts['dappsStaking']!['minimumStakingAmount']!.toString());
  const nominations = entries.flatMap(({ contract, stakes }): NominationInfo[] => {
    const active = BigInt(stakes.at(-1)?.staked ?? 0);
    if (active === 0n) return [];
    return [
      {
        status: active >= minimum ? EarningStatus.EARNING_REWARD : EarningStatus.NOT_EARNING,
        chain,
        validatorAddress: contract,
        activeStake: active.toString(),
        validatorMinStake: '0',
        validatorIdentity: names.get(contract),
        hasUnstaking: false,
      },
    ];
  });
  const unstakings = ledger.unbondingInfo.unlockingChunks.map(({ amount, unlockEra }): UnstakingInfo => {
    const left = unlockEra - era;
    return {
      chain,
      status: left < 0 ? UnstakingStatus.CLAIMABLE : UnstakingStatus.UNLOCKING,
      claimable: BigInt(amount).toString(),
      waitingTime: left * getEraHours(chain),
    };
  });
  const active = nominations.reduce((sum, { activeStake }) => sum + BigInt(activeStake), 0n);
  const isStaking = nominations.length > 0 || unstakings.length > 0;
  const status = isStaking ? getEarningStatusByNominations(active, nominations) : EarningStatus.NOT_STAKING;
  return { status, active, nominations, unstakings };
}

/** All dApps of the network's list, with what is staked on each in this era. */
export async function readAstarTargets(
  api: ApiPromise,
  chain: string,
  list: 'dapps' | 'dappssimple',
): Promise<ValidatorInfo[]> {
  const { maxNumberOfStakersPerContract: most } = api.consts['dappsStaking']!;
  const [era, dApps] = await Promise.all([readEra(api), fetchDApps(chain, list)]);
  const targets: ValidatorInfo[] = [];
  const add = async ({ address, name, icon }: DApp) => {
    const found = await api.query['dappsStaking']!['contractEraStake']!(referTo(address), era);
    const stake = plain<{ total: Amount; numberOfStakers: number } | null>(found);
    const totalStake = BigInt(stake?.total ?? 0).toString();
    const nominatorCount = stake?.numberOfStakers ?? 0;
    targets.push({
      commission: 0,
      expectedReturn: 0,
      address,
      totalStake,
      ownStake: '0',
      otherStake: totalStake,
      nominatorCount,
      blocked: false,
      isVerified: false,
      minBond: '0',
      icon,
      identity: name,
      chain,
      isCrowded: nominatorCount >= Number(most!.toString()),
    });
  };
  await Promise.all(dApps.map(add));
  return targets;
}

const call = (api: ApiPromise, name: string, ...args: unknown[]): Extrinsic => api.tx['dappsStaking']![name]!(...args);

export const bond = (api: ApiPromise, dApp: string, amount: string): Extrinsic =>
  call(api, 'bondAndStake', referTo(dApp), amount);
export const unbond = (api: ApiPromise, dApp: string, amount: string): Extrinsic =>
  call(api, 'unbondAndUnstake', referTo(dApp), amount);
export const withdraw = (api: ApiPromise): Extrinsic => call(api, 'withdrawUnbonded');

/** In one transaction, for each dApp. */
const MOST_CLAIMS = 50;

/** Each call claims the oldest era that is left of one dApp. */
export async function claimRewards(api: ApiPromise, address: string): Promise<Extrinsic> {
  const [entries, currentEra] = await Promise.all([readStakerEntries(api, address), readEra(api)]);
  const calls = entries.flatMap(({ contract, stakes }) => {
    const eras = stakes.reduce(
      (sum, { staked, era }, index) =>
        BigInt(staked) === 0n ? sum : sum + (stakes[index + 1]?.era ?? currentEra) - era,
      0,
    );
    return Array.from({ length: Math.min(eras, MOST_CLAIMS) }, () =>
      call(api, 'claimStaker', referTo(convertAddress(contract))),
    );
  });
  return api.tx.utility.batch(calls);
}
