import { useGetAccountByAddress } from './useGetAccountByAddress';

/** False also for an address that is not the wallet's. */
export const useIsReadOnlyAccount = (address: string): boolean => useGetAccountByAddress(address)?.isReadOnly === true;
