import { useState } from 'react';

/**
 * The value, or while it is missing the last one that there was for the same thing: right after a start of the engine
 * lists can be incomplete, which must not change what somebody has chosen.
 */
export function useLastKnown<Value>(value: Value | undefined, of = ''): Value | undefined {
  const [last, setLast] = useState({ value, of });
  if (last.of !== of || (value !== undefined && last.value !== value)) setLast({ value, of });
  return value ?? (last.of === of ? last.value : undefined);
}
