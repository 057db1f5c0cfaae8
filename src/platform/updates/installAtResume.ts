import type { AppPhase } from '../app-state/types';

const SHORTEST_BACKGROUND_STAY = 600_000; // ms

export function installAtResume(
  onAppStateChange: (listener: (state: AppPhase) => void) => () => void,
  install: () => void,
): void {
  let leftAt = Infinity;
  const stop = onAppStateChange((state) => {
    if (state === 'background') leftAt = Date.now();
    if (state !== 'active') return;
    if (Date.now() - leftAt >= SHORTEST_BACKGROUND_STAY) {
      stop();
      install();
    }
    leftAt = Infinity;
  });
}
