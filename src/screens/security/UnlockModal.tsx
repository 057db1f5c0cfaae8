import { useIsFocused } from '@react-navigation/native';
import { CheckCircleIcon } from 'phosphor-react-native';
import { useEffect } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SVGImages } from '@/assets/SVGImages';
import { Button, Typography } from '@/components/design-system-ui';
import { useKeyboardVisible } from '@/components/design-system-ui/modal/useKeyboardVisible';
import { MessageRoom } from '@/components/fields/MessageRoom';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordField } from '@/components/password/PasswordField';
import { bindInput } from '@/core/form/bindInput';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { useUnlockSheet } from './useUnlockSheet';

/** Asks for the master password before something that needs the keyring. It reports how it ended by an event. */
export function UnlockModal({ navigation, route }: ScreenProps<'UnlockModal'>) {
  const sheet = useUnlockSheet({
    isPasswordWanted: !!route.params?.isUpdateBiometric,
    close: () => navigation.goBack(),
  });

  useEffect(() => setSoftKeyboardMode('resize'), []);
  // Only in front: a link may have opened a screen above the sheet.
  useBackButton(useIsFocused(), () => {
    sheet.cancel();
    return true;
  });

  return <Panel {...sheet} />;
}

function Panel({
  formState,
  onChangePassword,
  isBusy,
  canApply,
  apply,
  cancel,
  askSensor,
}: ReturnType<typeof useUnlockSheet>) {
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardVisible } = useKeyboardVisible();
  const theme = useQuilletTheme().qlThemes;
  return (
    <KeyboardAvoidingView behavior={platformName === 'android' ? 'height' : 'padding'} style={styles.root}>
      <Pressable style={styles.outside} onPress={cancel} />
      <View
        style={[
          styles.panel,
          {
            backgroundColor: theme.colorBgDefault,
            borderTopLeftRadius: theme.borderRadiusXXL,
            borderTopRightRadius: theme.borderRadiusXXL,
          },
        ]}
      >
        <View style={[styles.handle, { marginTop: theme.marginXS }]} />
        <Typography.Title level={4} style={{ color: theme.colorWhite, marginBottom: theme.margin }}>
          {i18n.header.enterPassword}
        </Typography.Title>
        <View style={[styles.content, { paddingHorizontal: theme.padding }]}>
          <PasswordField
            {...bindInput(formState, 'password')}
            onChangeText={onChangePassword}
            onSubmitField={apply}
            isBusy={isBusy}
            autoFocus
          />
          <MessageRoom messages={formState.errors.password} />
          <View style={{ marginTop: theme.marginXS, marginBottom: theme.margin, gap: theme.sizeXS }}>
            <Button loading={isBusy} disabled={!canApply} icon={getButtonIcon(CheckCircleIcon)} onPress={apply}>
              {i18n.buttonTitles.apply}
            </Button>
            {askSensor && (
              <Button type="ghost" size="xs" icon={<SVGImages.Fingerprint />} onPress={askSensor}>
                {i18n.buttonTitles.unlockWithBiometric}
              </Button>
            )}
          </View>
        </View>
        {!isKeyboardVisible && <View style={{ height: bottom }} />}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, justifyContent: 'flex-end' },
  outside: { flex: 1 },
  panel: { width: '100%', alignItems: 'center' },
  handle: { width: 70, height: 5, borderRadius: 100, marginBottom: 16, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  content: { width: '100%' },
});
