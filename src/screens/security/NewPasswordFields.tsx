import { Typography } from '@/components/design-system-ui';
import { FieldErrors } from '@/components/fields/FieldErrors';
import { PasswordField } from '@/components/password/PasswordField';
import { changePassword, type PasswordPairField } from '@/components/password/passwordPair';
import { bindInput } from '@/core/form/bindInput';
import type { useFormControl } from '@/core/form/useFormControl';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface NewPasswordFieldsProps {
  form: ReturnType<typeof useFormControl<PasswordPairField>>;
  placeholders?: Record<PasswordPairField, string>;
  isLocked: boolean;
  /** Why the engine refused the password. */
  refusals: string[];
  onEdit: () => void;
  /** The keyboard's return key in the last field. Without it that leads to the field that is wrong. */
  onSubmit?: () => void;
}

/** A password is typed twice. */
export function NewPasswordFields({
  form,
  placeholders,
  isLocked,
  refusals,
  onEdit,
  onSubmit,
}: NewPasswordFieldsProps) {
  const { colorTextLight4, marginXS } = useQuilletTheme().qlThemes;
  const { formState, onChangeValue, onSubmitField } = form;

  const bind = (field: PasswordPairField, onChange: (text: string) => void) => ({
    ...bindInput(formState, field),
    placeholder: placeholders?.[field],
    isBusy: isLocked,
    onChangeText: (text: string) => {
      onEdit();
      onChange(text);
    },
  });

  return (
    <>
      <PasswordField {...bind('password', changePassword(form))} autoFocus onSubmitField={onSubmitField('password')} />
      <PasswordField
        {...bind('repeatPassword', onChangeValue('repeatPassword'))}
        onSubmitField={onSubmit ?? onSubmitField('repeatPassword')}
      />
      <Typography.Text size="sm" style={{ color: colorTextLight4, marginBottom: marginXS }}>
        {i18n.warning.warningPasswordMessage}
      </Typography.Text>
      <FieldErrors messages={refusals} />
    </>
  );
}
