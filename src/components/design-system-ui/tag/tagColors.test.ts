import { themeTokens as theme } from '@/theme/tokens/themeTokens';
import { getTagColors, type TagBackground } from './tagColors';

const ERROR_TINT = 'rgba(191,22,22,0.1)';

test.each<[string, TagBackground, string | undefined, string | undefined, string | undefined]>([
  ['error', 'filled', undefined, theme.colorError, theme.colorText],
  ['error', 'default', undefined, ERROR_TINT, theme.colorError],
  ['success', 'filled', '#123456', theme.colorSuccess, theme.colorText],
  ['blue', 'default', undefined, theme['blue-1'], theme['blue-7']],
  ['blue', 'default', '#123456', '#123456', theme['blue-7']],
  ['blue-inverse', 'gray', undefined, theme['gray-1'], theme.colorTextLight4],
  ['default', 'gray', undefined, theme['gray-1'], theme.colorTextLight4],
  // Not a preset: the body stays transparent.
  ['gray', 'default', undefined, undefined, theme['gray-7']],
  ['constructor', 'gray', undefined, undefined, theme.colorTextLight4],
])('%s on %s with body colour %s', (color, bgType, bgColor, body, text) => {
  expect(getTagColors(theme, color, bgType, bgColor)).toEqual({ body, text });
});
