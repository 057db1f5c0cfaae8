/*
 * Draws a tinted box with a centred message and, if there is one, a bold title above it.
 * `isDanger` switches text colour and background together, so the two stay a pair. The caller's
 * `style` comes last on the box and may override that background.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorMap } from '@/theme/colorMap';
import { FontBold, sharedStyles } from '@/theme/sharedStyles';
import { TextComponent } from '../typography/TextComponent';

export interface WarningProps {
  message: string;
  /**
   * An empty title counts as none: `!!` makes it false, so no bare string ends up directly inside
   * a View.
   */
  title?: string;
  isDanger?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Warning({ message, title, isDanger, style }: WarningProps) {
  const color = isDanger ? ColorMap.danger : ColorMap.warning;
  const backgroundColor = isDanger ? ColorMap.dangerOverlay : ColorMap.warningOverlay;
  return (
    <View style={[styles.box, { backgroundColor }, style]}>
      <View style={styles.column}>
        {!!title && <TextComponent style={[styles.text, styles.title, { color }]}>{title}</TextComponent>}
        <TextComponent style={[styles.text, { color }]}>{message}</TextComponent>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    borderRadius: 8,
    paddingLeft: 16,
    paddingRight: 16,
    paddingTop: 17,
    paddingBottom: 14,
  },
  column: { flex: 1, alignItems: 'center' },
  text: { ...sharedStyles.mainText, textAlign: 'center', paddingLeft: 10 },
  title: { ...FontBold, paddingBottom: 8 },
});
