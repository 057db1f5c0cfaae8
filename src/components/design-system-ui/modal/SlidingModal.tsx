import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Portal } from '../portal/Portal';
import { useTouchGuard } from '../touch-shield/useTouchGuard';

const SLIDE = { duration: 300 };
const SWIPE_DISTANCE = 100;

export interface SlidingModalProps {
  isVisible: boolean;
  children?: ReactNode;
  /** The box around the content: at the bottom, and as high as the content. */
  style?: StyleProp<ViewStyle>;
  animationIn?: 'slideInUp' | 'fadeIn';
  animationOut?: 'slideOutDown' | 'fadeOut';
  backdropColor?: string;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
  /** Lets the content be swiped down, and runs when it was. */
  onSwipeComplete?: () => void;
  /** After the modal has slid out. */
  onModalHide?: () => void;
  avoidKeyboard?: boolean;
}

/** Covers the layer that contains it: its content slides or fades in above a tinted backdrop. */
export function SlidingModal({
  isVisible,
  children,
  style,
  animationIn = 'slideInUp',
  animationOut = 'slideOutDown',
  backdropColor = '#000',
  backdropOpacity = 0.7,
  onBackdropPress,
  onBackButtonPress,
  onSwipeComplete,
  onModalHide,
  avoidKeyboard = false,
}: SlidingModalProps) {
  const { height: windowHeight } = useSafeAreaFrame();
  const presence = useSharedValue(0);
  const dragged = useSharedValue(0);

  useTouchGuard(isVisible);
  // It stays until the content has slid out.
  const [isOpen, setIsOpen] = useState(isVisible);
  if (isVisible && !isOpen) setIsOpen(true);
  const onGone = useEffectEvent(() => {
    setIsOpen(false);
    onModalHide?.();
  });
  useEffect(() => {
    if (!isOpen) return;
    const close = () => onGone();
    if (isVisible) dragged.set(0);
    presence.set(
      withTiming(isVisible ? 1 : 0, SLIDE, (isFinished) => {
        if (isFinished && !isVisible) scheduleOnRN(close);
      }),
    );
  }, [isVisible, isOpen, dragged, presence]);

  const swipe = usePanGesture({
    enabled: !!onSwipeComplete,
    activeOffsetY: 10,
    onUpdate: ({ translationY }) => dragged.set(Math.max(0, translationY)),
    onDeactivate: () => {
      if (dragged.get() > SWIPE_DISTANCE && onSwipeComplete) {
        scheduleOnRN(onSwipeComplete);
      } else {
        dragged.set(withTiming(0, SLIDE));
      }
    },
  });
  const slides = isVisible ? animationIn === 'slideInUp' : animationOut === 'slideOutDown';
  const backdropStyle = useAnimatedStyle(() => ({ opacity: presence.get() * backdropOpacity }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: slides ? 1 : presence.get(),
    transform: [{ translateY: dragged.get() + (slides ? (1 - presence.get()) * windowHeight : 0) }],
  }));

  if (!isOpen) return null;
  return (
    <Portal onBack={() => isVisible && onBackButtonPress?.()}>
      <View role="dialog" style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }, backdropStyle]}>
          <Pressable style={styles.backdrop} onPress={onBackdropPress} />
        </Animated.View>
        <KeyboardAvoidingView behavior="padding" enabled={avoidKeyboard} style={styles.content}>
          <GestureDetector gesture={swipe}>
            <Animated.View style={[style, contentStyle]}>{children}</Animated.View>
          </GestureDetector>
        </KeyboardAvoidingView>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1 },
  // Presses above the content reach the backdrop.
  content: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
