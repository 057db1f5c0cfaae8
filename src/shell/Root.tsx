// First of all: an empty key-value store means a fresh install, and any other module may write to it.
import '@/core/web-runner/host';
import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebRunnerProvider } from '@/core/web-runner/WebRunnerProvider';

/** The engine takes long to start, and so does the rest of the app: the one is loaded while the other starts. */
const Wallet = lazy(() => import('./Wallet').then((file) => ({ default: file.Wallet })));

export function Root() {
  return (
    // Without this view, the browser would show the app and the engine's hidden frame side by side.
    <View style={styles.root}>
      <WebRunnerProvider>
        <Suspense>
          <Wallet />
        </Suspense>
      </WebRunnerProvider>
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
