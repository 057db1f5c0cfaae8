import type { ApiPromise } from '@polkadot/api';
import type { Data } from '@polkadot/types';
import type { PalletIdentityRegistration } from '@polkadot/types/lookup';

type Identity = [name: string | undefined, isVerified: boolean];

/** Hashes in place of a text are no name. */
const textOf = (data: Data | undefined): string | undefined =>
  (data?.isRaw && new TextDecoder().decode(data.asRaw.toU8a(true))) || undefined;

async function readRegistration(api: ApiPromise, address: string): Promise<PalletIdentityRegistration | undefined> {
  const found = await api.query.identity.identityOf(address);
  const value: unknown = found.unwrapOr(undefined);
  // Newer runtimes keep a second thing beside it.
  return (Array.isArray(value) ? value[0] : value) as PalletIdentityRegistration | undefined;
}

async function readIdentity(api: ApiPromise, address: string, subName?: string): Promise<Identity> {
  const registration = await readRegistration(api, address);
  const info = registration?.info as unknown as Record<string, Data> | undefined;
  const name = info && [info.display, info.twitter, info.web, info.riot].map(textOf).find(Boolean);
  return [[name, subName].filter(Boolean).join('/') || undefined, Boolean(registration?.judgements.length)];
}

/**
 * How an account calls itself on its chain, "parent/name" for a part of another account's identity, and whether anybody
 * has judged it. Only one level up: two accounts can name each other as parent.
 */
export async function parseIdentity(api: ApiPromise, address: string): Promise<Identity> {
  if (!api.query.identity) return [undefined, false];
  const found = await api.query.identity.superOf(address);
  const [parent, subName] = found.unwrapOr(undefined) ?? [];
  return parent && parent.toString() !== address
    ? readIdentity(api, parent.toString(), textOf(subName))
    : readIdentity(api, address);
}
