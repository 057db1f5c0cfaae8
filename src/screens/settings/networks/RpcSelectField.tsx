/*
 * Displays the address of the current provider as a row with an icon at either end. It handles no
 * press itself; NetworkSettingDetail wraps it in a touchable.
 */
import { CaretDownIcon, type Icon as PhosphorIcon, ShareNetworkIcon } from 'phosphor-react-native';
import { Icon } from '@/components/design-system-ui';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import { FieldRow } from '@/components/fields/FieldRow';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface RpcSelectFieldProps extends Omit<FieldBaseProps, 'children'> {
  /** The address of the provider. */
  value: string;
  /**
   * Left out or undefined, it becomes the caret of a selector. NetworkSettingDetail passes a plus
   * when a press leads to adding a provider.
   */
  rightIcon?: PhosphorIcon;
}

/** The provider through which a network is reached. */
export function RpcSelectField({ value, rightIcon = CaretDownIcon, ...frameProps }: RpcSelectFieldProps) {
  const { colorTextLight1, colorTextLight3 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      {...frameProps}
      picture={<Icon phosphorIcon={ShareNetworkIcon} size="md" iconColor={colorTextLight3} />}
      content={value}
      textColor={colorTextLight1}
      button={<Icon phosphorIcon={rightIcon} size="sm" weight="bold" iconColor={colorTextLight3} />}
    />
  );
}
