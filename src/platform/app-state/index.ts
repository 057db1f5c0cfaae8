import { AppState as NativeAppState } from 'react-native';
import type { AppState } from './types';

// No status, "unknown" and "extension" occur only before the app is first shown.
const toAppState = (status: string | null | undefined): AppState =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const getAppState = (): AppState => toAppState(NativeAppState.currentState);

export function onAppStateChange(listener: (state: AppState) => void): () => void {
  const subscription = NativeAppState.addEventListener('change', (status) => listener(toAppState(status)));
  return () => subscription.remove();
}
