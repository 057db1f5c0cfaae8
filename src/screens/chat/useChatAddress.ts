import { isAccountAll } from '@/base/addresses/isAccountAll';
import { useAppSelector } from '@/core/store/store';

/** Under which address the user chats; "" with all accounts in view, which are nobody in particular. */
export function useChatAddress(): string {
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  return isAccountAll(address) ? '' : address;
}
