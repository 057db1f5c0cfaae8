/*
 * Proposes a name for a new account: a fixed one as soon as a Substrate key type is asked for,
 * otherwise a number one above the count of accounts.
 */
import { useSelector } from 'react-redux';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { KeyType, WalletAccount } from '@/base/records/accounts';
import type { RootState } from '@/core/store/store';
import { HALVERN_ACCOUNT_NAME } from './halvernAccount';

const SUBSTRATE_TYPES: KeyType[] = ['sr25519', 'ed25519'];

export function getDefaultAccountName(accounts: WalletAccount[], keyTypes: KeyType | KeyType[] = []): string {
  // Wrapping and flattening lets one type and a list take the same path; an empty list matches
  // nothing and leads to the numbered name.
  if ([keyTypes].flat().some((type) => SUBSTRATE_TYPES.includes(type))) return HALVERN_ACCOUNT_NAME;
  const count = accounts.filter(({ address }) => !isAccountAll(address)).length;
  return `Account ${count + 1}`;
}

/** The name proposed for a new account. */
export const useGetDefaultAccountName = (keyTypes?: KeyType | KeyType[]): string =>
  useSelector((state: RootState) => getDefaultAccountName(state.accountState.accounts, keyTypes));
