/*
 * Asks for a password in a sheet and passes it to onConfirm; what happens with it is up to the
 * parent. Two sources of errors are shown together: the form's own rule and errorArr, which the
 * parent sets after an attempt. Opening the sheet starts a delayed focus, and closing or
 * unmounting it wipes the password and both kinds of errors.
 */
import { useContext, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { Button, QlModal } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { MessageRoom } from '@/components/fields/MessageRoom';
import { bindInput } from '@/core/form/bindInput';
import { useFormControl } from '@/core/form/useFormControl';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { PasswordField } from './PasswordField';
import { validatePassword } from './passwordRules';

/** In ms: an input can take the focus once its sheet has come up. */
const FOCUS_DELAY = 300;

export interface PasswordModalProps {
  visible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onConfirm: (password: string) => void;
  isBusy: boolean;
  /** What became of the password; gone with the next letter. */
  errorArr: string[] | undefined;
  setErrorArr: (errors?: string[]) => void;
  onChangePassword?: (password: string) => void;
}

/** The sheet that asks for the wallet's password and hands it on. */
export function PasswordModal({
  visible,
  setModalVisible,
  onConfirm,
  isBusy,
  errorArr = [],
  setErrorArr,
  onChangePassword,
}: PasswordModalProps) {
  const theme = useQuilletTheme().qlThemes;
  // A connection state that is still undefined counts as connected, so it does not block the
  // button.
  const { isNetConnected = true } = useContext(WebRunnerContext);
  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: { name: i18n.common.walletPassword, value: '', require: true, validateFunc: validatePassword },
  });
  const { data, errors, refs } = formState;

  // As an effect event it sees the latest callbacks without being a dependency. Otherwise a parent
  // that passes a new setErrorArr at each render would rerun the effect and wipe the text while it
  // is typed.
  const clear = useEffectEvent(() => {
    setErrorArr([]);
    onChangeValue('password')('');
    // Comes last, so that no complaint about the emptied field is left for the next opening.
    onUpdateErrors('password')([]);
  });
  const { password: input } = refs;
  useEffect(() => {
    if (!visible) return undefined;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => {
      // A sheet closed within the 300 ms must not take the focus afterwards.
      clearTimeout(timer);
      clear();
    };
  }, [visible, input]);

  // The empty text needs its own test because an untouched field has no errors yet. errorArr is
  // left out on purpose of retrying: the same password can be sent again after a failure.
  const canConfirm = data.password !== '' && errors.password.length === 0 && isNetConnected && !isBusy;
  const confirm = () => {
    // The return key gets here without passing the button, so the condition is tested again.
    if (canConfirm) onConfirm(data.password);
  };

  return (
    <QlModal
      isUseModalV2
      modalVisible={visible}
      setVisible={setModalVisible}
      modalTitle={i18n.common.enterYourPassword}
      titleTextAlign="center"
      onBackButtonPress={() => setModalVisible(false)}
    >
      <View style={{ gap: theme.sizeXS, paddingTop: theme.padding }}>
        <View>
          <PasswordField
            {...bindInput(formState, 'password')}
            errorMessages={[...errors.password, ...errorArr]}
            onChangeText={(password) => {
              // Called without a value, it makes errorArr undefined, which the default above turns
              // into an empty list.
              setErrorArr();
              onChangePassword?.(password);
              onChangeValue('password')(password);
            }}
            onSubmitField={confirm}
            isBusy={isBusy}
          />
          <MessageRoom messages={[...errors.password, ...errorArr]} />
        </View>
        {!isNetConnected && <Warning isDanger message={i18n.warningMessage.noInternetMessage} />}
        <Button loading={isBusy} disabled={!canConfirm} onPress={confirm}>
          {i18n.common.confirm}
        </Button>
      </View>
    </QlModal>
  );
}
