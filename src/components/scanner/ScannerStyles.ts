import { StyleSheet } from 'react-native';
import { deviceHeight, deviceWidth } from '@/core/device';
import { ColorMap } from '@/theme/colorMap';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { FontMedium, FontSemiBold, sharedStyles } from '@/theme/sharedStyles';
import { measureOverlay } from './measureOverlay';

export const overlayColor = convertHexColorToRGBA(ColorMap.dark1, 0.7);
export const rectBorderColor = 'transparent';
export const { rectDimensions, rectBorderWidth, topOverlayHeight, bottomOverlayHeight } = measureOverlay(
  deviceWidth,
  deviceHeight,
);

/** The overlay of all scanners of the app. */
export const ScannerStyles = StyleSheet.create({
  ContainerStyle: { margin: 0, padding: 0, backgroundColor: 'transparent' },
  SafeAreaStyle: { backgroundColor: 'transparent' },
  CameraStyle: { height: '100%' },
  RectangleContainerStyle: { ...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: overlayColor },
  TopOverlayStyle: { height: topOverlayHeight, width: '100%', backgroundColor: overlayColor },
  CenterOverlayStyle: { flexDirection: 'row', height: rectDimensions, backgroundColor: 'transparent' },
  LeftAndRightOverlayStyle: { height: rectDimensions, width: deviceWidth, backgroundColor: overlayColor },
  RectangleStyle: {
    height: rectDimensions,
    width: rectDimensions,
    borderWidth: rectBorderWidth,
    borderColor: rectBorderColor,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  BottomOverlayStyle: {
    flex: 1,
    height: bottomOverlayHeight,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: overlayColor,
  },
  HeaderStyle: { flexDirection: 'row', width: '100%', height: 56, alignItems: 'center', justifyContent: 'center' },
  HeaderTitleTextStyle: { ...sharedStyles.mediumText, ...FontSemiBold, color: ColorMap.light },
  HeaderSubTitleStyle: {
    flexDirection: 'row',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    position: 'absolute',
    bottom: 60,
  },
  HeaderSubTitleTextStyle: {
    ...sharedStyles.mainText,
    ...FontMedium,
    color: ColorMap.light,
    textAlign: 'center',
  },
});
