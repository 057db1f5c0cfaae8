import { useWindowDimensions } from 'react-native';
import { measureOverlay } from './measureOverlay';

/** Follows the window: phones unfold, and apps share the screen. */
export const useOverlay = () => measureOverlay(useWindowDimensions());
