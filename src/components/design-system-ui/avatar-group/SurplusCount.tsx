import { StyleSheet, View } from 'react-native';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TextComponent } from '../typography/TextComponent';

export interface SurplusCountProps {
  surplus: number;
  /** Of the pictures in the row. */
  size: number;
}

/** Lies on the last picture of a row that leaves some out, and shows how many. */
export function SurplusCount({ surplus, size }: SurplusCountProps) {
  const { fontSizeXS, lineHeightXS, colorTextBase } = useQuilletTheme().qlThemes;
  if (surplus <= 0) return null;
  return (
    <View style={[styles.count, { width: size, height: size }]}>
      <TextComponent
        style={[FontBold, { fontSize: fontSizeXS, lineHeight: fontSizeXS * lineHeightXS, color: colorTextBase }]}
      >
        {`+${surplus}`}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    // White figures on a light picture could not be read.
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
