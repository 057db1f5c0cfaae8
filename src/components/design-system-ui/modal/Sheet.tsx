import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { SlidingView } from '@/platform/sliding';
import type { Slide } from '@/platform/sliding/types';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getSheetRelease } from './sheetRelease';

interface SheetProps {
  slide: Slide;
  scrollTo: (destination: number) => void;
  close: () => void;
  height: number;
  isDraggable: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The part of a sheet that comes in from below the window and follows the finger. It exists while its owner wants it. */
export function Sheet({ slide, scrollTo, close, height, isDraggable, style, children }: SheetProps) {
  const { colorBgDefault } = useQuilletTheme().qlThemes;
  const { height: windowHeight } = useSafeAreaFrame();
  const openOffset = -Math.min(height, windowHeight);
  const { offset } = slide;
  const dragStart = useSharedValue(0);

  const open = useEffectEvent(scrollTo);
  useEffect(() => open(openOffset), [openOffset]);
  // The next time it comes in from the bottom again.
  useEffect(() => () => offset.set(0), [offset]);

  // The picture of the last move comes first: it would wait while the sheet is taken away.
  const closeNext = () =>
    setTimeout(() => {
      close();
      // Seen only if the owner keeps the sheet.
      scrollTo(openOffset);
    });
  const drag = usePanGesture({
    enabled: isDraggable,
    onActivate: () => dragStart.set(offset.get()),
    onUpdate: ({ translationY }) => offset.set(Math.max(dragStart.get() + translationY, -windowHeight)),
    onDeactivate: () => {
      const release = getSheetRelease(offset.get(), dragStart.get(), openOffset);
      if (release === 'close') {
        scheduleOnRN(closeNext);
      } else if (release === 'open') {
        scrollTo(openOffset);
      }
    },
  });

  return (
    <SlidingView slide={slide} drag={drag} style={[styles.sheet, { backgroundColor: colorBgDefault }, style]}>
      {children}
    </SlidingView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: '100%',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
  },
});
