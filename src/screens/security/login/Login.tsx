import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { CONTACT_URL } from '@/base/settings';
import { Button, Typography } from '@/components/design-system-ui';
import { useKeyboardVisible } from '@/components/design-system-ui/modal/useKeyboardVisible';
import { MessageRoom } from '@/components/fields/MessageRoom';
import { FeatureList } from '@/components/welcome/FeatureList';
import { WelcomeScreen } from '@/components/welcome/WelcomeScreen';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { openLink } from '@/platform/links';
import { FontMedium } from '@/theme/sharedStyles';
import { InlinePassword } from './InlinePassword';
import { MigrateToKeychainPasswordModal } from './MigrateToKeychainPasswordModal';
import { acknowledgePinCodeNotice, isPinCodeNoticeDue } from './pinCodeNotice';
import { useLogin } from './useLogin';

/** Covers the app while it is locked. */
export function Login({ navigation, route }: ScreenProps<'Login'>) {
  const { isKeyboardVisible } = useKeyboardVisible();
  const login = useLogin(() => {
    // A link that waited for the unlock may have closed this screen already: "back" would then close the link's own.
    if (navigation.getState().routes.some(({ key }) => key === route.key)) navigation.goBack();
  });
  useHandlerHardwareBackPress(true);

  return (
    <WelcomeScreen hasNotice={!isKeyboardVisible} sloganSize="sm">
      {login.isPasswordAsked && <PasswordForm {...login} />}
      {!isKeyboardVisible && <FeatureList />}
      <PinCodeNotice />
    </WelcomeScreen>
  );
}

function PasswordForm({
  isBusy,
  hasBiometricButton,
  input,
  password,
  errors,
  onChangePassword,
  unlock,
  unlockWithBiometrics,
}: ReturnType<typeof useLogin>) {
  const submit = () => {
    dismissKeyboard();
    void unlock();
  };
  return (
    <View style={styles.form}>
      <View>
        <InlinePassword
          ref={input}
          accessibilityLabel={i18n.common.walletPassword}
          value={password}
          onChangeText={onChangePassword}
          onSubmitField={submit}
          errorMessages={errors}
          isBusy={isBusy}
        />
      </View>
      <View style={styles.link}>
        <Typography.Link size="sm" style={styles.linkText} onPress={() => void openLink(CONTACT_URL)}>
          Request reset password
        </Typography.Link>
      </View>
      <Button loading={isBusy} disabled={isBusy || !password || errors.length > 0} onPress={submit}>
        {i18n.buttonTitles.unlock}
      </Button>
      {hasBiometricButton && (
        <Button type="ghost" size="xs" icon={<SVGImages.Fingerprint />} onPress={unlockWithBiometrics}>
          {i18n.buttonTitles.unlockWithBiometric}
        </Button>
      )}
      <MessageRoom messages={errors} />
    </View>
  );
}

function PinCodeNotice() {
  const [isVisible, setIsVisible] = useState(isPinCodeNoticeDue);
  const isBiometricV1Enabled = useAppSelector(
    ({ mobileSettings }) => mobileSettings.faceIdEnabled && !mobileSettings.isUseBiometric,
  );
  return (
    <MigrateToKeychainPasswordModal
      modalVisible={isVisible}
      setModalVisible={setIsVisible}
      isBiometricV1Enabled={isBiometricV1Enabled}
      onPress={acknowledgePinCodeNotice}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  link: { alignItems: 'flex-end' },
  linkText: { ...FontMedium, color: 'rgba(255, 255, 255, 0.65)' },
});
