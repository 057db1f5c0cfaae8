import type { TextStyle } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getSchemaColor, type ColorSchema } from './getSchemaColor';
import { useGeneralStyles } from './useGeneralStyles';

/** The text style of a row's value: its own colour scheme wins over the block's. */
export function useValueStyle(schema?: ColorSchema): TextStyle & { color: string } {
  const { qlThemes } = useQuilletTheme();
  const { valueGeneralStyle } = useGeneralStyles(qlThemes);
  return {
    fontSize: qlThemes.fontSize,
    lineHeight: qlThemes.lineHeight * qlThemes.fontSize,
    // Lets a text without blanks wrap.
    maxWidth: '100%',
    color: schema ? getSchemaColor(schema, qlThemes) : valueGeneralStyle.color,
  };
}
