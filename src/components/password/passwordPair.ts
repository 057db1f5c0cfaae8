import type { FormControlConfig } from '@/core/form/formState';
import { i18n } from '@/i18n/i18n';
import { validatePassword, validatePasswordMatched } from './passwordRules';

export type PasswordPairField = 'password' | 'repeatPassword';

/** The two fields of a form in which a password is chosen. */
export const createPasswordPair = ({
  password = i18n.common.walletPassword,
  repeatPassword = i18n.common.repeatWalletPassword,
}: Partial<Record<PasswordPairField, string>> = {}): Record<
  PasswordPairField,
  FormControlConfig<PasswordPairField>
> => ({
  password: { name: password, value: '', require: true, validateFunc: validatePassword },
  repeatPassword: {
    name: repeatPassword,
    value: '',
    require: true,
    validateFunc: (value, data) => validatePasswordMatched(value, data.password),
  },
});

interface PairForm<Field extends string> {
  formState: { data: Record<Field, string> };
  onChangeValue: (field: Field) => (value?: string) => void;
}

/** A repeat that was typed for another password must not stay valid. */
export const changePassword =
  ({ formState, onChangeValue }: PairForm<PasswordPairField>) =>
  (password: string): void => {
    if (formState.data.repeatPassword) onChangeValue('repeatPassword')('');
    onChangeValue('password')(password);
  };
