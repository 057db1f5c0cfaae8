/*
 * Wraps a TouchableHighlight whose content is an icon or spinner followed by a label or other
 * children. The props are first reduced to a few facts, such as whether there is plain text and
 * whether the button looks disabled. These pick entries from the styles and colours of
 * buttonStyles, and the final label colour goes on to icon and spinner. An icon-only button of the
 * squircle shape gets a Squircle around it that paints the background.
 */
import { Children, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  TouchableHighlight,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  type TouchableHighlightProps,
  type ViewStyle,
} from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ActivityIndicator } from '../activity-indicator/ActivityIndicator';
import { SIZE_MAP, Squircle, type SquircleSize } from '../squircle/Squircle';
import { ButtonInset, ButtonLabel } from './ButtonLabel';
import { createButtonStyles, getButtonColors, type ButtonShape, type ButtonType } from './buttonStyles';

export interface ButtonProps extends Omit<TouchableHighlightProps, 'children' | 'style' | 'underlayColor'> {
  type?: ButtonType;
  size?: SquircleSize;
  shape?: ButtonShape;
  /** Takes the free space of its parent. */
  block?: boolean;
  /** A spinner takes the icon's place; the button can still be pressed. */
  loading?: boolean;
  disabled?: boolean;
  /** Looks disabled, but can be pressed. */
  showDisableStyle?: boolean;
  /** A function is called with the colour of the label. */
  icon?: ReactNode | ((color: string) => ReactNode);
  contentAlign?: 'center' | 'left';
  /** Replaces the look of the pressed button. */
  activeStyle?: StyleProp<ViewStyle>;
  externalTextStyle?: StyleProp<TextStyle>;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Button({
  type = 'primary',
  size = 'md',
  shape = 'default',
  block,
  loading = false,
  disabled = false,
  showDisableStyle,
  icon,
  contentAlign = 'center',
  activeStyle,
  externalTextStyle,
  onShowUnderlay,
  onHideUnderlay,
  style,
  children,
  ...touchableProps
}: ButtonProps) {
  const { qlThemes } = useQuilletTheme();
  // Follows the underlay, so that activeStyle applies only while the press is visible.
  const [isActive, setIsActive] = useState(false);
  const styles = createButtonStyles(qlThemes, size);
  const looksDisabled = disabled || !!showDisableStyle;
  // The number 0 is falsy but still a label to draw; null, false and an empty string count as no
  // children.
  const hasChildren = children === 0 || !!children;
  const text = readText(children);
  const isIconOnly = !hasChildren && !!icon;
  const isInSquircle = isIconOnly && shape === 'squircle';
  const declaredColors = getButtonColors(qlThemes, type);
  // With this shape the touchable stays transparent, so that it does not cover the squircle behind
  // it.
  const colors = shape === 'squircle' ? getButtonColors(qlThemes, 'ghost') : declaredColors;

  // Later entries win: the caller's text colour replaces that of the type, and the disabled colour
  // replaces both.
  const labelStyle: StyleProp<TextStyle> = [
    styles.label,
    { color: declaredColors.label },
    externalTextStyle,
    (loading || !!icon) && styles.labelAfterIcon,
    looksDisabled && { color: declaredColors.disabledLabel },
  ];
  // Read after the merge, so icon and spinner match the label even when the caller recoloured it.
  // A type without colours falls back to white.
  const labelColor = String(StyleSheet.flatten(labelStyle)?.color ?? qlThemes.colorWhite);

  const iconElement = typeof icon === 'function' ? icon(labelColor) : icon;
  // In a box of its own: a long label would squeeze it.
  const leadingElement = loading ? <ActivityIndicator size={20} indicatorColor={labelColor} /> : iconElement;

  // The spread comes before disabled, the underlay colour and the callbacks, so a caller can
  // replace the accessibility values and the opacity set above it, but not what stands below it.
  const button = (
    <TouchableHighlight
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      activeOpacity={0.4}
      {...touchableProps}
      disabled={disabled}
      underlayColor={StyleSheet.flatten(activeStyle)?.backgroundColor ?? colors.pressed}
      onShowUnderlay={() => {
        // The caller's handler was taken out of the props, so it has to be called here or it would
        // be lost.
        setIsActive(true);
        onShowUnderlay?.();
      }}
      onHideUnderlay={() => {
        setIsActive(false);
        onHideUnderlay?.();
      }}
      style={[
        styles.button,
        { backgroundColor: colors.background },
        styles[shape],
        contentAlign === 'left' ? styles.alignLeft : styles.alignCenter,
        isIconOnly && styles.iconOnly,
        looksDisabled && { backgroundColor: colors.disabled },
        block && styles.block,
        isActive && activeStyle && [{ backgroundColor: colors.pressed }, activeStyle],
        style,
      ]}
    >
      <View style={styles.content}>
        {hasChildren && <ButtonInset />}
        {leadingElement && <View>{leadingElement}</View>}
        {text ? (
          <ButtonLabel text={text} style={labelStyle} />
        ) : (
          <>
            {children}
            {hasChildren && <ButtonInset />}
          </>
        )}
      </View>
    </TouchableHighlight>
  );

  if (!isInSquircle) return button;
  return (
    <Squircle
      customSize={SIZE_MAP[size]}
      backgroundColor={looksDisabled ? declaredColors.disabled : declaredColors.background}
    >
      {button}
    </Squircle>
  );
}

/** Texts and numbers, also several in a row, can't be drawn outside a text element. Anything else gives nothing. */
function readText(children: ReactNode): string {
  // toArray drops null, undefined and booleans. The children 'Send ' and 3 become the label 'Send
  // 3', while a text beside an element gives an empty string, and the children are then drawn as
  // they are.
  const parts = Children.toArray(children);
  const texts = parts.filter((part) => typeof part === 'string' || typeof part === 'number');
  return texts.length === parts.length ? texts.join('') : '';
}
