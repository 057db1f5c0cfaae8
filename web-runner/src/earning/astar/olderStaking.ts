import type { ApiPromise } from '@polkadot/api';
import type { Codec } from '@polkadot/types/types';
import { StakingType } from '@/base/enums/earning';
import type { ChainInfo } from '@/chain-registry/types';
import type { ChainStakingMetadata, NominatorMetadata, ValidatorInfo } from '@/core/messages/records/earning';
import { getEraHours } from '@/earning/rules/getEraHours';
import { isEvmForm } from '../../keyring/addresses';
import type { Extrinsic } from '../../transactions/family';
import { fetchReturn } from './dApps';
import {
  type AstarLedger,
  bond,
  claimRewards,
  readAstarStake,
  readAstarTargets,
  readEra,
  unbond,
  withdraw,
} from './staking';

/** Staking on dApps in the form of the older screens. */

interface Connection {
  isReady: Promise<{ api: ApiPromise }>;
}
const open = async ({ isReady }: Connection): Promise<ApiPromise> => (await isReady).api;

export const getAstarBondingExtrinsic = async (
  connection: Connection,
  amount: string,
  { address }: Pick<ValidatorInfo, 'address'>,
): Promise<Extrinsic> => bond(await open(connection), address, amount);

export const getAstarUnbondingExtrinsic = async (
  connection: Connection,
  amount: string,
  dApp: string,
): Promise<Extrinsic> => unbond(await open(connection), dApp, amount);

export const getAstarWithdrawalExtrinsic = async (connection: Connection): Promise<Extrinsic> =>
  withdraw(await open(connection));

export const getAstarClaimRewardExtrinsic = async (connection: Connection, address: string): Promise<Extrinsic> =>
  claimRewards(await open(connection), address);

export const getAstarDappsInfo = async (chain: string, connection: Connection): Promise<ValidatorInfo[]> =>
  readAstarTargets(await open(connection), chain, 'dappssimple');

export async function subscribeAstarNominatorMetadata(
  { slug: chain }: Pick<ChainInfo, 'slug'>,
  address: string,
  api: ApiPromise,
  ledger: AstarLedger,
): Promise<NominatorMetadata> {
  const stake = await readAstarStake(api, chain, address, ledger, 'dappssimple');
  const { status, active, nominations, unstakings } = stake;
  return {
    chain,
    type: StakingType.NOMINATED,
    address,
    status,
    activeStake: active.toString(),
    isBondedBefore: nominations.length + unstakings.length > 0,
    nominations,
    unstakings,
  };
}

/** Nothing for EVM addresses, which can't stake. */
export async function getAstarNominatorMetadata(
  chain: Pick<ChainInfo, 'slug'>,
  address: string,
  connection: Connection,
): Promise<NominatorMetadata | undefined> {
  if (isEvmForm(address)) return undefined;
  const api = await open(connection);
  const ledger = await api.query['dappsStaking']!['ledger']!(address);
  return subscribeAstarNominatorMetadata(chain, address, api, ledger.toJSON() as unknown as AstarLedger);
}

function makeMetadata(chain: string, api: ApiPromise, era: number): ChainStakingMetadata {
  const { minimumStakingAmount, unbondingPeriod } = api.consts['dappsStaking']!;
  return {
    chain,
    type: StakingType.NOMINATED,
    era,
    minStake: minimumStakingAmount!.toString(),
    maxValidatorPerNominator: 100,
    maxWithdrawalRequestPerValidator: 1,
    allowCancelUnstaking: false,
    unstakingPeriod: Number(unbondingPeriod!.toString()) * getEraHours(chain),
  };
}

export async function getAstarStakingMetadata(chain: string, connection: Connection): Promise<ChainStakingMetadata> {
  const [expectedReturn, api] = await Promise.all([fetchReturn(chain, 'apr'), open(connection)]);
  return { ...makeMetadata(chain, api, await readEra(api)), expectedReturn };
}

/** Reports the record now and in each new era. Returns the function that ends it. */
export const subscribeAstarStakingMetadata = async (
  chain: string,
  api: ApiPromise,
  callback: (chain: string, metadata: ChainStakingMetadata) => void,
): Promise<() => void> =>
  (await api.query['dappsStaking']!['currentEra']!((era: Codec) =>
    callback(chain, makeMetadata(chain, api, Number(era.toString()))),
  )) as unknown as () => void;
