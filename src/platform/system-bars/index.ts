import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import type { SystemBars } from './types';

export function setSystemBars({ style }: SystemBars): void {
  StatusBar.setBarStyle(style === 'light' ? 'light-content' : 'dark-content', true);
  NavigationBar.setStyle(style);
}
