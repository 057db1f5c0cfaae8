/*
 * Reads the nearest provider's theme; its callers render again when that value changes.
 */
import { useContext } from 'react';
import { ThemeContext } from './ThemeContext';
import type { AppTheme } from './themePreset';

export function useQuilletTheme(): AppTheme {
  return useContext(ThemeContext);
}
