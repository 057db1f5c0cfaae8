import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';

/** The rows of the list: "ALL", where it stands for several, then the current account, then the others. */
export function listAccounts(accounts: WalletAccount[], currentAddress: string | undefined): WalletAccount[] {
  const isCurrent = ({ address }: WalletAccount) => address === currentAddress;
  const own = accounts.filter(({ address }) => !isAccountAll(address));
  if (accounts.length <= 2) return own;
  return [
    ...accounts.filter(({ address }) => isAccountAll(address)),
    ...own.filter(isCurrent),
    ...own.filter((account) => !isCurrent(account)),
  ];
}

export function searchAccounts(accounts: WalletAccount[], searchString: string): WalletAccount[] {
  const wanted = searchString.toLowerCase();
  return accounts.filter(({ address, name = '' }) =>
    [name, address].some((text) => text.toLowerCase().includes(wanted)),
  );
}
