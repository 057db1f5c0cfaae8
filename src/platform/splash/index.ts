import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// As early as the script runs: otherwise the splash is gone with the first frame.
preventAutoHideAsync().catch(() => undefined);

export const hideSplash = (): Promise<void> => hideAsync();
