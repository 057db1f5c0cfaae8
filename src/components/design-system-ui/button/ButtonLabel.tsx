import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type TextStyle } from 'react-native';
import { TextComponent } from '../typography/TextComponent';

const SMALLEST_FONT = 12;

/** The space at both ends of a button's content. It gives way before the label is cut. */
export const ButtonInset = ({ onLayout }: { onLayout?: (event: LayoutChangeEvent) => void }) => (
  <View style={styles.inset} onLayout={onLayout} />
);

/** One line of text with the space after it. Once that space is used up the letters become smaller. */
export function ButtonLabel({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  const [fit, setFit] = useState<{ text: string; fontSize: number }>();
  const fullSize = StyleSheet.flatten(style)?.fontSize ?? 0;
  const fontSize = fit?.text === text ? Math.min(fit.fontSize, fullSize) : fullSize;

  const shrink = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const isUsedUp = layout.height > 0 && layout.width < 0.5; // Out of sight it has no height either.
    if (isUsedUp && fontSize > SMALLEST_FONT) setFit({ text, fontSize: Math.max(fontSize - 2, SMALLEST_FONT) });
  };
  return (
    <>
      <TextComponent numberOfLines={1} ellipsizeMode="tail" style={[style, { fontSize }]}>
        {text}
      </TextComponent>
      {/* Its layout is reported again for each size. */}
      <ButtonInset key={`${fontSize} ${text}`} onLayout={shrink} />
    </>
  );
}

const styles = StyleSheet.create({ inset: { width: 16, height: 1, flexShrink: 1e6 } });
