/*
 * Draws a checkbox with an optional label, both inside one touch area. It holds no state: the
 * owner passes checked, hears of a press through onPress and must pass the new value back for the
 * picture to change.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { FontMedium } from '@/theme/sharedStyles';

const { CheckBoxFilledIcon, CheckBoxIcon, CheckBoxWithBorderIcon } = SVGImages;

export interface InputCheckBoxProps {
  checked: boolean;
  /**
   * Gets no new value, so the owner has to flip its own; not called while disable is true.
   */
  onPress?: () => void;
  disable?: boolean;
  label?: ReactNode;
  /** Draws attention to the empty box, where it must be ticked before going on. */
  needFocusCheckBox?: boolean;
  /**
   * Width and height of the icon alone; the label keeps its size.
   */
  checkBoxSize?: number;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Styles the row of box and label, while style goes to the view around that row.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

export function InputCheckBox({
  checked,
  onPress,
  disable = false,
  label,
  needFocusCheckBox = false,
  checkBoxSize = 20,
  labelStyle,
  wrapperStyle,
  style,
}: InputCheckBoxProps) {
  const EmptyBox = needFocusCheckBox ? CheckBoxWithBorderIcon : CheckBoxIcon;
  // checked wins over needFocusCheckBox: once ticked, the box looks the same with or without the
  // highlight.
  const Box = checked ? CheckBoxFilledIcon : EmptyBox;
  // The touchable takes exactly one child, hence the outer view. The role and state are set by
  // hand, so that screen readers announce a checkbox and whether it is ticked or disabled.
  return (
    <TouchableWithoutFeedback
      accessibilityRole="checkbox"
      accessibilityState={{ checked, disabled: disable }}
      disabled={disable}
      onPress={onPress}
    >
      <View style={style}>
        <View style={[styles.row, wrapperStyle]}>
          <Box width={checkBoxSize} height={checkBoxSize} style={styles.box} />
          {!!label && <TextComponent style={[styles.label, labelStyle]}>{label}</TextComponent>}
        </View>
      </View>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // A long label would squeeze it.
  box: { flexShrink: 0 },
  label: { ...FontMedium, flexShrink: 1, fontSize: 14, lineHeight: 22, fontWeight: '600', color: '#fff' },
});
