import { toShort } from '@/base/toShort';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import { parseNominations } from '@/earning/rules/validatorKeys';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TargetField, type TargetFieldButtons } from '../TargetField';
import { splitKeys } from './selection';

export interface ValidatorSelectorFieldProps extends TargetFieldButtons, Omit<FieldBaseProps, 'children'> {
  /** The keys of the chosen targets. */
  value: string;
  placeholder?: string;
  showLightningBtn?: boolean;
}

function describeChoice(keys: string): string {
  const [key = '', ...others] = splitKeys(keys);
  if (others.length > 0) return i18n.formatString(i18n.message.selectedXValidator, others.length + 1);
  const [address = '', identity] = key.split('___');
  return identity || toShort(address);
}

export function ValidatorSelectorField({
  value,
  placeholder = 'Selected validator',
  showLightningBtn = false,
  ...fieldProps
}: ValidatorSelectorFieldProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <TargetField
      {...fieldProps}
      hasLightningButton={showLightningBtn}
      picture={value !== '' && <AvatarGroup addresses={parseNominations(value)} />}
      content={value ? describeChoice(value) : placeholder}
      textColor={value ? colorTextLight1 : colorTextLight4}
    />
  );
}
