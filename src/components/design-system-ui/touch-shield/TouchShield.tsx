import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchGuard } from './touchGuard';

/** Stands last in the window, and swallows the touches there while the guard is on. */
export function TouchShield() {
  const isOn = useSyncExternalStore(touchGuard.subscribe, touchGuard.isOn);
  // A view that only has a place would not exist on phones.
  return isOn && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />;
}
