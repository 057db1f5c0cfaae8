import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface DividerProps {
  color?: string;
  /** Of the box around the line, for insets. */
  style?: StyleProp<ViewStyle>;
}

/** A thin line between the rows of a list. */
export const Divider = ({ color = '#999', style }: DividerProps) => (
  <View style={[{ width: '100%' }, style]}>
    <View style={{ height: 1, backgroundColor: color }} />
  </View>
);
