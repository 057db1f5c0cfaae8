import { useEffect, useState } from 'react';
import { useSameFields } from './useSameFields';

/** An equal result leaves the old object in place: whoever shows it or computes from it has nothing to do. */
const keepEqual = <Result>(old: Result, result: Result): Result =>
  JSON.stringify(old) === JSON.stringify(result) ? old : result;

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
    const timer = setTimeout(() => setResult((old) => keepEqual(old, compute(...latest))));
    return () => clearTimeout(timer);
  }, [compute, latest]);
  return result;
}
