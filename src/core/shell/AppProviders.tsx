import { type ComponentType, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppModalContextProvider } from '@/components/confirm-modals/AppModalContextProvider';
import { ModalGuardContext } from '@/components/design-system-ui/modal/ModalGuardContext';
import { GlobalModalContextProvider } from '@/components/remote-content/GlobalModalContextProvider';
import { useAppLock } from '@/core/lock/useAppLock';
import { ExternalRequestContextProvider } from '@/core/signing/ExternalRequestContext';
import { QrSignerContextProvider } from '@/core/signing/QrSignerContext';
import { ScannerContextProvider } from '@/core/signing/ScannerContext';
import { SigningContextProvider } from '@/core/signing/SigningContext';
import { useAppSelector } from '@/core/store/store';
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

/** Sheets give way to the lock screen and to requests that wait for the user. */
function ModalGuard({ children }: { children: ReactNode }) {
  const { isLocked } = useAppLock();
  const requestCount = useAppSelector(({ requestState }) => requestState.numberOfConfirmations);
  return <ModalGuardContext value={{ isLocked, requestCount }}>{children}</ModalGuardContext>;
}

/** What every screen relies on, the outermost first: each may use those before it. */
const providers: Provider[] = [
  SafeAreaProvider,
  GestureRoot,
  ModalGuard,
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
