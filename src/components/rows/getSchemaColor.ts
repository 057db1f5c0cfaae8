import type { ThemeTokens } from '@/theme/tokens/themeTokens';

export type ColorSchema = 'light' | 'gray' | 'success' | 'gold' | 'danger' | 'warning';

export function getSchemaColor(schema: ColorSchema, theme: ThemeTokens): string {
  switch (schema) {
    case 'gray':
      return theme.colorTextLight4;
    case 'success':
      return theme.colorSuccess;
    case 'gold':
      return theme['gold-6'];
    case 'danger':
      return theme.colorError;
    case 'warning':
      return theme.colorWarning;
    default:
      return theme.colorTextLight1;
  }
}
