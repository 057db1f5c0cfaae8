import { type ComponentType, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppModalContextProvider } from '@/components/confirm-modals/AppModalContextProvider';
import { GlobalModalContextProvider } from '@/components/remote-content/GlobalModalContextProvider';
import { ExternalRequestContextProvider } from '@/core/signing/ExternalRequestContext';
import { QrSignerContextProvider } from '@/core/signing/QrSignerContext';
import { ScannerContextProvider } from '@/core/signing/ScannerContext';
import { SigningContextProvider } from '@/core/signing/SigningContext';
import { touches } from '@/platform/touches';

type Provider = ComponentType<{ children: ReactNode }>;

/** Sees every touch, and takes none. */
function reportTouch(): boolean {
  touches.call();
  return false;
}

const GestureRoot: Provider = ({ children }) => (
  <GestureHandlerRootView style={styles.root} onStartShouldSetResponderCapture={reportTouch}>
    {children}
  </GestureHandlerRootView>
);

/** What every screen relies on, the outermost first: each may use those before it. */
const providers: Provider[] = [
  SafeAreaProvider,
  GestureRoot,
  AppModalContextProvider,
  SigningContextProvider,
  ExternalRequestContextProvider,
  QrSignerContextProvider,
  ScannerContextProvider,
  GlobalModalContextProvider,
];

export const AppProviders: Provider = ({ children }) =>
  providers.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);

const styles = StyleSheet.create({ root: { flex: 1 } });
