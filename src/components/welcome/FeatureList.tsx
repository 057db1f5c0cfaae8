import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { ColorMap } from '@/theme/colorMap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const features = [
  "World's Only Crypto Recovery",
  'Immune to Closure or Confiscation',
  'Account Assets Stay Private',
  'Instant Global Transactions',
  'Save 95%+ on Fees',
  '24/7/365 Live Support',
  'Automated Passive Income',
  'No Seed Phrase Risk',
];

/** What the maker promises, two to a row. */
export function FeatureList() {
  const { colorSuccess } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.list}>
      {features.map((feature) => (
        <View key={feature} style={styles.feature}>
          <Typography.Text size="sm" style={{ color: colorSuccess }}>
            ✓
          </Typography.Text>
          <Typography.Text size="sm" style={styles.text}>
            {feature}
          </Typography.Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  feature: { width: '50%', flexDirection: 'row', gap: 6, paddingRight: 8 },
  text: { flexShrink: 1, color: ColorMap.light },
});
