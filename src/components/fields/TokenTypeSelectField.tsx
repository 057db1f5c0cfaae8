import { CoinsIcon } from 'phosphor-react-native';
import { BackgroundIcon } from '@/components/design-system-ui/icon/BackgroundIcon';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { FieldBaseProps } from './FieldBase';
import { FieldRow } from './FieldRow';

export interface TokenTypeSelectFieldProps extends Omit<FieldBaseProps, 'children'> {
  /** The token standard, "ERC20" for example. */
  value?: string;
  showIcon?: boolean;
  disabled?: boolean;
}

export function TokenTypeSelectField({
  value,
  showIcon = false,
  disabled = false,
  ...frameProps
}: TokenTypeSelectFieldProps) {
  const { qlThemes } = useQuilletTheme();
  return (
    <FieldRow
      {...frameProps}
      picture={
        value && (
          <BackgroundIcon
            shape="circle"
            phosphorIcon={CoinsIcon}
            weight="fill"
            backgroundColor={qlThemes['orange-6']}
          />
        )
      }
      content={value || i18n.placeholder.selectTokenType}
      textColor={value && !disabled ? qlThemes.colorTextLight2 : qlThemes.colorTextLight4}
      showCaret={showIcon}
    />
  );
}
