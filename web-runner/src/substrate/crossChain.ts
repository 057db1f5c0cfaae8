import type { ApiPromise } from '@polkadot/api';
import type { SubmittableExtrinsicFunction } from '@polkadot/api/types';
import type { Enum } from '@polkadot/types-codec';
import { isRecord } from '@/base/isRecord';
import { _getTokenOnChainInfo } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import type { Extrinsic } from '../transactions/family';
import { accountAt, chainFrom, type Location, type Route, tokenFrom, trustEachOther } from './locations';

type Call = SubmittableExtrinsicFunction<'promise'>;
export type Chain = Pick<ApiPromise, 'tx' | 'registry'>;

/** The newest way of writing locations that the wallet knows. */
const NEWEST = 5;
/** From here on a way is always a list, and a token goes by its bare location. */
const LISTS_SINCE = 4;
const NETWORK_OPTIONAL_SINCE = 3;

const NOT_SUPPORTED = 'This feature is not available with this token';

/** The newest version that both sides know: the type of the call's argument shows it. */
function versionOf({ registry }: Chain, call: Call, argument: number): number {
  const type = call.meta.args[argument]?.type.toString() ?? '';
  const known = (registry.createType(type) as unknown as Enum).defKeys.map((key) =>
    Number(/^V(\d+)$/.exec(key)?.[1] ?? 0),
  );
  const version = Math.max(...known.filter((each) => each <= NEWEST));
  if (version < 1) throw new Error(NOT_SUPPORTED);
  return version;
}

export function writeLocation({ parents, way }: Location, version: number): object {
  if (way.length === 0) return { parents, interior: 'Here' };
  const isSingle = way.length === 1 && version < LISTS_SINCE;
  return { parents, interior: { [`X${way.length}`]: isSingle ? way[0] : way } };
}

const anyNetwork = (version: number) => (version < NETWORK_OPTIONAL_SINCE ? 'Any' : null);

/** The name that the chain's own token module has for a token. */
function currencyId({ metadata }: ChainAsset, info: unknown): unknown {
  if (isRecord(info)) return info['NativeAssetId'] ?? info;
  if (!metadata?.assetId) return undefined;
  return metadata.assetType ? { [metadata.assetType]: metadata.assetId } : metadata.assetId;
}

/** Brings an exact amount of a token to an address on another chain. */
export function writeCrossChainTransfer(api: Chain, route: Route, to: string, amount: bigint): Extrinsic {
  const { tx } = api;
  const { asset, chain, destChain } = route;
  const destination = chainFrom(chain, destChain);
  const id = currencyId(asset, _getTokenOnChainInfo(asset));
  const byCurrency = tx['xTokens']?.['transfer'];
  if (byCurrency && id !== undefined) {
    const version = versionOf(api, byCurrency, 2);
    const account = { ...destination, way: [...destination.way, accountAt(to, anyNetwork(version))] };
    return byCurrency(id, amount, { [`V${version}`]: writeLocation(account, version) }, 'Unlimited');
  }

  const token = tokenFrom(route);
  const pallet = tx['polkadotXcm'] ?? tx['xcmPallet'];
  const call =
    pallet?.['transferAssets'] ??
    pallet?.[trustEachOther(chain, destChain) ? 'limitedTeleportAssets' : 'limitedReserveTransferAssets'];
  if (!token || !call) throw new Error(NOT_SUPPORTED);
  const version = versionOf(api, call, 0);
  const write = (location: Location) => ({ [`V${version}`]: writeLocation(location, version) });
  const place = writeLocation(token, version);
  const parcel = { id: version < LISTS_SINCE ? { Concrete: place } : place, fun: { Fungible: amount } };
  return call(
    write(destination),
    write({ parents: 0, way: [accountAt(to, anyNetwork(version))] }),
    { [`V${version}`]: [parcel] },
    0,
    'Unlimited',
  );
}

interface RuntimeCall {
  (...args: unknown[]): Promise<unknown>;
  meta: { params: unknown[] };
}

interface Rehearsal {
  isOk: boolean;
  asOk: { executionResult: { isErr: boolean } };
}

/** Lets chains that can rehearse a call do so. Throws when they would refuse it. */
export async function rehearse({ call, registry }: ApiPromise, extrinsic: Extrinsic, address: string): Promise<void> {
  const dryRun = call['dryRunApi']?.['dryRunCall'] as RuntimeCall | undefined;
  if (!dryRun) return;
  const origin = { System: { Signed: registry.createType('AccountId', address) } };
  // Newer runtimes want to know in which version to answer.
  const version = dryRun.meta.params.length > 2 ? [LISTS_SINCE] : [];
  const result = (await dryRun(origin, extrinsic.method, ...version)) as Rehearsal;
  if (!result.isOk || result.asOk.executionResult.isErr) throw new Error('The network would refuse this transfer');
}
