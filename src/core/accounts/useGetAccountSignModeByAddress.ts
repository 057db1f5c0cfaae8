import { getAccountSignMode, type AccountSignMode } from '@/core/accounts/signMode';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';

/** How the wallet's account with this address signs. */
export const useGetAccountSignModeByAddress = (address: string | null | undefined): AccountSignMode =>
  getAccountSignMode(useGetAccountByAddress(address));
