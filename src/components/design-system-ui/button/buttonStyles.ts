/*
 * Builds the colours and measures of a button as plain objects from the theme. Button asks for the
 * colours by type and for the styles by size, then picks the corner style by the name of the
 * shape.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { FontSemiBold } from '@/theme/sharedStyles';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { SIZE_MAP, type SquircleSize } from '../squircle/Squircle';

export type ButtonType = 'primary' | 'secondary' | 'warning' | 'danger' | 'ghost';
export type ButtonShape = 'default' | 'square' | 'round' | 'circle' | 'squircle';

/**
 * The fields are optional because an unknown type yields an empty object, so a reader has to cope
 * with undefined.
 */
export interface ButtonColors {
  background?: string;
  pressed?: string;
  disabled?: string;
  label?: string;
  disabledLabel?: string;
}

/** Some types come with content from the network: one that the kit doesn't know has no colours. */
export function getButtonColors(theme: ThemeTokens, type: ButtonType): ButtonColors {
  // Shared by the types with light text; warning and ghost set both label colours themselves.
  const light = { label: theme.colorTextLight1, disabledLabel: theme.colorTextLight5 };
  // Partial makes the type checker treat the lookup below as possibly undefined, which it is at
  // run time for a type from outside the union.
  const colors: Partial<Record<ButtonType, ButtonColors>> = {
    primary: {
      ...light,
      background: theme.colorPrimary,
      pressed: theme.colorPrimaryActive,
      disabled: theme.colorPrimaryActive,
    },
    secondary: { ...light, background: theme['gray-1'], pressed: theme['gray-1'], disabled: theme['gray-1'] },
    warning: {
      background: theme['yellow-6'],
      pressed: theme['yellow-4'],
      disabled: theme['yellow-4'],
      label: theme.colorTextDark2,
      disabledLabel: theme.colorTextDark5,
    },
    danger: { ...light, background: theme['red-6'], pressed: theme['red-4'], disabled: theme['red-4'] },
    ghost: {
      background: 'transparent',
      pressed: 'transparent',
      disabled: 'transparent',
      label: theme['gray-4'],
      disabledLabel: theme['gray-4'],
    },
  };
  return colors[type] ?? {};
}

export function createButtonStyles(theme: ThemeTokens, size: SquircleSize) {
  const height = SIZE_MAP[size];
  // The keys default, square, round, circle and squircle have to match ButtonShape, since Button
  // indexes this object with the shape. An icon-only button has no side padding and is at least as
  // wide as it is high.
  return {
    button: {
      justifyContent: 'center',
      paddingHorizontal: theme.paddingContentHorizontal - 8,
      paddingVertical: theme.paddingContentVerticalLG - 2,
      height,
    } satisfies ViewStyle,
    default: { borderRadius: theme.borderRadiusLG },
    square: { borderRadius: 0 },
    round: { borderRadius: 52 },
    circle: { borderRadius: 52 },
    squircle: {},
    alignCenter: { alignItems: 'center' } satisfies ViewStyle,
    alignLeft: { alignItems: 'flex-start' } satisfies ViewStyle,
    iconOnly: { paddingHorizontal: 0, minWidth: height },
    block: { flex: 1 },
    content: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' } satisfies ViewStyle,
    label: {
      ...FontSemiBold,
      fontSize: size === 'xs' ? theme.fontSize : theme.fontSizeLG,
      // The text box is as high as the button, and its one line is centred.
      lineHeight: height,
      height,
      textAlignVertical: 'center',
      flexShrink: 1,
    } satisfies TextStyle,
    labelAfterIcon: { paddingLeft: theme.paddingXS },
  };
}
