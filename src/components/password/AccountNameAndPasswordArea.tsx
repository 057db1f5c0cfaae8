/*
 * Lays out the three inputs of a form that its parent owns. No state is kept here: values come
 * from formState, and each edit or return key goes back through the two callback factories, called
 * with the field's name.
 */
import { bindInput } from '@/core/form/bindInput';
import type { FormState } from '@/core/form/formState';
import { EditAccountInputText } from './EditAccountInputText';
import { PasswordField } from './PasswordField';
import { changePassword } from './passwordPair';

export type AccountNameAndPasswordField = 'accountName' | 'password' | 'repeatPassword';

export interface AccountNameAndPasswordAreaProps {
  formState: FormState<AccountNameAndPasswordField>;
  onChangeValue: (field: AccountNameAndPasswordField) => (value?: string) => void;
  onSubmitField: (field: AccountNameAndPasswordField) => () => void;
}

/** The inputs for the name and the password of an account. */
export function AccountNameAndPasswordArea({
  formState,
  onChangeValue,
  onSubmitField,
}: AccountNameAndPasswordAreaProps) {
  const bind = (field: AccountNameAndPasswordField) => ({
    ...bindInput(formState, field),
    onChangeText: onChangeValue(field),
    onSubmitField: onSubmitField(field),
  });
  // The second onChangeText must stay after the spread to replace the plain one. Through
  // changePassword, editing the password first empties a repeat that was already typed.
  return (
    <>
      <EditAccountInputText {...bind('accountName')} />
      <PasswordField {...bind('password')} onChangeText={changePassword({ formState, onChangeValue })} />
      <PasswordField {...bind('repeatPassword')} />
    </>
  );
}
