/*
 * Carries the theme down the tree; without a provider it is the dark preset.
 */
import { createContext } from 'react';
import { THEME_PRESET, type AppTheme } from './themePreset';

export const ThemeContext = createContext<AppTheme>(THEME_PRESET.dark);
