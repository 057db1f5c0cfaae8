import { CheckCircleIcon, type Icon as PhosphorIcon, type IconWeight } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BackgroundIcon } from '../icon/BackgroundIcon';
import { Icon } from '../icon/Icon';
import { TextComponent } from '../typography/TextComponent';

export interface SelectItemProps {
  label: string;
  /** How many lines a long label may take. */
  labelLines?: number;
  icon?: PhosphorIcon;
  /** Drawn in place of the round `icon`. */
  leftItemIcon?: ReactNode;
  backgroundColor?: string;
  iconColor?: string;
  iconWeight?: IconWeight;
  isSelected?: boolean;
  /** Shows a grey check mark while the row is not selected. */
  showUnselect?: boolean;
  rightItem?: ReactNode;
  rightIcon?: ReactNode;
  disabled?: boolean;
  textColor?: string;
  onPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  wrapperDisableStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A row to press: an icon, a label and a mark for the selected one. */
export function SelectItem({
  label,
  labelLines = 1,
  icon,
  leftItemIcon,
  backgroundColor,
  iconColor = '#fff',
  iconWeight = 'fill',
  isSelected = false,
  showUnselect = false,
  rightItem,
  rightIcon,
  disabled = false,
  textColor = '#FFF',
  onPress,
  wrapperStyle,
  wrapperDisableStyle,
  textStyle,
}: SelectItemProps) {
  const theme = useQuilletTheme().qlThemes;
  const row: ViewStyle = {
    borderRadius: theme.borderRadiusLG,
    backgroundColor: theme.colorBgSecondary,
    paddingHorizontal: theme.paddingSM,
    paddingVertical: theme.paddingSM + 2,
  };
  const text: TextStyle = {
    fontSize: theme.fontSizeLG,
    lineHeight: theme.fontSizeLG * theme.lineHeightLG,
    color: disabled && !wrapperDisableStyle ? 'rgba(255, 255, 255, 0.3)' : textColor,
  };
  const hasMark = showUnselect || isSelected;

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled, selected: isSelected }}
      activeOpacity={disabled ? theme.opacityDisable : theme.opacityPress}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, row, wrapperStyle, disabled && (wrapperDisableStyle ?? { opacity: theme.opacityDisable })]}
    >
      {(leftItemIcon || icon) && (
        <View style={styles.left}>
          {leftItemIcon ?? (
            <BackgroundIcon
              shape="circle"
              phosphorIcon={icon}
              backgroundColor={backgroundColor}
              iconColor={iconColor}
              weight={iconWeight}
            />
          )}
        </View>
      )}
      <TextComponent numberOfLines={labelLines} style={[FontSemiBold, styles.label, text, textStyle]}>
        {label}
      </TextComponent>
      {(hasMark || rightItem || rightIcon) && (
        <View style={styles.right}>
          {hasMark && (
            <Icon
              phosphorIcon={CheckCircleIcon}
              size="sm"
              weight={iconWeight}
              iconColor={isSelected ? theme.colorSuccess : theme['gray-5']}
            />
          )}
          {rightItem}
          {rightIcon && <View style={styles.rightIcon}>{rightIcon}</View>}
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { marginRight: 12 },
  label: { flex: 1 },
  right: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 16 },
  rightIcon: { marginLeft: 10 },
});
