/*
 * Draws the theme's palette as a chart, one row per colour family with its ten steps from left to
 * right.
 */
import { StyleSheet, Text, View } from 'react-native';
import { findColorToken } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const families = [
  'colorPrimary',
  'colorSecondary',
  'colorError',
  'colorWarning',
  'colorInfo',
  'blue',
  'cyan',
  'geekblue',
  'gold',
  'gray',
  'green',
  'lime',
  'magenta',
  'orange',
  'purple',
  'red',
  'volcano',
  'yellow',
];
/**
 * Joined to a family name, a step gives the token to look up, such as blue-6. Family names must
 * therefore match the theme's spelling.
 */
const steps = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

export default function Colors() {
  const { qlThemes } = useQuilletTheme();
  // Returns a bare array without a wrapper, so each row needs its key.
  return families.map((family) => (
    <View key={family} style={styles.row}>
      <Text style={styles.name}>{family}</Text>
      {steps.map((step) => (
        <View key={step} style={[styles.swatch, { backgroundColor: findColorToken(qlThemes, `${family}-${step}`) }]} />
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { width: 110, color: '#fff', fontSize: 12 },
  swatch: { flex: 1, height: 20 },
});
