import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from 'expo-updates';
import { onAppStateChange } from '../app-state';
import { installAtResume } from './installAtResume';

async function fetchUpdate(): Promise<boolean> {
  if (!isEnabled) return false;
  const { isAvailable } = await checkForUpdateAsync();
  return isAvailable && (await fetchUpdateAsync()).isNew;
}

/**
 * Looks for an update and fetches it, silently. It is installed after the next long stay in the background.
 *
 * @param prepare ends what would outlive the scripts
 */
export async function syncUpdate(prepare: () => Promise<void>): Promise<void> {
  // Without an answer the installed version goes on.
  const isFetched = await fetchUpdate().catch(() => false);
  if (!isFetched) return;
  installAtResume(onAppStateChange, () => {
    void prepare()
      .catch(() => undefined)
      .then(() => reloadAsync());
  });
}
