import { startTransition, useEffect, useState } from 'react';
import { keepEqualParts } from '@/base/keepEqualParts';
import { useSameFields } from './useSameFields';

/**
 * Computes outside of rendering, once for a burst of changes. A placeholder stands for the first result; without one
 * that is computed at once. The function must be the same each time.
 */
export function useLaterResult<Inputs extends unknown[], Result>(
  compute: (...inputs: Inputs) => Result,
  inputs: Inputs,
  placeholder?: Result,
): Result {
  const latest = useSameFields(inputs);
  const [result, setResult] = useState(() => placeholder ?? compute(...inputs));
  useEffect(() => {
    const timer = setTimeout(() => {
      const change = compute(...latest);
      // Long lists are drawn from it. A touch must not wait for them.
      startTransition(() => setResult((old) => keepEqualParts(old, change)));
    });
    return () => clearTimeout(timer);
  }, [compute, latest]);
  return result;
}
