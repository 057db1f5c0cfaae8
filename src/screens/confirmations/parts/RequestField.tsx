import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/components/design-system-ui';
import { FieldRow } from '@/components/fields/FieldRow';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface RequestFieldProps {
  /** Nothing and zero show the placeholder. */
  value?: string | number | null;
  placeholder: string;
  icon?: PhosphorIcon;
  picture?: ReactNode;
  /** At the end of the line. */
  status?: ReactNode;
  isWrong?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One thing that a site says about what it wants to add. */
export function RequestField({ value, placeholder, icon, picture, status, isWrong, style }: RequestFieldProps) {
  const { colorTextLight1, colorTextLight4, colorError } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      outerStyle={[{ marginBottom: 0 }, style]}
      picture={icon ? <Icon phosphorIcon={icon} size="sm" iconColor={colorTextLight4} /> : picture}
      content={value ? String(value) : placeholder}
      textColor={isWrong ? colorError : value ? colorTextLight1 : colorTextLight4}
      button={status}
    />
  );
}
