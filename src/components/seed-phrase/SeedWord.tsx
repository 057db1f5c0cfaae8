/*
 * Draws a word as a chip that can be pressed, with its number in front if there is one. The state
 * flags only add styles on top of the base chip, and the remaining touchable props are passed
 * through.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium } from '@/theme/sharedStyles';

export interface SeedWordProps extends Omit<TouchableOpacityProps, 'children'> {
  title: string;
  /** The word's number. */
  prefixText?: string;
  /**
   * Colours the title; the number keeps its own muted colour.
   */
  color?: string;
  backgroundColor?: string;
  /** Used already: an empty place that can't be pressed. */
  isActivated?: boolean;
  /**
   * Changes only the border. It comes after the used style in the list, so its colour wins if both
   * flags are set.
   */
  isError?: boolean;
}

/** One word of a seed phrase. */
export function SeedWord({
  title,
  prefixText,
  color = ColorMap.light,
  backgroundColor = ColorMap.dark2,
  isActivated = false,
  isError = false,
  disabled,
  style,
  ...touchableProps
}: SeedWordProps) {
  // Hidden texts are still laid out, so a used chip keeps its width and its neighbours don't move.
  // `disabled` is taken out of the rest props and set after them, which lets `isActivated` block
  // the press even when the caller passes `disabled={false}`.
  const hidden = isActivated && styles.hidden;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={BUTTON_ACTIVE_OPACITY}
      {...touchableProps}
      disabled={disabled || isActivated}
      style={[
        styles.chip,
        { backgroundColor, borderColor: backgroundColor },
        !prefixText && styles.centered,
        isActivated && styles.used,
        isError && styles.wrong,
        style,
      ]}
    >
      {!!prefixText && <TextComponent style={[styles.text, styles.prefix, hidden]}>{prefixText}</TextComponent>}
      <TextComponent style={[styles.text, { color }, hidden]}>{title}</TextComponent>
    </TouchableOpacity>
  );
}

/**
 * Each chip has a border, normally in its background's colour, so that marking a word as wrong or
 * used changes no sizes.
 */
const styles = StyleSheet.create({
  chip: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
  },
  centered: { justifyContent: 'center' },
  used: { backgroundColor: 'transparent', borderColor: ColorMap.borderButtonColor, borderStyle: 'dashed' },
  wrong: { borderColor: ColorMap.danger },
  text: { ...FontMedium, fontSize: 14, lineHeight: 22 },
  prefix: { color: ColorMap.disabled },
  hidden: { opacity: 0 },
});
