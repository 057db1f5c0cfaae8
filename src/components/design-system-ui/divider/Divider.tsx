import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export interface DividerProps {
  color?: string;
  dashed?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Divider({ color = '#212121', dashed, style }: DividerProps) {
  return (
    <View style={[styles.container, style]}>
      <View style={[styles.line, { borderColor: color, borderStyle: dashed ? 'dashed' : 'solid' }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
  // An empty box: its upper and lower border make a line of 2 points. Android dashes only borders that run all around.
  line: { width: '100%', borderWidth: 1 },
});
