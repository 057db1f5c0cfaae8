import { useState } from 'react';

/** Whether a request that the user started by pulling the list down is under way, and a function to follow one. */
export function useRefresh(): [isRefreshing: boolean, refresh: (request: Promise<unknown>) => void] {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = (request: Promise<unknown>) => {
    setIsRefreshing(true);
    const end = () => setIsRefreshing(false);
    request.then(end, end);
  };
  return [isRefreshing, refresh];
}
