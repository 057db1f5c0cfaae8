import { ALL_ACCOUNT_KEY } from '@/base/constants';

/** Whether the address is that of the entry which stands for all accounts together. */
export const isAccountAll = (address: string | null | undefined): boolean => address === ALL_ACCOUNT_KEY;
