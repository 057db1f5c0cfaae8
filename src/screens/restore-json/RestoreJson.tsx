/*
 * Leads from picking a file to restored accounts. InputFile passes the document to
 * useBackupChoice, and the status of the resulting choice decides whether a warning, a preview or
 * neither is shown. The password field appears once the choice carries the file's text. Submitting
 * goes through the unlock step to restore, which gives the choice and the password to
 * restoreAccountFile. While that runs, isRestoring locks the controls of the screen.
 */
import { FileArrowDownIcon, XIcon } from 'phosphor-react-native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordField } from '@/components/password/PasswordField';
import { validatePassword } from '@/components/password/passwordRules';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { bindInput } from '@/core/form/bindInput';
import { useFormControl } from '@/core/form/useFormControl';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BackupPreview } from './BackupPreview';
import { InputFile } from './InputFile';
import { restoreAccountFile } from './restoreAccountFile';
import { useBackupChoice } from './useBackupChoice';

/** In ms: the field is in place by then. */
const FOCUS_DELAY = 300;

/** Brings in the accounts of a backup file, also of one that another wallet has written. */
export function RestoreJson({ navigation }: ScreenProps<'RestoreJson'>) {
  const theme = useQuilletTheme().qlThemes;
  const goHome = useGoHome();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  // True from the start of a restore until it has succeeded or failed. It disables the header
  // buttons, the file box and the import button, so the choice cannot change under a running
  // restore and a second one cannot start.
  const [isRestoring, setIsRestoring] = useState(false);
  useHandlerHardwareBackPress(isRestoring);

  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: { name: i18n.common.currentPassword, value: '', require: true, validateFunc: validatePassword },
  });
  const { password } = formState.data;
  // Resets the password field for the hook. Value and errors are cleared together, or an old
  // decoding error would remain beside an emptied field.
  const { choice, choose, clearPreview } = useBackupChoice(() => {
    onChangeValue('password')('');
    onUpdateErrors('password')([]);
  });
  // Both failures show the same warning, so the user is not told which of them occurred.
  const isInvalid = choice.status === 'invalid' || choice.status === 'refused';
  // Asks for the text and not for one status. The password field and its focus depend on this,
  // while restoring also needs the status 'ready'.
  const isRead = 'text' in choice;

  const { password: input } = formState.refs;
  // Reacts to isRead and not to the choice itself, so when one read file directly follows another
  // the focus is not moved again. The cleanup cancels the timer if the field goes away or the
  // screen closes within the 300 ms.
  useEffect(() => {
    if (!isRead) return undefined;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [isRead, input]);

  const canRestore = choice.status === 'ready' && password !== '' && !!formState.isValidated.password && !isRestoring;
  // Works with the choice and the password of the render in which it was submitted, however long
  // unlocking takes.
  const restore = async () => {
    // Also narrows the type, so that restoreAccountFile gets a choice that is ready.
    if (choice.status !== 'ready') return;
    setIsRestoring(true);
    try {
      const isBatch = await restoreAccountFile(choice, password);
      clearPreview();
      // After a batch the screen stays open with its preview cleared; otherwise the user is taken
      // home.
      if (!isBatch) goHome();
    } catch {
      // Whatever went wrong above is reported at the password. A failed restore does not reach
      // clearPreview, so the user can try another password on the same file.
      onUpdateErrors('password')([i18n.warningMessage.unableDecode]);
    }
    // Reached after success and failure alike, because the catch does not throw on. Without it the
    // screen would stay locked.
    setIsRestoring(false);
  };
  // The keyboard's submit key comes here without passing the disabled button, so canRestore has to
  // be checked again.
  const submit = () => {
    // afterUnlock returns a function that is called at once and may give no promise, hence the
    // "?.". restore shows its own errors, so a rejection that arrives here is dropped.
    if (canRestore) void afterUnlock(restore)()?.catch(() => undefined);
  };

  // With "handled", a tap on the file box works while the keyboard is open instead of merely
  // closing it. The footer stands outside the ScrollView, so the button stays in view while the
  // content scrolls.
  return (
    <ContainerWithSubHeader
      title={i18n.header.importFromJson}
      disabled={isRestoring}
      onPressBack={() => navigation.goBack()}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      disableRightButton={isRestoring}
      onPressRightIcon={goHome}
    >
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ padding: theme.padding, gap: theme.size }}
        keyboardShouldPersistTaps="handled"
      >
        <Typography.Text style={[styles.text, { color: theme.colorTextLight4 }]}>
          {i18n.importAccount.importJsonSubtitle}
        </Typography.Text>
        <InputFile
          fileName={choice.status === 'none' ? '' : choice.fileName}
          disabled={isRestoring}
          onChangeResult={(document) => void choose(document)}
        />
        {isInvalid && (
          <Warning isDanger title={i18n.warningTitle.error} message={i18n.warningMessage.invalidJsonFile} />
        )}
        {choice.status === 'ready' && <BackupPreview accounts={choice.accounts} />}
        {isRead && (
          <View style={{ gap: theme.sizeXS }}>
            <Typography.Text style={[styles.text, { color: theme.colorTextLight4 }]}>
              {i18n.importAccount.importJsonMessage}
            </Typography.Text>
            <PasswordField
              {...bindInput(formState, 'password')}
              label={undefined}
              placeholder={i18n.placeholder.password}
              showEyeButton={false}
              onChangeText={onChangeValue('password')}
              onSubmitField={submit}
              isBusy={isRestoring}
            />
          </View>
        )}
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button
          block
          icon={getButtonIcon(FileArrowDownIcon)}
          disabled={!canRestore}
          loading={isRestoring}
          onPress={submit}
        >
          {i18n.buttonTitles.importByJsonFile}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
});
