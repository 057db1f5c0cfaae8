import { StyleSheet } from 'react-native';
import { ColorMap } from '@/theme/colorMap';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { FontMedium, FontSemiBold, sharedStyles } from '@/theme/sharedStyles';

export const overlayColor = convertHexColorToRGBA(ColorMap.dark1, 0.7);
export const rectBorderColor = 'transparent';

/** The overlay of all scanners of the app. `useOverlay` gives its measures. */
export const ScannerStyles = StyleSheet.create({
  ContainerStyle: { margin: 0, padding: 0, backgroundColor: 'transparent' },
  SafeAreaStyle: { backgroundColor: 'transparent' },
  CameraStyle: { height: '100%' },
  RectangleContainerStyle: { ...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: overlayColor },
  TopOverlayStyle: { width: '100%', backgroundColor: overlayColor },
  CenterOverlayStyle: { flexDirection: 'row', width: '100%', backgroundColor: 'transparent' },
  LeftAndRightOverlayStyle: { flex: 1, backgroundColor: overlayColor },
  RectangleStyle: {
    borderColor: rectBorderColor,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  BottomOverlayStyle: {
    flex: 1,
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
