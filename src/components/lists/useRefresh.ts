import { useState } from 'react';

/** Whether a request that the user has pulled for is under way, and what notes that it is. */
export function useRefresh(): [isRefreshing: boolean, refresh: (request: Promise<unknown>) => void] {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = (request: Promise<unknown>) => {
    setIsRefreshing(true);
    const end = () => setIsRefreshing(false);
    request.then(end, end);
  };
  return [isRefreshing, refresh];
}
