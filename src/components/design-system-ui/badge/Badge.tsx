/*
 * Draws the given value, zero included, in white on the theme's error colour.
 */
import { View } from 'react-native';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Typography } from '../typography/Typography';

/** A small red counter. */
export function Badge({ value }: { value: string | number }) {
  const { qlThemes } = useQuilletTheme();
  // No width is set: only the height is fixed, and the padding keeps the text off the rounded
  // ends.
  const container = {
    backgroundColor: qlThemes.colorError,
    paddingHorizontal: qlThemes.paddingXS,
    height: 20,
    borderRadius: qlThemes.borderRadiusLG + 2,
  };
  return (
    <View style={container}>
      <Typography.Text size="sm" style={[{ color: qlThemes.colorWhite }, FontMedium]}>
        {value}
      </Typography.Text>
    </View>
  );
}
