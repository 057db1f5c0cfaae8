/*
 * Draws the app's themed texts: body text, titles and links, gathered in one object. Each part
 * reads the theme by hook, takes its sizes from the tables in `textSizes` and draws through
 * `TextComponent`. The caller's `style` stands last in each style array, so it wins over what the
 * theme gives.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type GestureResponderEvent } from 'react-native';
import { startEllipsis } from '@/platform/start-ellipsis';
import { FontMedium, FontMonoRegular, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TextComponent, type TextComponentProps } from './TextComponent';
import {
  createTextSizes,
  createTitleSize,
  createTitleSuperSize,
  type TextSize,
  type TitleLevel,
  type TitleSuperLevel,
} from './textSizes';

export interface TypographyTextProps extends TextComponentProps {
  size?: TextSize;
  /**
   * Cuts the text after `numberOfLines` lines (one when absent). "start" cuts a single line where it begins: for a
   * site's host, whose end shows who owns it. Without it the text is never cut.
   */
  ellipsis?: boolean | 'start';
  monospace?: boolean;
}

/**
 * `numberOfLines` is taken out of the props and handed on only together with `ellipsis`; given
 * alone it has no effect. With `ellipsis` true and no number, the text gets one line and the mode
 * "tail".
 */
function Text({ size = 'default', ellipsis, numberOfLines = 1, monospace, style, ...props }: TypographyTextProps) {
  const { qlThemes } = useQuilletTheme();
  return (
    <TextComponent
      {...props}
      {...(ellipsis ? { numberOfLines, ellipsizeMode: ellipsis === 'start' ? 'head' : 'tail' } : undefined)}
      style={[
        FontMedium,
        monospace && FontMonoRegular,
        createTextSizes(qlThemes)[size],
        ellipsis === 'start' && startEllipsis,
        style,
      ]}
    />
  );
}

export interface TypographyTitleProps extends TextComponentProps {
  level?: TitleLevel;
  /** A display size; wins over `level`. */
  superLevel?: TitleSuperLevel;
}

/**
 * Without `level` and `superLevel` only the font is set here. With both, the entry of `superLevel`
 * comes later in the array and overrides font size and line height.
 */
function Title({ level, superLevel, style, ...props }: TypographyTitleProps) {
  const { qlThemes } = useQuilletTheme();
  return (
    <TextComponent
      {...props}
      style={[
        FontSemiBold,
        level && createTitleSize(qlThemes, level),
        superLevel && createTitleSuperSize(qlThemes, superLevel),
        style,
      ]}
    />
  );
}

export interface TypographyLinkProps extends Omit<TextComponentProps, 'onPress'> {
  icon?: ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  size?: TextSize;
  underline?: boolean;
}

/**
 * The press belongs to the touchable around icon and text, so both react as one, while the
 * remaining props go to the text. Without `size` no font size is set here.
 */
function Link({ icon, onPress, size, underline = true, style, ...props }: TypographyLinkProps) {
  const { qlThemes } = useQuilletTheme();
  return (
    <TouchableOpacity accessibilityRole="link" onPress={onPress}>
      <View style={styles.link}>
        {icon}
        <TextComponent
          {...props}
          style={[underline && styles.underline, size && createTextSizes(qlThemes)[size], style]}
        />
      </View>
    </TouchableOpacity>
  );
}

export const Typography = { Text, Title, Link };

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center' },
  underline: { textDecorationLine: 'underline' },
});
