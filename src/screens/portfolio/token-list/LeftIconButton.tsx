/*
 * Draws a full touchable row with an icon in a fixed column at the left and a title after it.
 * Other touchable props, such as the press handler, are passed straight through.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium, sharedStyles } from '@/theme/sharedStyles';

/**
 * Children and style are taken out because the button sets its own content and merges the style
 * itself.
 */
export interface LeftIconButtonProps extends Omit<TouchableOpacityProps, 'children' | 'style'> {
  icon: PhosphorIcon;
  title: string;
  color?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A wide button with its icon at the left edge. */
export function LeftIconButton({
  icon: Icon,
  title,
  color = ColorMap.light,
  backgroundColor = 'transparent',
  style,
  ...touchableProps
}: LeftIconButtonProps) {
  // Callers can override the role and the opacity, which stand before the spread. The style stands
  // after it and puts the caller's part last, so that part wins even over the dimming of a
  // disabled button.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={BUTTON_ACTIVE_OPACITY}
      {...touchableProps}
      style={[styles.button, { backgroundColor }, touchableProps.disabled && styles.disabled, style]}
    >
      <View style={styles.icon}>
        <Icon size={20} color={color} weight="bold" />
      </View>
      <TextComponent style={[sharedStyles.mainText, FontMedium, { color }]}>{title}</TextComponent>
    </TouchableOpacity>
  );
}

/**
 * The icon column is as wide as the button is high, which leaves the icon of 20 a margin of 10 on
 * each side.
 */
const styles = StyleSheet.create({
  button: { height: 40, flexDirection: 'row', alignItems: 'center', borderRadius: 5 },
  icon: { width: 40, alignItems: 'center' },
  disabled: { opacity: 0.5 },
});
