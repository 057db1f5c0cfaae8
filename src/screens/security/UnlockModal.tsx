import { useIsFocused } from '@react-navigation/native';
import { CheckCircleIcon } from 'phosphor-react-native';
import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SVGImages } from '@/assets/SVGImages';
import { Button, Typography } from '@/components/design-system-ui';
import { SIMPLE_MODAL_HOST } from '@/components/design-system-ui/modal/modalEvents';
import { useKeyboardVisible } from '@/components/design-system-ui/modal/useKeyboardVisible';
import { Portal } from '@/components/design-system-ui/portal/Portal';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordField } from '@/components/password/PasswordField';
import { bindInput } from '@/core/form/bindInput';
import { OPEN_UNLOCK_FROM_MODAL } from '@/core/lock/unlockEvents';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { deviceEvents } from '@/platform/device-events';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { useUnlockSheet } from './useUnlockSheet';

const isAndroid = platformName === 'android';

/** Asks for the master password before something that needs the keyring. It reports how it ended by an event. */
export function UnlockModal({ navigation, route }: ScreenProps<'UnlockModal'>) {
  const sheet = useUnlockSheet({
    isPasswordWanted: !!route.params?.isUpdateBiometric,
    close: () => navigation.goBack(),
  });
  const isLifted = useIsLifted(navigation);

  useEffect(() => setSoftKeyboardMode('resize'), []);
  // Only in front: a link may have opened a screen above the sheet.
  useBackButton(useIsFocused(), () => {
    sheet.cancel();
    return true;
  });

  const panel = <Panel {...sheet} />;
  return isLifted ? <Portal hostName={SIMPLE_MODAL_HOST}>{panel}</Portal> : panel;
}

/**
 * Opened from a modal, the sheet would lie beneath it on Android. Above the popup of waiting requests it looks by
 * itself: loaded when it is first needed, it can miss the event.
 */
function useIsLifted(navigation: ScreenProps<'UnlockModal'>['navigation']): boolean {
  const [isLifted, setIsLifted] = useState(
    () => isAndroid && navigation.getState().routes.some(({ name }) => name === 'Confirmations'),
  );
  useEffect(() => (isAndroid ? deviceEvents.on(OPEN_UNLOCK_FROM_MODAL, () => setIsLifted(true)) : undefined), []);
  return isLifted;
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
    <KeyboardAvoidingView
      behavior={isAndroid ? 'height' : 'padding'}
      style={[styles.root, isAndroid && [styles.raised, { backgroundColor: theme.colorBgMask }]]}
    >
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
  raised: { zIndex: 999 },
  outside: { flex: 1 },
  panel: { width: '100%', alignItems: 'center' },
  handle: { width: 70, height: 5, borderRadius: 100, marginBottom: 16, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  content: { width: '100%' },
});
