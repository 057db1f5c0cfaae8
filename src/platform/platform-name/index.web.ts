import type { PlatformName } from './types';

// Where Android and iOS behave differently, the browser follows Android.
export const platformName: PlatformName = 'android';
export const isBrowserBuild: boolean = true;
