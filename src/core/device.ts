import { Dimensions } from 'react-native';
import { deviceBrand } from '@/platform/device-info';
import { platformName } from '@/platform/platform-name';
import { STATUS_BAR_HEIGHT } from '@/theme/sharedStyles';

/** What the app knows of the device at its start; a window that changes later is not followed. */

export const { width: deviceWidth, height: deviceHeight } = Dimensions.get('window');

export const DEVICE = {
  isIos: platformName === 'ios',
  isAndroid: platformName === 'android',
  width: deviceWidth,
  height: deviceHeight,
} as const;

export const statusBarHeight = STATUS_BAR_HEIGHT;

/** How long a toast stays, in ms. */
export const TOAST_DURATION = deviceBrand.toLowerCase() === 'xiaomi' ? 5000 : 4000;
