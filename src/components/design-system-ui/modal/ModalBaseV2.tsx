import { useEffect, useEffectEvent, useImperativeHandle, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { onLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Portal } from '../portal/Portal';
import { CLOSE_MODAL_EVENT, SIMPLE_MODAL_HOST } from './modalEvents';
import { getSheetRelease } from './sheetRelease';
import { useSheetHidden } from './useSheetHidden';

function slide(translateY: SharedValue<number>, isActive: SharedValue<boolean>, destination: number): void {
  'worklet';
  isActive.set(destination !== 0);
  translateY.set(withTiming(destination, { duration: 250 }));
}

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
  /** Called with false on every close, also for a sheet that is not shown: never toggle in it. */
  setVisible: (isVisible: boolean) => void;
  height: number;
  children?: ReactNode;
  wrapperStyle?: StyleProp<ViewStyle>;
  isFullHeight?: boolean;
  /** A sheet of a higher level covers those of lower ones. */
  level?: number;
  onChangeModalVisible?: () => void;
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
  isUseForceHidden = false,
  isAllowSwipeDown = true,
  disabledOnPressBackDrop = false,
  onBackButtonPress,
}: ModalBaseV2Props) {
  const { qlThemes } = useQuilletTheme();
  const { height: windowHeight } = useSafeAreaFrame();
  const openOffset = -Math.min(height, windowHeight);
  const isHidden = useSheetHidden(isUseForceHidden);
  const isShown = isVisible && !isHidden;
  const translateY = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const isActive = useSharedValue(false);

  const scrollTo = (destination: number) => {
    'worklet';
    slide(translateY, isActive, destination);
  };
  const close = () => {
    onChangeModalVisible?.();
    setVisible(false);
    scrollTo(0);
  };
  useImperativeHandle(ref, () => ({ scrollTo, isActive: () => isActive.get(), close }));

  useEffect(() => {
    if (isShown) {
      slide(translateY, isActive, openOffset);
    } else if (!isVisible) {
      // Also a sheet that its caller took away comes in from the bottom the next time.
      isActive.set(false);
      translateY.set(0);
    }
  }, [isShown, isVisible, openOffset, translateY, isActive]);

  const onBack = useEffectEvent(() => {
    if (isVisible) (onBackButtonPress ?? close)();
  });
  const onIncomingLink = useEffectEvent(close);
  useEffect(() => {
    const stopListening = [deviceEvents.on(CLOSE_MODAL_EVENT, () => onBack()), onLink(() => onIncomingLink())];
    return () => stopListening.forEach((stop) => stop());
  }, []);

  const drag = usePanGesture({
    enabled: !isFullHeight && isAllowSwipeDown,
    onActivate: () => dragStart.set(translateY.get()),
    onUpdate: ({ translationY }) => translateY.set(Math.max(dragStart.get() + translationY, -windowHeight)),
    onDeactivate: () => {
      const release = getSheetRelease(translateY.get(), dragStart.get(), openOffset);
      if (release === 'close') {
        scheduleOnRN(close);
      } else if (release === 'open') {
        scrollTo(openOffset);
      }
    },
  });
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));

  if (!isShown) return null;
  return (
    <Portal hostName={SIMPLE_MODAL_HOST}>
      <View accessibilityViewIsModal style={[styles.window, { zIndex: level }]}>
        <Pressable
          disabled={disabledOnPressBackDrop}
          onPress={close}
          accessibilityRole="button"
          accessibilityLabel={i18n.common.close}
          style={[styles.backdrop, { backgroundColor: qlThemes.colorBgSecondary }]}
        />
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.sheet, { backgroundColor: qlThemes.colorBgDefault }, wrapperStyle, slideStyle]}>
            {!isFullHeight && <View style={[styles.dragHandle, { marginTop: qlThemes.marginXS }]} />}
            {children}
          </Animated.View>
        </GestureDetector>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.8 },
  sheet: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: '100%',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
  },
  dragHandle: {
    width: 70,
    height: 5,
    borderRadius: 2,
    alignSelf: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
