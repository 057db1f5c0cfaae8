/*
 * Collects a name and a password typed twice, and hands the name and password to the parent once
 * all three fields are valid. useFormControl holds the values, the validity and the input refs;
 * the area component draws the inputs from them. The button and the last field's return key lead
 * to the same submit.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { useFormControl } from '@/core/form/useFormControl';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountNameAndPasswordArea, type AccountNameAndPasswordField } from './AccountNameAndPasswordArea';
import { createPasswordPair } from './passwordPair';

export interface AccountNamePasswordCreationProps {
  isBusy: boolean;
  onCreateAccount: (name: string, password: string) => void;
}

/** The form that gives a new account its name and a password of its own. */
export function AccountNamePasswordCreation({ isBusy, onCreateAccount }: AccountNamePasswordCreationProps) {
  const { colorTextTertiary, padding } = useQuilletTheme().qlThemes;
  // The keys must match AccountNameAndPasswordField. The pair brings its own rules, with the
  // repeat compared to the current password.
  const { formState, onChangeValue, onSubmitField } = useFormControl<AccountNameAndPasswordField>({
    accountName: { name: i18n.common.walletName, value: '', require: true },
    ...createPasswordPair(),
  });
  const { data, isValidated, refs } = formState;
  const isComplete = !!isValidated.accountName && !!isValidated.password && !!isValidated.repeatPassword;

  // The ref is taken out so that the effect depends on it alone and does not take the focus back
  // at each keystroke.
  const { accountName: nameInput } = refs;
  useEffect(() => nameInput.current?.focus(), [nameInput]);

  const submit = () => {
    dismissKeyboard();
    onCreateAccount(data.accountName, data.password);
  };

  // On the repeat field the return key submits only when the form is complete. Until then, and on
  // the other fields, the form's own handler for that field runs.
  return (
    <View style={{ padding, gap: padding }}>
      <Typography.Text style={[styles.notice, { color: colorTextTertiary }]}>
        {i18n.common.createWalletNotification}
      </Typography.Text>
      <View>
        <AccountNameAndPasswordArea
          formState={formState}
          onChangeValue={onChangeValue}
          onSubmitField={(field) => (field === 'repeatPassword' && isComplete ? submit : onSubmitField(field))}
        />
      </View>
      <Button loading={isBusy} disabled={!isComplete || isBusy} onPress={submit}>
        {i18n.common.finish}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ notice: { textAlign: 'center' } });
