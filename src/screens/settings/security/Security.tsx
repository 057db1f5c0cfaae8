import { ScanIcon, ShieldCheckIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { ToggleItem } from '@/components/toggle-items/ToggleItem';
import { createKeychainPassword, getSupportedBiometryType, resetKeychainPassword } from '@/core/lock/biometricKeychain';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { keyringLock } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { LockTimeout } from '@/core/store/LockTimeout';
import { updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store, useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SettingsRow } from '../SettingsRow';
import { AutoLockSheet } from './AutoLockSheet';
import { requestFaceIDPermission } from './requestFaceIDPermission';

/** Keeps the password for the sensor. The sheet that asked for it has unlocked the keyring. */
async function keepPassword(password?: string): Promise<void> {
  if (!password) return;
  if (store.getState().mobileSettings.timeAutoLock === LockTimeout.ALWAYS) keyringLock().catch(() => undefined);
  dispatch(updateUseBiometric(await createKeychainPassword(password)));
}

/** What opens the wallet, and when it closes. */
export function Security({ navigation }: ScreenProps<'Security'>) {
  const theme = useQuilletTheme().qlThemes;
  const isUseBiometric = useAppSelector(({ mobileSettings }) => mobileSettings.isUseBiometric);
  const [isChoosingTime, setIsChoosingTime] = useState(false);
  const { onPress: askPassword } = useUnlockModal(navigation, undefined, true);

  const toggleBiometry = async () => {
    if (isUseBiometric) {
      dispatch(updateUseBiometric(false));
      void resetKeychainPassword();
    } else if ((await getSupportedBiometryType()) || (await requestFaceIDPermission())) {
      // Declining rejects the promise of a second press.
      askPassword(keepPassword)()?.catch(() => undefined);
    }
  };

  return (
    <SubScreenContainer navigation={navigation} title={i18n.header.securitySettings}>
      <View style={styles.rows}>
        <ToggleItem
          label={i18n.settings.faceId}
          isEnabled={isUseBiometric}
          onValueChange={() => void toggleBiometry()}
          backgroundIcon={ScanIcon}
          backgroundIconColor={theme['magenta-6']}
          style={styles.toggle}
        />
        <SettingsRow
          icon={ShieldCheckIcon}
          color={theme['green-6']}
          label={i18n.settings.appLock}
          onPress={() => setIsChoosingTime(true)}
        />
      </View>
      <AutoLockSheet isOpen={isChoosingTime} setIsOpen={setIsChoosingTime} />
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ rows: { padding: 16, gap: 8 }, toggle: { marginBottom: 0 } });
