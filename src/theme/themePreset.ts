/*
 * Defines the shape of a theme and its dark and light presets. The presets differ in their `dark`
 * flag and in part of their `colors`, while both point to the same `themeTokens` object. A
 * component that draws from the tokens alone therefore looks the same under either preset.
 */
import { themeTokens, type ThemeTokens } from './tokens/themeTokens';

/**
 * Every field is required, so a colour added here has to be given in both presets before the code
 * compiles.
 */
export interface ThemeColors {
  primary: string;
  secondary: string;
  background: string;
  card: string;
  text: string;
  border: string;
  notification: string;
  notification_success: string;
  notification_warning: string;
  notification_danger: string;
  textColor: string;
  textColor2: string;
  subTextColor: string;
  /**
   * This background and the next are translucent in both presets, so the surface beneath shows
   * through. The dark preset uses the stronger alpha, for warnings 0.2 against 0.1.
   */
  warningBackgroundColor: string;
  dangerBackgroundColor: string;
  inputBackground: string;
  checkBoxBorderColor: string;
  background2: string;
}

/**
 * `colors` holds what the navigation container and the toasts take. Its green `primary` is not the blue token
 * `colorPrimary` that components use.
 */
export interface AppTheme {
  dark: boolean;
  colors: ThemeColors;
  qlThemes: ThemeTokens;
}

/**
 * `readonly` guards the two entries, not the colours within them. The presets are shared objects:
 * writing to one would change it for everybody who holds it, without drawing anything again.
 */
export const THEME_PRESET: { readonly dark: AppTheme; readonly light: AppTheme } = {
  dark: {
    dark: true,
    colors: {
      primary: '#42C59A',
      secondary: '#004BFF',
      background: '#161616',
      card: 'rgb(18, 18, 18)',
      text: 'rgb(229, 229, 231)',
      border: '#222222',
      notification: 'rgba(0, 0, 0, 0.8)',
      notification_success: 'rgba(66, 197, 154, 0.8)',
      notification_warning: 'rgba(240, 189, 24, 0.8)',
      notification_danger: '#F5000E',
      textColor: '#FFF',
      textColor2: '#999999',
      subTextColor: '#DDD',
      warningBackgroundColor: 'rgba(231, 185, 23, 0.2)',
      dangerBackgroundColor: 'rgba(175, 17, 17, 0.25)',
      inputBackground: '#262C4A',
      checkBoxBorderColor: '#2D365C',
      background2: '#222',
    },
    qlThemes: themeTokens,
  },
  light: {
    dark: false,
    colors: {
      primary: '#42C59A',
      secondary: '#004BFF',
      background: '#FFF',
      card: 'rgb(255, 255, 255)',
      text: 'rgb(28, 28, 30)',
      border: 'rgb(216, 216, 216)',
      notification: 'rgba(0, 0, 0, 0.8)',
      notification_success: 'rgba(66, 197, 154, 0.8)',
      notification_warning: 'rgba(240, 189, 24, 0.8)',
      notification_danger: '#F5000E',
      textColor: '#00072D',
      textColor2: '#888',
      subTextColor: '#454545',
      warningBackgroundColor: 'rgba(231, 185, 23, 0.1)',
      dangerBackgroundColor: 'rgba(175, 17, 17, 0.1)',
      inputBackground: '#F5F5F5',
      checkBoxBorderColor: '#DDD',
      background2: '#222',
    },
    qlThemes: themeTokens,
  },
};
