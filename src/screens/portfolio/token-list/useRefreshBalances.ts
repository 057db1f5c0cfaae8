import { useRefresh } from '@/components/lists/useRefresh';
import { reloadCron } from '@/core/messages/requests';

/** Has the engine fetch the balances again. They come through the store. */
export function useRefreshBalances() {
  const [isRefreshing, run] = useRefresh();
  const refresh = () => {
    if (!isRefreshing) run(reloadCron({ data: 'balance' }));
  };
  return { isRefreshing, refresh };
}
