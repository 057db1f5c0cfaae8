import { useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isUrl } from '@/base/links/isUrl';
import { BUNDLE_ENV } from '@/base/settings';
import { Button, Input, Typography } from '@/components/design-system-ui';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { ToggleItem } from '@/components/toggle-items/ToggleItem';
import { devMode, getDevMode } from '@/core/devMode';
import { kvStore } from '@/core/kvStore';
import {
  updateBannerHistoryData,
  updateConfirmationHistoryData,
  updatePopupHistoryData,
} from '@/core/store/slices/staticContent';
import { useAppDispatch } from '@/core/store/store';
import { readBackupTimes } from '@/core/web-runner/backup';
import { DEVELOPMENT_ADDRESS_KEY } from '@/core/web-runner/startValues';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';

const REFRESH_PERIOD = 3000;
const RESTART_NOTICE = "OK, Let's restart app!";

/** The engine's state as lines of text, read again every few seconds. */
function EngineStatus() {
  const { webState } = useContext(WebRunnerContext);
  const [{ status, url, version, times }, refresh] = useState({ ...webState, times: readBackupTimes() });

  useEffect(() => {
    const timer = setInterval(() => refresh({ ...webState, times: readBackupTimes() }), REFRESH_PERIOD);
    return () => clearInterval(timer);
  }, [webState]);

  const texts = i18n.common;
  const lines = [
    [texts.status, status],
    [texts.url, url],
    [texts.version, version],
    [texts.lastBackup, times.backup],
    [texts.lastRestore, times.restore],
    [texts.lastMigration, times.migration],
    [texts.bundleENV, BUNDLE_ENV],
  ];
  return lines.map(([label, value]) => (
    <Typography.Text key={label} style={styles.line}>
      {label}
      {value}
    </Typography.Text>
  ));
}

/** For developers and support: the engine's state, and the settings that it reads at the next start of the app. */
export function WebViewDebugger() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { reload } = useContext(WebRunnerContext);
  const [address, setAddress] = useState('');
  const [notice, setNotice] = useState('');
  const [isDevMode, setIsDevMode] = useState(getDevMode);
  const [isScanning, setIsScanning] = useState(false);

  const scan = async () => {
    if ((await requestCameraPermission()) === 'granted') setIsScanning(true);
  };

  const saveAddress = () => {
    const typed = address.trim().replace(/\/$/, '');
    // The engine's page receives the keyring: nothing but a web address may become its home.
    if (!isUrl(typed) || !typed.startsWith('http')) return;
    kvStore.set(DEVELOPMENT_ADDRESS_KEY, typed);
    setNotice(RESTART_NOTICE);
  };
  const dropAddress = () => {
    setAddress('');
    kvStore.delete(DEVELOPMENT_ADDRESS_KEY);
    setNotice(RESTART_NOTICE);
  };
  const switchDevMode = (isOn: boolean) => {
    setIsDevMode(isOn);
    devMode(isOn);
    setNotice(RESTART_NOTICE);
  };
  const resetStaticContent = () => {
    dispatch(updatePopupHistoryData({}));
    dispatch(updateBannerHistoryData({}));
    dispatch(updateConfirmationHistoryData({}));
    setNotice(RESTART_NOTICE);
  };

  return (
    <ContainerWithSubHeader title={i18n.settings.webViewDebugger} onPressBack={() => navigation.goBack()}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <EngineStatus />
        <Button onPress={reload}>{i18n.common.reloadBackground}</Button>
        <View style={styles.gap} />
        <Input
          accessibilityLabel="Web Runner URL"
          value={address}
          onChangeText={setAddress}
          autoCapitalize="none"
          autoCorrect={false}
          inputMode="url"
        />
        <Button onPress={() => void scan()}>Scan</Button>
        <Button onPress={saveAddress}>Update Web Runner URL</Button>
        <Button onPress={dropAddress}>Use Default</Button>
        <ToggleItem label={i18n.common.devMode} isEnabled={isDevMode} onValueChange={switchDevMode} />
        <Button onPress={resetStaticContent}>Reset static content</Button>
        <Typography.Text style={styles.line}>{notice}</Typography.Text>
      </ScrollView>
      <AddressScanner
        qrModalVisible={isScanning}
        setQrModalVisible={setIsScanning}
        onChangeAddress={setAddress}
        onPressCancel={() => setIsScanning(false)}
      />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  line: { color: ColorMap.light },
  gap: { height: 16 },
});
