/*
 * Turns theme tokens into the font size and line height of body texts, headings and display
 * titles.
 */
import type { TextStyle } from 'react-native';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';

export type TextSize = 'default' | 'xs' | 'sm' | 'md' | 'lg';
export type TitleLevel = 1 | 2 | 3 | 4 | 5 | 6;
export type TitleSuperLevel = 1 | 2 | 3;

/**
 * The theme keeps line heights as ratios, while React Native wants them in points: a size of 14
 * with a ratio of 1.5 gives 21.
 */
const inPoints = (fontSize: number, ratio: number): TextStyle => ({ fontSize, lineHeight: fontSize * ratio });

/**
 * The names are shifted against the theme's: `md` reads the LG tokens, and `lg` the XL size with
 * the line height of heading 4.
 */
export const createTextSizes = (theme: ThemeTokens): Record<TextSize, TextStyle> => ({
  default: inPoints(theme.fontSize, theme.lineHeight),
  xs: inPoints(theme.fontSizeXS, theme.lineHeightXS),
  sm: inPoints(theme.fontSizeSM, theme.lineHeightSM),
  md: inPoints(theme.fontSizeLG, theme.lineHeightLG),
  lg: inPoints(theme.fontSizeXL, theme.lineHeightHeading4),
});

export const createTitleSize = (theme: ThemeTokens, level: TitleLevel): TextStyle =>
  inPoints(theme[`fontSizeHeading${level}`], theme[`lineHeightHeading${level}`]);

export const createTitleSuperSize = (theme: ThemeTokens, level: TitleSuperLevel): TextStyle =>
  inPoints(theme[`fontSizeSuper${level}`], theme[`lineHeightSuper${level}`]);
