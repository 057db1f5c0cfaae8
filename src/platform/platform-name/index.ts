/*
 * Tells the native platforms apart; whatever is not iOS counts as Android.
 */
import { Platform } from 'react-native';
import type { PlatformName } from './types';

export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';
export const isBrowserBuild: boolean = false;
