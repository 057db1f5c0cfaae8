import { expandMetadata, Metadata, TypeRegistry } from '@polkadot/types';
import type { GenericCall } from '@polkadot/types';
import type { FrameSystemAccountInfo } from '@polkadot/types/lookup';
import { compactToU8a, stringCamelCase, u8aConcat } from '@polkadot/util';

type Bytes = Uint8Array;
/** What a chain keeps: values by their keys, both in the chain's own form. */
export type Storage = Map<string, Bytes>;

/** The error that a call ends in: a module's own, by its name. */
export class CallError extends Error {
  readonly pallet: string;
  constructor(pallet: string, name: string) {
    super(name);
    this.pallet = pallet;
  }
}

/** What a call can do. All of it is undone when the call fails. */
export interface Context {
  /** The signer's address; none for the chain itself. */
  origin: string;
  read: (pallet: string, item: string, ...keys: unknown[]) => unknown;
  has: (pallet: string, item: string, ...keys: unknown[]) => boolean;
  write: (pallet: string, item: string, keys: unknown[], value: unknown) => void;
  remove: (pallet: string, item: string, ...keys: unknown[]) => void;
  emit: (pallet: string, event: string, ...fields: unknown[]) => void;
  /** Carries out another call, in somebody's name. */
  call: (call: GenericCall, origin?: string) => void;
  /** The same, but a failure undoes that call alone: it comes back as the chain names it. */
  attempt: (call: GenericCall, origin: string) => object | null;
}

/** Adds to an account's figures, or takes from them. */
export function changeAccount(
  { read, write, remove }: Context,
  address: string,
  { free = 0n, reserved = 0n, nonce = 0 }: { free?: bigint; reserved?: bigint; nonce?: number },
) {
  const account = read('system', 'account', address) as FrameSystemAccountInfo;
  const { frozen, flags } = account.data;
  const data = {
    free: account.data.free.toBigInt() + free,
    reserved: account.data.reserved.toBigInt() + reserved,
    frozen,
    flags,
  };
  if (data.free < 0n || data.reserved < 0n) throw new CallError('balances', 'InsufficientBalance');
  if (data.free + data.reserved === 0n) remove('system', 'account', address);
  else write('system', 'account', [address], { nonce: account.nonce.toNumber() + nonce, providers: 1, data });
}

export type Rules = Record<string, (context: Context, ...args: never[]) => void>;

/** The codec of a real chain by its metadata, and the rules of ours behind its calls ("pallet.call"). */
export function createRuntime(metadataHex: `0x${string}`, specVersion: number, rules: Rules) {
  const registry = new TypeRegistry();
  const metadata = new Metadata(registry, metadataHex);
  registry.setMetadata(metadata);
  const { query, events, errors } = expandMetadata(registry, metadata);

  const entry = (pallet: string, item: string) => {
    const found = query[pallet]?.[item];
    if (!found) throw new Error(`The chain keeps no ${pallet}.${item}`);
    return found;
  };
  const keyOf = (pallet: string, item: string, keys: unknown[]) =>
    registry.createType('StorageKey', [entry(pallet, item), keys]).toHex();
  const typeOf = (pallet: string, item: string) => {
    const { type } = entry(pallet, item).meta;
    return registry.createLookupType(type.isPlain ? type.asPlain : type.asMap.value);
  };

  /** A module's number in its events and errors. */
  const indexOf = (pallet: string) =>
    registry.metadata.pallets.find(({ name }) => stringCamelCase(name) === pallet)!.index.toNumber();

  function createContext(storage: Storage, written: Bytes[], phase: Bytes, origin: string): Context {
    const context: Context = {
      origin,
      read(pallet, item, ...keys) {
        const bytes = storage.get(keyOf(pallet, item, keys)) ?? entry(pallet, item).meta.fallback.toU8a(true);
        return registry.createType(typeOf(pallet, item), bytes);
      },
      has: (pallet, item, ...keys) => storage.has(keyOf(pallet, item, keys)),
      write: (pallet, item, keys, value) =>
        void storage.set(keyOf(pallet, item, keys), registry.createType(typeOf(pallet, item), value).toU8a()),
      remove: (pallet, item, ...keys) => void storage.delete(keyOf(pallet, item, keys)),
      emit(pallet, event, ...fields) {
        const { meta } = events[pallet]![event]!;
        const values = meta.fields.map(({ type }, at) =>
          registry.createType(registry.createLookupType(type), fields[at]).toU8a(),
        );
        written.push(u8aConcat(phase, [indexOf(pallet), meta.index.toNumber()], ...values, [0]));
      },
      call(call, from = origin) {
        const rule = rules[`${call.section}.${call.method}`];
        if (!rule) throw new CallError('system', 'CallFiltered');
        rule(createContext(storage, written, phase, from), ...(call.args as never[]));
      },
      attempt(call, from) {
        const error = attempt(storage, written, phase, from, (inner) => inner.call(call));
        return error && describeError(error);
      },
    };
    return context;
  }

  /** Runs a task: its changes and events count only when it does not fail. */
  function attempt(storage: Storage, written: Bytes[], phase: Bytes, origin: string, task: (context: Context) => void) {
    const changed = new Map(storage);
    const happened: Bytes[] = [];
    try {
      task(createContext(changed, happened, phase, origin));
    } catch (error) {
      if (error instanceof CallError) return error;
      throw error;
    }
    for (const [key, value] of changed) storage.set(key, value);
    for (const key of storage.keys()) if (!changed.has(key)) storage.delete(key);
    written.push(...happened);
    return null;
  }

  /** The form in which a chain names a failure. */
  function describeError({ pallet, message }: CallError) {
    const meta = errors[pallet]?.[message]?.meta;
    if (!meta) return { Other: null };
    return { Module: { index: indexOf(pallet), error: Uint8Array.of(meta.index.toNumber(), 0, 0, 0) } };
  }

  return {
    registry,
    metadata: { version: metadata.version, hex: metadataHex },
    specVersion,
    createContext,
    attempt,
    describeError,
    storeEvents: (storage: Storage, written: Bytes[]) =>
      void storage.set(keyOf('system', 'events', []), u8aConcat(compactToU8a(written.length), ...written)),
  };
}
export type Runtime = ReturnType<typeof createRuntime>;
