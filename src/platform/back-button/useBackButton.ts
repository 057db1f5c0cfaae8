import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '.';

/** While active, the handler is asked as `onBackButton` says; always the one of the latest drawing. */
export function useBackButton(isActive: boolean, handler: () => boolean): void {
  const answer = useEffectEvent(handler);
  useEffect(() => (isActive ? onBackButton(() => answer()) : undefined), [isActive]);
}
