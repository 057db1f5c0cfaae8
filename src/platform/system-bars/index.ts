import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import type { SystemBars } from './types';

export function setSystemBars({ style }: SystemBars): void {
  const isLight = style === 'light';
  StatusBar.setBarStyle(isLight ? 'light-content' : 'dark-content', true);
  // Named after the bar, not after what is drawn on it.
  NavigationBar.setStyle(isLight ? 'dark' : 'light');
}
