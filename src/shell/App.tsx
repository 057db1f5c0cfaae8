import { useFonts } from 'expo-font';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAutoLock } from '@/core/lock/useAutoLock';
import { fetchContent } from '@/core/remote-content/fetchContent';
import { useAppSelector } from '@/core/store/store';
import { getDAppsData } from '@/core/store/useGetDAppList';
import { checkIsShowBuyToken } from '@/core/store/useShowBuyToken';
import { NEED_UPDATE_CHROME } from '@/core/web-runner/WebRunnerHandler';
import { useGetAppInstructionData } from '@/earning/content/useGetAppInstructionData';
import { useGetEarningPoolData } from '@/earning/content/useGetEarningPoolData';
import { useGetEarningStaticData } from '@/earning/content/useGetEarningStaticData';
import { deviceEvents } from '@/platform/device-events';
import { hideSplash } from '@/platform/splash';
import { setSystemBars } from '@/platform/system-bars';
import { appFonts } from '@/theme/appFonts';
import { ColorMap } from '@/theme/colorMap';
import { AppProviders } from './AppProviders';
import { EngineTrouble } from './EngineTrouble';
import { LoadingScreen } from './LoadingScreen';
import { AppNavigator } from './navigators/AppNavigator';
import { OutdatedWebViewPanel } from './OutdatedWebViewPanel';
import { ToastHost } from './ToastHost';
import { useSetupI18n } from './useSetupI18n';

/** In ms: the first frame has been drawn by then. */
const SPLASH_DELAY = 100;

function useIsWebViewOutdated(): boolean {
  const [isOutdated, setIsOutdated] = useState(false);
  useEffect(() => deviceEvents.on(NEED_UPDATE_CHROME, setIsOutdated), []);
  return isOutdated;
}

/** Fetches what the app keeps of the maker's texts and lists about earning, once for each start. */
function useEarningContent(): void {
  const language = useAppSelector(({ settings }) => settings.language);
  const { getPoolInfoMap } = useGetEarningPoolData();
  const { getEarningStaticData } = useGetEarningStaticData(language);
  const { getAppInstructionData } = useGetAppInstructionData(language);
  const load = useEffectEvent(() => {
    void getPoolInfoMap();
    getEarningStaticData();
    getAppInstructionData();
  });
  useEffect(() => load(), []);
}

/** The app's screens, and what can lie above all of them. */
export function App() {
  const { isI18nReady } = useSetupI18n();
  useAutoLock();
  useEarningContent();
  const [areFontsLoaded, fontError] = useFonts(appFonts);
  const isWebViewOutdated = useIsWebViewOutdated();
  const isAppReady = isI18nReady && (areFontsLoaded || fontError !== null);

  useEffect(() => {
    setSystemBars({ style: 'light' });
    const timer = setTimeout(() => void hideSplash(), SPLASH_DELAY);
    void checkIsShowBuyToken();
    void getDAppsData().catch(() => null);
    void fetchContent().catch(() => null);
    return () => clearTimeout(timer);
  }, []);

  return (
    <AppProviders>
      {isWebViewOutdated ? <OutdatedWebViewPanel /> : <AppNavigator isAppReady={isAppReady} />}
      {!isAppReady && (
        <View style={styles.cover}>
          <LoadingScreen />
        </View>
      )}
      {!isWebViewOutdated && <EngineTrouble />}
      <ToastHost />
    </AppProviders>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: ColorMap.dark1 } });
