import { isAccountAll } from '@/base/addresses/isAccountAll';
import { useAppSelector } from '@/core/store/store';

/** The address under which the user chats; "" while all accounts are shown, which are nobody in particular. */
export function useChatAddress(): string {
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  return isAccountAll(address) ? '' : address;
}
