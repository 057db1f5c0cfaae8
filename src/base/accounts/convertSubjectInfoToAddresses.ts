/*
 * Flattens the keyring's records into a plain list of accounts; the record's own keys are dropped.
 */
import type { WalletAccount } from '@/base/records/accounts';

/** What the keyring keeps of one account. */
export interface SubjectInfo {
  type?: WalletAccount['type'];
  json: { address: string; meta: Partial<WalletAccount> };
}

/**
 * `meta` is spread last, so an `address` or `type` inside it would win.
 */
export const convertSubjectInfoToAddresses = (subjectInfo: Record<string, SubjectInfo>): WalletAccount[] =>
  Object.values(subjectInfo).map(({ type, json }) => ({ address: json.address, type, ...json.meta }));
