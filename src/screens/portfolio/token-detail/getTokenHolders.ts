import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { APIItemState } from '@/base/enums/data';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { BalanceItem, BalanceMap } from '@/core/messages/records/balances';

/** In the token's smallest unit. */
export const getTotal = ({ free, locked }: BalanceItem) => new Decimal(free).plus(locked);

/** What each account holds of the token, the largest amount first. Only the view of all accounts has several. */
export function getTokenHolders(
  balanceMap: BalanceMap,
  tokenSlug: string | undefined,
  currentAddress: string,
  isAllAccount: boolean,
): BalanceItem[] {
  if (!tokenSlug) return [];
  const items = Object.entries(balanceMap).flatMap(([address, balances]) => {
    const item = ownValue(balances, tokenSlug);
    if (item?.state !== APIItemState.READY) return [];
    const isListed = isAllAccount
      ? !isAccountAll(address) && !getTotal(item).isZero()
      : isSameAddress(address, currentAddress);
    return isListed ? [{ ...item, address }] : [];
  });
  return items.sort((a, b) => getTotal(b).comparedTo(getTotal(a)) ?? 0);
}
