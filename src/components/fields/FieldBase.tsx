/*
 * Wraps `Field` and adds the theme's gap below it; `outerStyle` comes after that margin, so a
 * caller can change the gap for a single field.
 */
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import { Field } from '@/components/design-system-ui/input/Field';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface FieldBaseProps extends Omit<ViewProps, 'style'> {
  label?: string;
  outerStyle?: StyleProp<ViewStyle>;
}

/** The frame of one field in a column of fields. */
export function FieldBase({ outerStyle, ...props }: FieldBaseProps) {
  const { sizeXS } = useQuilletTheme().qlThemes;
  return <Field {...props} style={[{ marginBottom: sizeXS }, outerStyle]} />;
}
