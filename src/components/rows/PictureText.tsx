import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { Typography } from '@/components/design-system-ui/typography/Typography';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface PictureTextProps {
  picture?: ReactNode;
  text?: string;
  textStyle: TextStyle;
  gap?: number;
  /** Instead of being cut. */
  isWrapping?: boolean;
}

/** An avatar, logo or icon with a text beside it. */
export function PictureText({ picture, text, textStyle, gap, isWrapping = false }: PictureTextProps) {
  const { sizeXS } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.wrapper, { gap: gap ?? sizeXS }]}>
      {/* In a box of its own: a long text would squeeze it. */}
      {!!picture && <View>{picture}</View>}
      {!!text && (
        <Typography.Text ellipsis={!isWrapping} style={[textStyle, styles.text]}>
          {text}
        </Typography.Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', overflow: 'hidden' },
  // Browsers break an address only where it may get narrower than it is.
  text: { flexShrink: 1, minWidth: 0 },
});
