import { useEffect, useEffectEvent, useImperativeHandle, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { onLink } from '@/platform/links';
import { useSlide } from '@/platform/sliding';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Portal } from '../portal/Portal';
import { useTouchGuard } from '../touch-shield/useTouchGuard';
import { SIMPLE_MODAL_HOST } from './modalEvents';
import { Sheet } from './Sheet';
import { SheetShownContext } from './SheetShownContext';
import { useSheetHidden } from './useSheetHidden';

export interface SheetHandle {
  /** Slides the sheet to an offset: 0 is below the window, minus its height is open. Also a worklet. */
  scrollTo: (destination: number) => void;
  isActive: () => boolean;
  /** The way for callers to close the sheet. */
  close: () => void;
}

export interface ModalBaseV2Props {
  ref?: Ref<SheetHandle>;
  isVisible: boolean;
  /**
   * Called with false on every close, also for a sheet that is not shown: never toggle in it. An owner may keep the
   * sheet, which then slides back.
   */
  setVisible: (isVisible: boolean) => void;
  height: number;
  children?: ReactNode;
  wrapperStyle?: StyleProp<ViewStyle>;
  isFullHeight?: boolean;
  /** A sheet of a higher level covers those of lower ones. */
  level?: number;
  onChangeModalVisible?: () => void;
  /** Out of sight while a request waits for the user. False for the sheets of the request itself. */
  isUseForceHidden?: boolean;
  isAllowSwipeDown?: boolean;
  disabledOnPressBackDrop?: boolean;
  onBackButtonPress?: () => void;
}

/** The app's own sheet: drawn above all screens, moved and dragged without the script thread. */
export function ModalBaseV2({
  ref,
  isVisible,
  setVisible,
  height,
  children,
  wrapperStyle,
  isFullHeight = false,
  level = 1,
  onChangeModalVisible,
  isUseForceHidden = true,
  isAllowSwipeDown = true,
  disabledOnPressBackDrop = false,
  onBackButtonPress,
}: ModalBaseV2Props) {
  const { qlThemes } = useQuilletTheme();
  const isHidden = useSheetHidden(isUseForceHidden);
  const isShown = isVisible && !isHidden;
  useTouchGuard(isShown);
  const slide = useSlide();
  const isActive = useSharedValue(false);

  const scrollTo = (destination: number) => {
    'worklet';
    isActive.set(destination !== 0);
    slide.slideTo(destination);
  };
  const close = () => {
    onChangeModalVisible?.();
    setVisible(false);
  };
  useImperativeHandle(ref, () => ({ scrollTo, isActive: () => isShown && isActive.get(), close }));

  // It listens while it is out of sight, too: thus the sheets keep the order in which they lie above each other.
  useBackButton(isVisible, () => {
    if (isShown) (onBackButtonPress ?? close)();
    return isShown;
  });
  const onIncomingLink = useEffectEvent(close);
  useEffect(() => onLink(() => onIncomingLink()), []);

  if (!isVisible) return null;
  return (
    <Portal hostName={SIMPLE_MODAL_HOST}>
      <View accessibilityViewIsModal style={[styles.window, { zIndex: level }, !isShown && styles.hidden]}>
        <Pressable
          disabled={disabledOnPressBackDrop}
          onPress={close}
          accessibilityRole="button"
          accessibilityLabel={i18n.common.close}
          style={[styles.backdrop, { backgroundColor: qlThemes.colorBgSecondary }]}
        />
        <Sheet
          slide={slide}
          scrollTo={scrollTo}
          close={close}
          isShown={isShown}
          height={height}
          isDraggable={!isFullHeight && isAllowSwipeDown}
          style={wrapperStyle}
        >
          {!isFullHeight && <View style={[styles.dragHandle, { marginTop: qlThemes.marginXS }]} />}
          <SheetShownContext value={isShown}>{children}</SheetShownContext>
        </Sheet>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // What the user typed is still there when the sheet comes back.
  hidden: { display: 'none' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.8 },
  dragHandle: {
    width: 70,
    height: 5,
    borderRadius: 2,
    alignSelf: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
