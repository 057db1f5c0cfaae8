import { isRecord } from '@/base/isRecord';
import { ownValue } from '@/base/ownValue';

/**
 * The new value, in which everything that equals its part of the old one is the old object: whoever shows it or
 * computes from it has nothing to do. Of class instances, as numbers are, nothing is replaced in part.
 */
export function keepEqualParts<Value>(old: Value, value: Value): Value {
  if (!isRecord(old) || !isRecord(value) || Object.getPrototypeOf(old) !== Object.getPrototypeOf(value)) return value;
  const parts = Object.entries(value).map(([key, part]) => [key, keepEqualParts(ownValue(old, key), part)] as const);
  // The order of a record's keys may mean something, as in a sorted one.
  const oldParts = Object.entries(old);
  const isEqual =
    parts.length === oldParts.length &&
    parts.every(([key, part], place) => oldParts[place]?.[0] === key && oldParts[place][1] === part);
  if (isEqual) return old;
  if (Array.isArray(value)) return parts.map(([, part]) => part) as Value;
  return Object.getPrototypeOf(value) === Object.prototype ? (Object.fromEntries(parts) as Value) : value;
}
