import { encodePacked, hashTypedData, type Hex, isHex, keccak256 } from 'viem';
import { isRecord } from '@/base/isRecord';
import { siteLimits } from '@/base/siteLimits';
import type { EvmTypedValue } from '@/core/messages/records/confirmations';
import { parseObject } from '../storage/parseObject';

/**
 * Typed data as a site sends them, made into what is signed and nothing else: the user reads exactly this. Whole numbers
 * become decimal texts, whatever way they were written in.
 */

interface Field {
  name: string;
  type: string;
}

type Types = Record<string, Field[]>;

export interface TypedData {
  types: Types;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
}

const DOMAIN = 'EIP712Domain';
/** In characters. To hash each of thousands of types takes all that it refers to. */
const LONGEST_TYPES = 20_000;
const fail = (what: string): never => {
  throw new Error(`The message cannot be signed: ${what}`);
};

/** The library's own errors fill many lines. */
function hashOf(hash: () => Hex): Hex {
  try {
    return hash();
  } catch {
    return fail('a value does not fit its type');
  }
}

/** A value of a basic type. Numbers never become texts, nor empty texts numbers: another value would be signed. */
function readBasic(type: string, value: unknown, name: string): unknown {
  if (/^u?int\d*$/.test(type)) {
    const isNumber = typeof value === 'bigint' || Number.isInteger(value);
    if (isNumber || (typeof value === 'string' && /^(-?\d{1,78}|0x[\da-f]{1,64})$/i.test(value)))
      return BigInt(value as string | number).toString();
  } else if (type === 'bool') {
    if (typeof value === 'boolean') return value;
  } else if (type.startsWith('bytes')) {
    if (isHex(value) && value.length % 2 === 0) return value;
  } else if (type === 'string' || type === 'address') {
    if (typeof value === 'string') return value;
  }
  return fail(`“${name}” is no ${type}`);
}

const arrayOf = (type: string) => /^(.*)\[(\d*)\]$/.exec(type);

function readValue(types: Types, type: string, value: unknown, name: string): unknown {
  if (Object.hasOwn(types, type)) return readStruct(types, type, value, name);
  const [, itemType, length] = arrayOf(type) ?? [];
  if (itemType === undefined) return readBasic(type, value, name);
  if (!Array.isArray(value) || (length && value.length !== Number(length))) return fail(`“${name}” is no ${type}`);
  return value.map((item) => readValue(types, itemType, item, name));
}

function readStruct(types: Types, type: string, value: unknown, name: string): Record<string, unknown> {
  if (!isRecord(value)) return fail(`“${name}” is no ${type}`);
  const fields = types[type] ?? fail(`“${type}” is not described`);
  return Object.fromEntries(
    fields.map((field) => [
      field.name,
      readValue(types, field.type, Object.hasOwn(value, field.name) ? value[field.name] : undefined, field.name),
    ]),
  );
}

/** The type is read again for each item of a list: it can't be long. */
const isField = (field: unknown): field is Field =>
  isRecord(field) &&
  typeof field.name === 'string' &&
  typeof field.type === 'string' &&
  field.type.length <= siteLimits.name;

function readTypes(types: unknown): Types {
  if (!isRecord(types)) return fail('it describes no types');
  if (JSON.stringify(types).length > LONGEST_TYPES) return fail('it describes too many types');
  const entries = Object.entries(types).map(([type, fields]): [string, Field[]] => [
    type,
    Array.isArray(fields) && fields.every(isField)
      ? fields.map(({ name, type: of }) => ({ name, type: of }))
      : fail(`“${type}” is not described`),
  ]);
  return { [DOMAIN]: [], ...Object.fromEntries(entries) };
}

/** Of the versions 3 and 4: an object, or its JSON text. */
export function readTypedData(data: unknown): { content: TypedData; digest: Hex } {
  const given = typeof data === 'string' ? parseObject(data) : data;
  if (!isRecord(given)) return fail('it is no typed data');
  const types = readTypes(given.types);
  const { primaryType } = given;
  // Of the domain alone the signature would cover nothing that the user reads.
  if (typeof primaryType !== 'string' || primaryType === DOMAIN || !Object.hasOwn(types, primaryType))
    return fail('it does not say what it is about');
  const content: TypedData = {
    types,
    primaryType,
    domain: readStruct(types, DOMAIN, given.domain ?? {}, 'domain'),
    message: readStruct(types, primaryType, given.message, 'message'),
  };
  return { content, digest: hashOf(() => hashTypedData(content)) };
}

/** Of the oldest form: a list of single values. */
export function readTypedValues(data: unknown): { content: EvmTypedValue[]; digest: Hex } {
  const isList = Array.isArray(data) && data.length > 0 && data.every(isField);
  if (!isList) return fail('it is no list of typed values');
  const content = (data as EvmTypedValue[]).map(({ name, type, value }) => ({
    name,
    type,
    value: readValue({}, type, value, name),
  }));
  const types = content.map(({ type }) => type);
  const values = content.map(({ value }) => value);
  const names = content.map(({ name, type }) => `${type} ${name}`);
  const pack = (ofTypes: string[], packed: unknown[]) => keccak256(encodePacked(ofTypes, packed));
  const digest = hashOf(() =>
    pack(['bytes32', 'bytes32'], [pack(Array<string>(names.length).fill('string'), names), pack(types, values)]),
  );
  return { content, digest };
}
