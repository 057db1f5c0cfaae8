import { StyleSheet } from 'react-native';

/** Fields side by side, of a third and two thirds, or of one half each. */
export const networkStyles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  wide: { flex: 2 },
  narrow: { flex: 1 },
});
