import { useEffect, useEffectEvent, useImperativeHandle, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { i18n } from '@/i18n/i18n';
import { onLink } from '@/platform/links';
import { useSlide } from '@/platform/sliding';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Portal } from '../portal/Portal';
import { useTouchGuard } from '../touch-shield/useTouchGuard';
import { Sheet } from './Sheet';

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
  onChangeModalVisible?: () => void;
  isAllowSwipeDown?: boolean;
  disabledOnPressBackDrop?: boolean;
  onBackButtonPress?: () => void;
}

/** The app's own sheet: drawn above the layer that contains it, moved and dragged without the script thread. */
export function ModalBaseV2({
  ref,
  isVisible,
  setVisible,
  height,
  children,
  wrapperStyle,
  isFullHeight = false,
  onChangeModalVisible,
  isAllowSwipeDown = true,
  disabledOnPressBackDrop = false,
  onBackButtonPress,
}: ModalBaseV2Props) {
  const { qlThemes } = useQuilletTheme();
  useTouchGuard(isVisible);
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
  useImperativeHandle(ref, () => ({ scrollTo, isActive: () => isVisible && isActive.get(), close }));

  const onIncomingLink = useEffectEvent(close);
  useEffect(() => onLink(() => onIncomingLink()), []);

  if (!isVisible) return null;
  return (
    <Portal onBack={onBackButtonPress ?? close}>
      <View style={styles.window}>
        <Pressable
          // Never off: browsers would let a press through to what lies beneath.
          {...(disabledOnPressBackDrop ? mute : { onPress: close, role: 'button', 'aria-label': i18n.common.close })}
          style={[styles.backdrop, { backgroundColor: qlThemes.colorBgSecondary }]}
        />
        <Sheet
          slide={slide}
          scrollTo={scrollTo}
          close={close}
          height={height}
          isDraggable={!isFullHeight && isAllowSwipeDown}
          style={wrapperStyle}
        >
          {!isFullHeight && <View style={[styles.dragHandle, { marginTop: qlThemes.marginXS }]} />}
          {children}
        </Sheet>
      </View>
    </Portal>
  );
}

/** Keyboards and screen readers skip it. */
const mute = { accessible: false, tabIndex: -1 } as const;

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.8 },
  dragHandle: {
    width: 70,
    height: 5,
    borderRadius: 2,
    alignSelf: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
