import { useState } from 'react';
import { reloadCron } from '@/core/messages/requests';

/** Has the engine fetch the balances anew. They come through the store. */
export function useRefreshBalances() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = () => {
    if (isRefreshing) return;
    setIsRefreshing(true);
    const end = () => setIsRefreshing(false);
    reloadCron({ data: 'balance' }).then(end, end);
  };
  return { isRefreshing, refresh };
}
