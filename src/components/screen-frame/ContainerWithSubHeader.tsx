/*
 * Lays out a screen as one column that gives way to the keyboard: space for the status bar, an
 * optional main header, the sub header, the children, and a spacer as high as the bottom inset.
 * Props that aren't taken out by name go on to `SubHeader`, so a new prop of the frame itself has
 * to be destructured or it ends up there.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SubHeader, type SubHeaderProps } from '@/components/design-system-ui/header/SubHeader';
import { Header } from '@/components/header/Header';
import { platformName } from '@/platform/platform-name';
import { ColorMap } from '@/theme/colorMap';
import { getTopSpace } from './getTopSpace';

export interface ContainerWithSubHeaderProps extends SubHeaderProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  isShowMainHeader?: boolean;
  disabledMainHeader?: boolean;
  /**
   * Read on Android alone; on iOS the offset is fixed at 0.
   */
  androidKeyboardVerticalOffset?: number;
}

const isIos = platformName === 'ios';

/** The standard frame of a screen. */
export function ContainerWithSubHeader({
  children,
  style,
  isShowMainHeader = false,
  disabledMainHeader,
  androidKeyboardVerticalOffset,
  backgroundColor = ColorMap.backgroundDefault,
  ...subHeaderProps
}: ContainerWithSubHeaderProps) {
  // `top` passes through `getTopSpace`: an inset of 24 on Android gives 32 of padding, and 47 on
  // iOS stays 47. A padding in the caller's `style` wins, as it comes later in the list.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior={isIos ? 'padding' : 'height'}
      keyboardVerticalOffset={isIos ? 0 : androidKeyboardVerticalOffset}
      style={[styles.frame, { backgroundColor, paddingTop: getTopSpace(top, isIos) }, style]}
    >
      {isShowMainHeader && (
        <View style={styles.mainHeader}>
          <Header disabled={disabledMainHeader} />
        </View>
      )}
      <SubHeader {...subHeaderProps} backgroundColor={backgroundColor} />
      {children}
      <View style={{ height: bottom }} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  mainHeader: { marginBottom: 16 },
});
