/*
 * Shows an account as a read-only row of avatar, name and shortened address, or a translated
 * prompt to select one while `value` is empty.
 */
import { toShort } from '@/base/toShort';
import { Avatar } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { FieldBaseProps } from './FieldBase';
import { FieldRow } from './FieldRow';
import { NamedAddress } from './NamedAddress';

export interface AccountSelectFieldProps extends Omit<FieldBaseProps, 'children'> {
  /** Its address. */
  value?: string;
  accountName: string;
  /**
   * Controls the caret at the right end; the avatar is drawn either way.
   */
  showIcon?: boolean;
}

/** The account that was chosen for a transaction. */
export function AccountSelectField({ value, accountName, showIcon, ...frameProps }: AccountSelectFieldProps) {
  // The first colour is for name and address, the second for the prompt, as `FieldRow` applies
  // `textColor` to plain strings only.
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      {...frameProps}
      picture={<Avatar value={value} size={frameProps.label ? 20 : 24} />}
      content={
        value ? (
          <NamedAddress name={accountName} address={toShort(value, 4, 4)} color={colorTextLight1} />
        ) : (
          i18n.header.selectAccount
        )
      }
      textColor={colorTextLight4}
      showCaret={showIcon}
    />
  );
}
