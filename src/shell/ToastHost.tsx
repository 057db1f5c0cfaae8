import { useEffect, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomToast } from '@/components/toast/CustomToast';
import { TOAST_DURATION } from '@/core/device';
import { type Toast, toast, toastList } from '@/core/toast/toast';

function TimedToast({ id, message, type, duration = TOAST_DURATION }: Toast) {
  useEffect(() => {
    const timer = setTimeout(() => toast.hide(id), duration);
    return () => clearTimeout(timer);
  }, [id, duration]);

  return (
    <Animated.View entering={FadeInUp} exiting={FadeOutUp}>
      <Pressable onPress={() => toast.hide(id)}>
        <CustomToast toast={{ message, type }} />
      </Pressable>
    </Animated.View>
  );
}

/** Draws the app's toasts above everything else. */
export function ToastHost() {
  const { top } = useSafeAreaInsets();
  const toasts = useSyncExternalStore(toastList.subscribe, toastList.get);
  return (
    <View style={[styles.host, { top: top + 40 }]}>
      {toasts.map((item) => (
        <TimedToast key={item.id} {...item} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
});
