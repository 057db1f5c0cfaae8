import { getTokenLogo } from '@/components/logos';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { FieldBaseProps } from './FieldBase';
import { FieldRow, type FieldRowProps } from './FieldRow';

export interface TokenSelectFieldProps extends Omit<FieldBaseProps, 'children'>, Pick<FieldRowProps, 'isWrapping'> {
  /** What the field says, usually the token's symbol. */
  value?: string;
  /** Slug of the token, and of the chain whose logo is in its corner. */
  logoKey: string;
  subLogoKey?: string;
  showIcon?: boolean;
  disabled?: boolean;
}

/** The token that was chosen. */
export function TokenSelectField({
  value,
  logoKey,
  subLogoKey,
  showIcon,
  disabled,
  ...frameProps
}: TokenSelectFieldProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      {...frameProps}
      picture={value ? getTokenLogo(logoKey, subLogoKey, frameProps.label ? 20 : 24) : undefined}
      content={value || i18n.placeholder.selectToken}
      textColor={disabled ? colorTextLight4 : colorTextLight1}
      showCaret={showIcon}
    />
  );
}
