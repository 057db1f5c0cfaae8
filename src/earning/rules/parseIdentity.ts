import type { ApiPromise } from '@polkadot/api';
import type { Data } from '@polkadot/types';
import type { PalletIdentityRegistration } from '@polkadot/types/lookup';

type Identity = [name: string | undefined, isVerified: boolean];

/** A hash in place of a text is not a name. */
const textOf = (data: Data | undefined): string | undefined =>
  (data?.isRaw && new TextDecoder().decode(data.asRaw.toU8a(true))) || undefined;

function readIdentity(registration: PalletIdentityRegistration | undefined, subName?: string): Identity {
  const info = registration?.info as unknown as Record<string, Data> | undefined;
  const name = info && [info['display'], info['twitter'], info['web'], info['riot']].map(textOf).find(Boolean);
  return [[name, subName].filter(Boolean).join('/') || undefined, Boolean(registration?.judgements.length)];
}

/**
 * How accounts call themselves on their chain, "parent/name" for a part of another account's identity, and whether
 * anybody has judged it. Only one level up: two accounts can name each other as parent.
 */
export async function parseIdentities(api: ApiPromise, addresses: readonly string[]): Promise<Identity[]> {
  const { identity } = api.query;
  if (!identity) return addresses.map(() => [undefined, false]);
  const parents = await identity.superOf.multi([...addresses]);
  const owners = parents.map((found, index): [address: string, subName?: string] => {
    const [parent, subName] = found.unwrapOr(undefined) ?? [];
    const address = addresses[index]!;
    return parent && parent.toString() !== address ? [parent.toString(), textOf(subName)] : [address];
  });
  const registrations = await identity.identityOf.multi(owners.map(([address]) => address));
  return registrations.map((found, index) => {
    const value: unknown = found.unwrapOr(undefined);
    // Newer runtimes keep a second thing beside it.
    const registration = (Array.isArray(value) ? value[0] : value) as PalletIdentityRegistration | undefined;
    return readIdentity(registration, owners[index]![1]);
  });
}

export async function parseIdentity(api: ApiPromise, address: string): Promise<Identity> {
  return (await parseIdentities(api, [address]))[0]!;
}
