import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SIMPLE_MODAL_HOST } from '@/components/design-system-ui/modal/modalEvents';
import { PortalHost } from '@/components/design-system-ui/portal/PortalHost';

const metrics = { frame: { x: 0, y: 0, width: 412, height: 892 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

/** Stands in for the app's shell in tests: a phone's screen on which sheets can open. */
export const PhoneScreen = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    {children}
    <GestureHandlerRootView>
      <PortalHost name={SIMPLE_MODAL_HOST} />
    </GestureHandlerRootView>
  </SafeAreaProvider>
);
