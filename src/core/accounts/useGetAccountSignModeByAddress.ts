import { getAccountSignMode, type AccountSignMode } from './signMode';
import { useGetAccountByAddress } from './useGetAccountByAddress';

/** How the wallet's account with this address signs. */
export const useGetAccountSignModeByAddress = (address: string | null | undefined): AccountSignMode =>
  getAccountSignMode(useGetAccountByAddress(address));
