import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';

/** Whether there are Substrate accounts only, and whether there are EVM accounts only. "ALL" doesn't count. */
export function analysisAccounts(accounts: WalletAccount[]): [onlySubstrate: boolean, onlyEvm: boolean] {
  const own = accounts.filter(({ address }) => !isAccountAll(address));
  const evmCount = own.filter(({ address }) => isEthereumAddress(address)).length;
  return [own.length > 0 && evmCount === 0, own.length > 0 && evmCount === own.length];
}
