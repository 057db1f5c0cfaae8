import { addLevers } from '../browserDevice';
import { Subscribers } from '../subscribers';
import type { AppState } from './types';

const listeners = new Subscribers<[AppState]>();
let current: AppState = 'active';

function setAppState(state: AppState): void {
  if (state === current) return;
  current = state;
  listeners.call(state);
}

document.addEventListener('visibilitychange', () => setAppState(document.hidden ? 'background' : 'active'));
addLevers({ setAppState });

export const getAppState = (): AppState => current;

export const onAppStateChange = (listener: (state: AppState) => void): (() => void) => listeners.add(listener);
