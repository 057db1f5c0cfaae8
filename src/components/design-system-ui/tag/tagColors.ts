import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { findColorToken, type ThemeTokenName, type ThemeTokens } from '@/theme/tokens/themeTokens';

export const PresetColorTypes = [
  'pink',
  'red',
  'yellow',
  'orange',
  'cyan',
  'green',
  'blue',
  'purple',
  'geekblue',
  'magenta',
  'volcano',
  'gold',
  'lime',
];
export const PresetStatusColorTypes = ['success', 'processing', 'error', 'default', 'warning', 'danger'];
export const PresetBrandColorTypes = ['primary', 'secondary'];

const presets = new Set([
  ...PresetColorTypes,
  ...PresetColorTypes.map((hue) => `${hue}-inverse`),
  ...PresetStatusColorTypes,
  ...PresetBrandColorTypes,
]);

const statusTokens = new Map<string, ThemeTokenName>([
  ['primary', 'colorPrimary'],
  ['secondary', 'colorSecondary'],
  ['success', 'colorSuccess'],
  ['processing', 'colorInfo'],
  ['error', 'colorError'],
  ['warning', 'colorWarning'],
]);

export type TagBackground = 'filled' | 'default' | 'gray';

export interface TagColors {
  body?: string;
  text?: string;
}

/**
 * The colours of a tag by the name of its colour. A name of a meaning ("success") has fixed colours; any other is read
 * as a hue of the theme, whose body can be replaced by `bgColor`. An unknown name gives no body and a
 * text of the usual gray.
 */
export function getTagColors(
  theme: ThemeTokens,
  color: string,
  bgType: TagBackground,
  bgColor: string | undefined,
): TagColors {
  const status = findColorToken(theme, statusTokens.get(color) ?? '');
  if (status !== undefined) {
    const bodies = { default: convertHexColorToRGBA(status, 0.1), filled: status, gray: theme['gray-1'] };
    return { body: bodies[bgType], text: bgType === 'filled' ? theme.colorText : status };
  }
  const bodies = {
    default: findColorToken(theme, `${color}-1`),
    filled: findColorToken(theme, `${color}-6`),
    gray: theme['gray-1'],
  };
  return {
    body: bgColor ?? (presets.has(color) ? bodies[bgType] : undefined),
    text: bgType === 'filled' ? theme.colorText : (findColorToken(theme, `${color}-7`) ?? theme.colorTextLight4),
  };
}
