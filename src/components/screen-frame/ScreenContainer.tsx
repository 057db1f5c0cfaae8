/*
 * Draws a page over a 600 high band that is positioned absolutely, so the band takes no room and
 * lies beneath the head and the content that are rendered after it. The head only adds the space
 * that goes beyond the status bar, and the content fills the rest.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/platform-name';
import { setSystemBars } from '@/platform/system-bars';
import { ColorMap } from '@/theme/colorMap';
import { sharedStyles, STATUS_BAR_HEIGHT } from '@/theme/sharedStyles';
import { getTopSpace } from './getTopSpace';

export interface ScreenContainerProps {
  children?: ReactNode;
  /** Colours the band too. */
  backgroundColor?: string;
  /**
   * Ignored once `backgroundColor` is set.
   */
  gradientBackground?: [top: string, bottom: string];
  statusBarStyle?: StyleProp<ViewStyle>;
}

/**
 * Worked out once, when the module loads: 8 on Android, and on iOS 0 if the status bar is higher
 * than 20.
 */
const headSpace = getTopSpace(STATUS_BAR_HEIGHT, platformName === 'ios') - STATUS_BAR_HEIGHT;

/** The frame of a main screen: a band of colour runs from behind the status bar into the page. */
export function ScreenContainer({
  children,
  backgroundColor,
  gradientBackground = ['transparent', 'transparent'],
  statusBarStyle,
}: ScreenContainerProps) {
  // Runs on mount only. The arrow passes on what `setSystemBars` returns, and React would call a
  // function returned here as the cleanup.
  useEffect(() => setSystemBars({ style: 'light' }), []);
  // One colour given twice makes the band flat. A real gradient reaches its second colour at half
  // the height, 300 down.
  const bandColors = backgroundColor ? ([backgroundColor, backgroundColor] as const) : gradientBackground;
  return (
    <View style={[sharedStyles.container, styles.page, { backgroundColor: backgroundColor ?? ColorMap.dark1 }]}>
      <LinearGradient colors={bandColors} locations={[0, 0.5]} style={styles.band} />
      <View style={[styles.head, statusBarStyle]} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 600, marginTop: -STATUS_BAR_HEIGHT },
  head: { height: headSpace },
  content: { flex: 1, overflow: 'hidden' },
});
