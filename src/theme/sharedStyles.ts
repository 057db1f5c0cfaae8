/*
 * Holds the fonts, sizes and styles that screens share. The values are computed once, when the
 * module loads, so a constant must stand above the styles that spread or read it. The status bar's
 * height feeds both the strip that lies behind the bar and the padding of `container`, which keeps
 * content out from under it.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isBrowserBuild, platformName } from '@/platform/platform-name';
import { ColorMap } from './colorMap';

/** The font lacks some alphabets, Cyrillic for one. Phones draw those in their own sans-serif font, browsers don't. */
const createFont = (name: string) => ({ fontFamily: isBrowserBuild ? `${name}, sans-serif` : name });

/**
 * Each weight is a font family of its own, so a style picks its weight by spreading one of these
 * and not through `fontWeight`. The names must match the keys of `appFonts`, under which the files
 * are loaded.
 */
export const FontLight = createFont('PlusJakartaSans-Light');
export const FontRegular = createFont('PlusJakartaSans-Regular');
export const FontMedium = createFont('PlusJakartaSans-Medium');
export const FontSemiBold = createFont('PlusJakartaSans-SemiBold');
export const FontBold = createFont('PlusJakartaSans-Bold');
/**
 * `monospace` is a generic name that Android and browsers know; iOS needs the name of a real font.
 */
export const FontMonoRegular = { fontFamily: platformName === 'ios' ? 'Courier' : 'monospace' };

export const FontSize0 = 12;
export const FontSize1 = 14;
export const FontSize2 = 15;
export const FontSize3 = 18;
export const FontSize4 = 20;
export const FontSize5 = 40;

/** Measured once at start; the browser build has no status bar. */
export const STATUS_BAR_HEIGHT = initialWindowMetrics?.insets.top ?? 0;
export const STATUS_BAR_LIGHT_CONTENT = 'light-content';
export const STATUS_BAR_DARK_CONTENT = 'dark-content';

/**
 * Being absolute, the strip takes no room in the layout: the content below has to leave the same
 * height free, as `container` does. With a top inset of 47 both are 47 high, and without one the
 * strip has no height.
 */
export function getStatusBarPlaceholderStyle(backgroundColor: string = ColorMap.dark1): ViewStyle {
  return { position: 'absolute', top: 0, left: 0, right: 0, height: STATUS_BAR_HEIGHT, zIndex: 10, backgroundColor };
}

export const DisabledStyle: ViewStyle = { opacity: 0.4 };
/**
 * The margins of -16 in `ScrollViewStyle` cancel exactly this padding, so the two must change
 * together.
 */
export const ContainerHorizontalPadding: ViewStyle = { paddingLeft: 16, paddingRight: 16 };
export const MarginBottomForSubmitButton: ViewStyle = { marginBottom: 16 };
/** Widens a scroll view inside a padded container to the screen's edges, while its content keeps the padding. */
export const ScrollViewStyle: ViewStyle = { marginLeft: -16, marginRight: -16, paddingLeft: 16, paddingRight: 16 };
export const centerStyle: ViewStyle = { flex: 1, justifyContent: 'center', alignItems: 'center' };
export const FlatListScreenPaddingTop: ViewStyle = {};

export const emptyListTextStyle: TextStyle = {
  ...FontMedium,
  fontSize: 15,
  lineHeight: 24,
  color: ColorMap.disabled,
  paddingTop: 8,
  textAlign: 'center',
};

export const ButtonStyle: ViewStyle = {
  height: 52,
  borderRadius: 5,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  paddingLeft: 32,
  paddingRight: 32,
};
export const TextButtonStyle: TextStyle = { ...FontBold, fontSize: 18, lineHeight: 24 };

/**
 * Stands apart from the style sheet because `inputAreaStyle` builds on it. There `height: 192`
 * comes after the spread and so replaces the 48; put before it, the area would be as low as a
 * single line.
 */
const textInput: TextStyle = {
  ...FontRegular,
  height: 48,
  borderRadius: 5,
  fontSize: 14,
  paddingLeft: 16,
  paddingRight: 16,
  paddingTop: 8,
  paddingBottom: 8,
};

export const sharedStyles = StyleSheet.create({
  smallText: { ...FontRegular, fontSize: 14, lineHeight: 24 },
  mainText: { ...FontRegular, fontSize: 15, lineHeight: 24 },
  mediumText: { ...FontRegular, fontSize: 18, lineHeight: 24 },
  largeText: { ...FontRegular, fontSize: 40, lineHeight: 52 },
  textInput,
  inputAreaStyle: { ...textInput, textAlignVertical: 'top', height: 192 },
  blockContent: { paddingLeft: 16, paddingRight: 16, paddingTop: 20, paddingBottom: 20, borderRadius: 5 },
  layoutContainer: { paddingLeft: 16, paddingRight: 16, paddingTop: 8, flex: 1 },
  container: { flex: 1, paddingTop: STATUS_BAR_HEIGHT },
  mb8: { marginBottom: 8 },
});
