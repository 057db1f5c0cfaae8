import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchGuard } from './touchGuard';

/** Comes last in the window, and swallows all touches while the guard is on. */
export function TouchShield() {
  const isOn = useSyncExternalStore(touchGuard.subscribe, touchGuard.isOn);
  // Phones leave out a view that has a position and nothing else: the handler keeps it.
  return isOn && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />;
}
