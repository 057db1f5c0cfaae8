import { use } from 'react';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { getSchemaColor } from './getSchemaColor';
import { MetaInfoContext } from './MetaInfoContext';

/** What labels and values look like in the block around a row. */
export function useGeneralStyles(theme: ThemeTokens) {
  const { labelColorScheme, labelFontWeight, valueColorScheme } = use(MetaInfoContext);
  return {
    labelGeneralStyle: {
      ...(labelFontWeight === 'semibold' ? FontSemiBold : FontMedium),
      color: getSchemaColor(labelColorScheme, theme),
    },
    valueGeneralStyle: { color: getSchemaColor(valueColorScheme, theme) },
  };
}
