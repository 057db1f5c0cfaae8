import { hexToU8a, u8aToHex } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import type { SocketLink } from '../../substrate/openSocket';
import { readScale } from '../../substrate/readScale';
import { readNumber, readStorage } from '../../substrate/readStorage';
import { littleEndian, storageKey, twoxConcat } from '../../substrate/storageKeys';

/** What the elections have made of the stakes. */

const bytesOf = (number: number) => littleEndian(BigInt(number), 4);
const exposureKey = (item: string, ...keys: Uint8Array[]) => storageKey('Staking', item, ...keys.map(twoxConcat));

/** Those of the validators (hexadecimal) that work in an era. */
export async function findElected(link: SocketLink, era: number, validators: readonly string[]): Promise<Set<string>> {
  const keys = validators.map((each) => exposureKey('ErasStakersOverview', bytesOf(era), hexToU8a(each)));
  const found = await readStorage(link, keys);
  return new Set(validators.filter((_, index) => found[index]));
}

/** An account's part in a list of all who stand behind a validator. */
function findShare(page: Uint8Array | null | undefined, account: Uint8Array): bigint {
  // There may be thousands: searching the text is much faster than reading each.
  const text = page ? u8aToHex(page).slice(2) : '';
  const index = text.indexOf(u8aToHex(account).slice(2));
  return page && index >= 0 ? readScale(page.subarray(index / 2 + account.length)).compact() : 0n;
}

/** How much of an account's stake stands behind each target in an era. It looks no further once it has found `enough`. */
export async function readShares(
  link: SocketLink,
  era: number,
  address: string,
  targets: readonly Uint8Array[],
  enough: bigint,
): Promise<bigint[]> {
  const account = decodeAddress(address);
  const read = (item: string, each: readonly Uint8Array[], ...more: Uint8Array[]) =>
    readStorage(
      link,
      each.map((target) => exposureKey(item, bytesOf(era), target, ...more)),
    );
  const overviews = await read('ErasStakersOverview', targets);
  // Older runtimes keep one list for each validator.
  if (!overviews.some(Boolean)) return (await read('ErasStakers', targets)).map((list) => findShare(list, account));

  const pageCounts = overviews.map((overview) => (overview ? Number(readNumber(overview.subarray(-4), 4)) : 0));
  const shares = new Map<Uint8Array, bigint>();
  let found = 0n;
  for (let page = 0; page < Math.max(...pageCounts) && found < enough; page += 1) {
    const open = targets.filter((target, index) => pageCounts[index]! > page && !shares.has(target));
    const lists = await read('ErasStakersPaged', open, bytesOf(page));
    for (const [index, target] of open.entries()) {
      const share = findShare(lists[index], account);
      if (share > 0n) shares.set(target, share);
      found += share;
    }
  }
  return targets.map((target) => shares.get(target) ?? 0n);
}
