import { useEffect, useEffectEvent } from 'react';
import type { TransferableBalance } from '@/core/balances/useGetBalance';

/** Tells the form whether the balance has been loaded without an error. */
export function useBalanceReport(
  { isLoading, error }: Pick<TransferableBalance, 'isLoading' | 'error'>,
  onBalanceReady?: (isReady: boolean) => void,
): void {
  const report = useEffectEvent((isReady: boolean) => onBalanceReady?.(isReady));
  useEffect(() => report(!isLoading && !error), [isLoading, error]);
}
