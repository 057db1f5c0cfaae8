import { isRecord } from '@/base/isRecord';
import type { YieldPoolInfo } from '@/core/messages/records/earning';

const isYieldPool = (value: unknown): value is YieldPoolInfo =>
  isRecord(value) &&
  ['slug', 'chain', 'type'].every((field) => typeof value[field] === 'string' && value[field] !== '') &&
  isRecord(value['metadata']);

/** The ways to earn that the maker's file lists, by slug. Rows that lack what every pool has are left out. */
export function readYieldPools(file: unknown): Record<string, YieldPoolInfo> {
  const rows = isRecord(file) && isRecord(file['data']) ? Object.values(file['data']) : [];
  return Object.fromEntries(rows.filter(isYieldPool).map((pool) => [pool.slug, pool]));
}
