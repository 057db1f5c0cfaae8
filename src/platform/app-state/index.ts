import { AppState as NativeAppState } from 'react-native';
import type { AppPhase } from './types';

// No status, "unknown" and "extension" occur only before the app is first shown.
const toAppState = (status: string | null | undefined): AppPhase =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const getAppState = (): AppPhase => toAppState(NativeAppState.currentState);

export function onAppStateChange(listener: (state: AppPhase) => void): () => void {
  const subscription = NativeAppState.addEventListener('change', (status) => listener(toAppState(status)));
  return () => subscription.remove();
}
