import { useEffect, useState } from 'react';

/** `isExpired` follows the deadline with up to a second's delay; `isPast()` is exact at any moment. */
export function useDeadline(deadline: number | undefined) {
  const [isExpired, setIsExpired] = useState(false);
  const isPast = () => deadline !== undefined && Date.now() >= deadline;
  useEffect(() => {
    if (!deadline || isExpired) return undefined;
    const timer = setInterval(() => setIsExpired(Date.now() >= deadline), 1000);
    return () => clearInterval(timer);
  }, [deadline, isExpired]);
  return { isExpired, isPast };
}
