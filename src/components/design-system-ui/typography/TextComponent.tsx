import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';

export type TextComponentProps = ComponentProps<typeof Text>;

/**
 * The text element of the whole app: layouts are made for fixed sizes, so the system's font size doesn't scale it.
 * Function components have no default props, so this can't be set once on react-native's own Text.
 */
export function TextComponent(props: TextComponentProps) {
  return <Text allowFontScaling={ALLOW_FONT_SCALING} {...props} />;
}
