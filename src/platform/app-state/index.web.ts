import { addLevers } from '../browserDevice';
import { Subscribers } from '../subscribers';
import type { AppPhase } from './types';

const listeners = new Subscribers<[AppPhase]>();
let current: AppPhase = 'active';

function setAppState(state: AppPhase): void {
  if (state === current) return;
  current = state;
  listeners.call(state);
}

document.addEventListener('visibilitychange', () => setAppState(document.hidden ? 'background' : 'active'));
addLevers({ setAppState });

export const getAppState = (): AppPhase => current;

export const onAppStateChange = (listener: (state: AppPhase) => void): (() => void) => listeners.add(listener);
