import { type GenericCall, TypeRegistry } from '@polkadot/types';
import type { Codec, Registry } from '@polkadot/types-codec/types';
import { u8aEq } from '@polkadot/util';
import type { ParsedSubstrateCall, ParsedSubstrateTransaction } from '@/core/messages/records/qrSigner';

const isCall = (value: Codec): value is GenericCall => 'callIndex' in value && 'argsEntries' in value;

function toText(value: Codec): string {
  const shown = value.toHuman();
  if (typeof shown === 'string') return shown;
  // The plain kind of address.
  const account = shown && typeof shown === 'object' && 'Id' in shown ? shown['Id'] : undefined;
  return typeof account === 'string' ? account : JSON.stringify(shown);
}

/** A call, and behind it those that it makes itself. */
function listCalls(call: GenericCall): ParsedSubstrateCall[] {
  const inner: GenericCall[] = [];
  const args = call.argsEntries.map(([argName, value]) => {
    const items = Array.isArray(value) ? (value as Codec[]) : [value];
    const calls = items.filter(isCall);
    inner.push(...calls);
    const names = calls.map(({ section, method }) => `${section}.${method}`);
    if (names.length > 0) return { argName, argValue: names };
    return { argName, argValue: Array.isArray(value) ? items.map(toText) : toText(value) };
  });
  return [{ methodName: `${call.section}.${call.method}`, args }, ...inner.flatMap(listCalls)];
}

/**
 * The length in front of a call is not signed. With a wrong one the call's end would be missing, and an amount would read
 * as a smaller one.
 */
function readCalls(bytes: Uint8Array, chainTypes: Registry): ParsedSubstrateCall[] {
  const call = chainTypes.createType('Call', bytes);
  if (!u8aEq(call.toU8a(), bytes)) throw new Error('The call has another length');
  return listCalls(call);
}

/**
 * Reads the payload of a transaction, with the length in front of its call. Without the chain's own types the call stays
 * hex.
 */
export function parseSubstratePayload(data: string, chainTypes?: Registry): ParsedSubstrateTransaction {
  const { era, nonce, tip, method } = new TypeRegistry().createType('ExtrinsicPayload', data, { version: 4 });
  let calls: ParsedSubstrateCall[] | undefined;
  try {
    calls = chainTypes && readCalls(method.toU8a(true), chainTypes);
  } catch {
    // Also when it is signed for another version of the chain than the one that has answered.
  }
  return {
    era: era.isMortalEra
      ? { phase: era.asMortalEra.phase.toNumber(), period: era.asMortalEra.period.toNumber() }
      : 'Immortal',
    nonce: nonce.toNumber(),
    tip: tip.toString(),
    method: calls ?? method.toHex(),
  };
}
