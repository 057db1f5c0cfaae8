import type { SubmittableExtrinsics } from '@polkadot/api/types';
import { TypeRegistry } from '@polkadot/types';
import { compactToU8a, u8aConcat, u8aEq } from '@polkadot/util';
import { isEvmForm } from '../keyring/addresses';
import type { Extrinsic } from '../transactions/family';
import { moduleNumbers } from './moduleNumbers';

/**
 * Only its node says how a chain writes calls, and a false one can make any call of another: the choice of a validator
 * would bring them all that the account has. So the wallet knows by itself how the calls that are the same on all chains
 * are written.
 */

const types = new TypeRegistry();

/** The ways in which chains write a value, first that of the main ones. `written`: what the node's types have made of it. */
type Write = (value: unknown, written: Uint8Array) => Uint8Array[];
const as =
  (...names: string[]): Write =>
  (value) =>
    names.flatMap((name) => {
      try {
        return [types.createType(name, value).toU8a()];
      } catch {
        return []; // too small for this value
      }
    });

/** The library makes either form of an address into the other's, too: into somebody else's account. */
const account: Write = (value, written) =>
  (isEvmForm(String(value))
    ? as('MultiAddress', 'AccountId20')
    : as('MultiAddress', 'IndicesLookupSource', 'AccountId'))(value, written);
const accounts = as('Vec<MultiAddress>', 'Vec<IndicesLookupSource>', 'Vec<AccountId>');
const amount = as('Compact<u128>');
const wideAmount = as('u128');
const number = as('u32');
const id = as('u32', 'u64', 'u128', 'Compact<u128>');
const tokenId = as('Compact<u128>', 'u32', 'u64', 'u128');
/** The fifth version is written in the same way, but the library gives its networks false numbers. */
const NEWEST = 4;
/** Parts of cross-chain messages begin with their version. The first two are written alike, and both count as the first. */
const versioned =
  (name: string): Write =>
  (value) => {
    const [[key, part] = ['', null]] = Object.entries(value as Record<string, unknown>);
    const version = Number(key.slice(1));
    const written = types.createType(`${name}V${Math.min(Math.max(version, 2), NEWEST)}`, part).toU8a();
    return [u8aConcat([version === 2 ? 1 : version], written)];
  };
const location = versioned('MultiLocation');
const dApp = as('{"_enum":{"Evm":"H160","Wasm":"AccountId"}}');
const workLimit = as('WeightLimitV2');
/** Each chain names its currencies in its own way: here the node has to be believed. */
const currency: Write = (_, written) => [written];
const calls: Write = (value) => {
  const list = value as Extrinsic[];
  return [u8aConcat(compactToU8a(list.length), ...list.flatMap(({ callIndex, data }) => [callIndex, data]))];
};

/** A call's numbers in its module, today's first, and its arguments. */
type Form = [numbers: number[], ...Write[]];
type Forms = Record<string, Form>;

const assets = (asset: Write): Forms => ({
  transfer: [[8, 5], asset, account, amount],
  transferKeepAlive: [[9, 6], asset, account, amount],
});

const parcel = [location, location, versioned('MultiAssets'), number, workLimit];
const xcm: Forms = {
  limitedReserveTransferAssets: [[8], ...parcel],
  limitedTeleportAssets: [[9], ...parcel],
  transferAssets: [[11], ...parcel],
};

/** By their modules. */
const known: Record<string, Forms> = {
  assets: assets(tokenId),
  balances: { transferKeepAlive: [[3], account, amount] },
  contracts: { call: [[6], account, amount, as('WeightV2'), as('Option<Compact<u128>>'), as('Bytes')] },
  dappsStaking: {
    bondAndStake: [[3], dApp, amount],
    unbondAndUnstake: [[4], dApp, amount],
    withdrawUnbonded: [[5]],
    claimStaker: [[7], dApp],
  },
  foreignAssets: assets(as(`MultiLocationV${NEWEST}`)),
  nfts: { transfer: [[6], id, id, account] },
  nominationPools: {
    join: [[0], amount, number],
    bondExtra: [[1], as('{"_enum":{"FreeBalance":"u128","Rewards":"Null"}}')],
    claimPayout: [[2]],
    unbond: [[3], account, amount],
    withdrawUnbonded: [[5], account, number],
  },
  polkadotXcm: xcm,
  router: { sell: [[0], number, number, wideAmount, wideAmount, as('Vec<Null>')] },
  staking: {
    bond: [[0], account, amount, as('RewardDestination')], // only the oldest runtimes want the account
    bondExtra: [[1], amount],
    unbond: [[2], amount],
    withdrawUnbonded: [[3], number],
    nominate: [[5], accounts],
    chill: [[6]],
    rebond: [[19], amount],
  },
  system: { remark: [[0, 1], as('Bytes')] },
  uniques: { transfer: [[5], id, id, account] },
  utility: { batch: [[0], calls], batchAll: [[2], calls] },
  xTokens: { transfer: [[0], currency, wideAmount, location, workLimit] },
  xcmPallet: xcm,
};

/** @param most how many of the ways to write something count */
function isWrittenAs(
  [numbers, ...writes]: Form,
  { callIndex, args }: Extrinsic,
  values: unknown[],
  most: number,
): boolean {
  const ways = writes.slice(-values.length);
  const isRight = (arg: Extrinsic['args'][number], index: number) => {
    const written = arg.toU8a();
    return ways[index]!(values[index], written)
      .slice(0, most)
      .some((bytes) => u8aEq(bytes, written));
  };
  return numbers.slice(0, most).includes(callIndex[1]!) && args.length === values.length && args.every(isRight);
}

/** Lets the known calls throw when the node would have them written differently. */
export function checkCalls(tx: SubmittableExtrinsics<'promise'>, genesisHash: string): void {
  const numbers = moduleNumbers[genesisHash];
  // Another way may be longer than the true one, and the chain would take what is left for the tip.
  const most = numbers ? 1 : Infinity;
  for (const [module, forms] of Object.entries(known))
    for (const [name, form] of Object.entries(forms)) {
      const make = tx[module]?.[name];
      if (!make) continue;
      const makeChecked = (...values: unknown[]) => {
        const extrinsic = make(...values);
        const isInPlace = !numbers || numbers[module] === extrinsic.callIndex[0];
        if (isInPlace && isWrittenAs(form, extrinsic, values, most)) return extrinsic;
        throw new Error('The network’s node describes this transaction falsely. Choose another node');
      };
      Object.defineProperty(tx[module], name, { value: Object.assign(makeChecked, make) });
    }
}
