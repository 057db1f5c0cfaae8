import { isRecord } from './isRecord';
import { ownValue } from './ownValue';

/**
 * The new value, in which everything that equals its part of the old one is the old object: whoever shows it or
 * computes from it has nothing to do. Class instances, such as big numbers, are replaced as a whole.
 */
export function keepEqualParts<Value>(old: Value, value: Value): Value {
  if (old === value || !isRecord(old) || !isRecord(value)) return value;
  if (Object.getPrototypeOf(old) !== Object.getPrototypeOf(value)) return value;
  const keys = Object.keys(value);
  const parts = keys.map((key) => keepEqualParts(ownValue(old, key), value[key]));
  // The order of a record's keys may mean something, as in a sorted one.
  const oldKeys = Object.keys(old);
  const isEqual =
    keys.length === oldKeys.length && keys.every((key, place) => key === oldKeys[place] && parts[place] === old[key]);
  if (isEqual) return old;
  if (Array.isArray(value)) return parts as Value;
  const isPlain = Object.getPrototypeOf(value) === Object.prototype;
  return isPlain ? (Object.fromEntries(keys.map((key, place) => [key, parts[place]])) as Value) : value;
}
