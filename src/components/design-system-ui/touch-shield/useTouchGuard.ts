import { useLayoutEffect } from 'react';
import { touchGuard } from './touchGuard';

/** For whatever lies above the screens: guards the finger when it comes up and when it goes. */
export function useTouchGuard(isShown: boolean): void {
  useLayoutEffect(() => {
    if (!isShown) return undefined;
    touchGuard.start();
    return touchGuard.start;
  }, [isShown]);
}
