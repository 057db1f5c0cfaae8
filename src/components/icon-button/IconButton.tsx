import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, type StyleProp, type TouchableOpacityProps, type ViewStyle } from 'react-native';
import { ColorMap } from '@/theme/colorMap';

export interface IconButtonProps extends Omit<TouchableOpacityProps, 'children' | 'style'> {
  icon: PhosphorIcon;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function IconButton({
  icon: Icon,
  size = 20,
  color = ColorMap.light,
  style,
  ...touchableProps
}: IconButtonProps) {
  return (
    <TouchableOpacity accessibilityRole="button" {...touchableProps} style={[styles.button, style]}>
      <Icon size={size} color={color} weight="bold" />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { width: 40, height: 40, justifyContent: 'center', alignItems: 'center' },
});
