import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColorMap } from '@/theme/colorMap';

/** At the bottom of the screen, as high as its content; or the whole screen. */
export function PopupFrame({ isFullHeight, children }: { isFullHeight: boolean; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.layer}>
      <View
        style={[
          styles.popup,
          { paddingBottom: bottom },
          isFullHeight ? [styles.full, { paddingTop: top + 8 }] : styles.sheet,
        ]}
      >
        {!isFullHeight && <View style={styles.dragHandle} />}
        {children}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  popup: {
    width: '100%',
    alignItems: 'center',
    paddingTop: 8,
    overflow: 'hidden',
    backgroundColor: ColorMap.dark1,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
  },
  sheet: { maxHeight: '80%' },
  full: { height: '100%' },
  dragHandle: {
    width: 70,
    height: 5,
    borderRadius: 100,
    marginBottom: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
