import { isEthereumAddress } from './codec';
import { isAccountAll } from './isAccountAll';

export type AccountType = 'ALL' | 'ETHEREUM' | 'SUBSTRATE';

/** Every text that is neither "ALL" nor an EVM address counts as Substrate, Bitcoin addresses included. */
export function getAccountType(address: string): AccountType {
  if (isAccountAll(address)) return 'ALL';
  return isEthereumAddress(address) ? 'ETHEREUM' : 'SUBSTRATE';
}
