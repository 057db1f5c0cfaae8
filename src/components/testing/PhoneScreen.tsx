import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Layer } from '@/components/design-system-ui/portal/Layer';
import { PortalHost } from '@/components/design-system-ui/portal/PortalHost';
import { SCREENS_HOST } from '@/components/design-system-ui/portal/PortalHostContext';

const metrics = { frame: { x: 0, y: 0, width: 412, height: 892 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

/** Stands in for the app's shell in tests: a phone's screen on which sheets can open. */
export const PhoneScreen = ({ isCovered = false, children }: { isCovered?: boolean; children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <GestureHandlerRootView>
      <Layer isCovered={isCovered}>
        <PortalHost name={SCREENS_HOST}>{children}</PortalHost>
      </Layer>
    </GestureHandlerRootView>
  </SafeAreaProvider>
);
