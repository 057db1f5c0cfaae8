import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { isOwnAccount } from '@/core/accounts/isOwnAccount';
import { kvStore, trySet } from '@/core/kvStore';
import { store } from '@/core/store/store';
import {
  completePasswordReset,
  updateUserAddresses,
  updateUserWithHalvernAddress,
  type UserServiceResult,
  verifyUser,
} from './userService';

const MEMORY = 'user-reports';
/** What the service says of an e-mail or address that it does not know. */
export const UNKNOWN_USER = 'User not found';

/** Addresses that belong to the user, whom the service knows by their Halvern account. */
export interface AddressReport {
  kind: 'evm' | 'bitcoin';
  email: string;
  halvernAddress: string;
  addresses: readonly string[];
}

/** What the user service must not miss. */
export type UserReport =
  | { kind: 'passwordSet' | 'verified'; email: string }
  | { kind: 'halvern'; email: string; halvernAddress: string }
  | AddressReport;

interface Entry {
  report: UserReport;
  isConfirmed: boolean;
}

/** Everything that was ever reported, in the order in which it left: of a user's addresses the newest count. */
const readEntries = (): Entry[] => JSON.parse(kvStore.getString(MEMORY) ?? '[]') as Entry[];

const textOf = (report: UserReport) => JSON.stringify(report, ['kind', 'email', 'halvernAddress', 'addresses']);
const isSame = (one: UserReport, other: UserReport) => textOf(one) === textOf(other);

function remember(report: UserReport, isConfirmed: boolean): void {
  const others = readEntries().filter((entry) => !isSame(entry.report, report));
  trySet(MEMORY, JSON.stringify([...others, { report, isConfirmed }]));
}

async function sendAddresses({ kind, email, halvernAddress, addresses }: AddressReport): Promise<UserServiceResult> {
  const report = () =>
    updateUserAddresses(halvernAddress, kind === 'evm' ? { evmAddress: addresses[0] } : { bitcoinAddress: addresses });
  const result = await report();
  if (result.success || result.message !== UNKNOWN_USER) return result;
  // The report of the Halvern account itself got lost.
  const registration = await deliver({ kind: 'halvern', email, halvernAddress });
  return registration.success ? report() : registration;
}

function send(report: UserReport): Promise<UserServiceResult> {
  const { email } = report;
  switch (report.kind) {
    case 'passwordSet':
      return completePasswordReset({ email });
    case 'verified':
      return verifyUser({ email, type: 'KYC' });
    case 'halvern':
      return updateUserWithHalvernAddress({ email, ss58Address: report.halvernAddress });
    default:
      return sendAddresses(report);
  }
}

async function deliver(report: UserReport): Promise<UserServiceResult> {
  remember(report, false);
  const result = await send(report);
  if (result.success) {
    remember(report, true);
    if (report.kind === 'passwordSet') void sendReport({ kind: 'verified', email: report.email });
  }
  return result;
}

let last: Promise<unknown> = Promise.resolve();

/** Sends a report when those before it are through. Until the service has confirmed it, Home sends it again. */
export function sendReport(report: UserReport): Promise<UserServiceResult> {
  remember(report, false);
  const task = () => deliver(report);
  const result = last.then(task, task);
  last = result;
  return result;
}

/**
 * Old reports about another user or Halvern account would take their addresses back from the present one. And the service
 * pays to the addresses that come last: the wallet has to hold their key.
 */
function isCurrent(report: UserReport): boolean {
  const { accounts, userEmail, userHalvernAddress } = store.getState().accountState;
  if (report.email !== userEmail || ('halvernAddress' in report && report.halvernAddress !== userHalvernAddress))
    return false;
  if (!('addresses' in report)) return true;
  const own = accounts.filter(isOwnAccount);
  return report.addresses.some((address) => findAccountByAddress(own, address));
}

async function sendMissing(): Promise<void> {
  await last;
  for (const { report, isConfirmed } of readEntries()) {
    if (!isConfirmed && isCurrent(report)) await sendReport(report);
  }
}

let resending: Promise<void> | undefined;

/** Sends again what the service has not confirmed. */
export function sendMissingReports(): void {
  resending ??= sendMissing().finally(() => (resending = undefined));
}

/** Whether the service has heard of no other addresses of this kind since, confirmed or not. */
export function isNewest(report: AddressReport): boolean {
  const { kind, halvernAddress } = report;
  const newest = readEntries().findLast(
    (entry) => entry.report.kind === kind && entry.report.halvernAddress === halvernAddress,
  );
  return newest !== undefined && isSame(newest.report, report);
}
