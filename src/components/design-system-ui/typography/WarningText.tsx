/*
 * Draws a centred message in the warning colour, or in the danger colour when `isDanger` is set;
 * `style` goes to the box around the text and can't change the text itself.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorMap } from '@/theme/colorMap';
import { TextComponent } from './TextComponent';

export interface WarningTextProps {
  message: string;
  isDanger?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function WarningText({ message, isDanger, style }: WarningTextProps) {
  return (
    <View style={[styles.container, style]}>
      <TextComponent style={[styles.text, { color: isDanger ? ColorMap.danger : ColorMap.warning }]}>
        {message}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center' },
  text: { fontSize: 12, lineHeight: 20, textAlign: 'center', paddingLeft: 10 },
});
