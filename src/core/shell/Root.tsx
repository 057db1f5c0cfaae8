import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebRunnerProvider } from '@/core/web-runner/WebRunnerProvider';
import { syncUpdate } from '@/platform/updates';
import { App } from './App';
import { DataContextProvider } from './DataContextProvider';

export function Root() {
  useEffect(() => void syncUpdate(), []);

  return (
    // Of their own, the app and the engine's hidden frame would stand side by side in the browser.
    <View style={styles.root}>
      <WebRunnerProvider>
        <DataContextProvider>
          <App />
        </DataContextProvider>
      </WebRunnerProvider>
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
