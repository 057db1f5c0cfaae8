import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { HIDDEN_FIGURE } from './hiddenFigure';

/** Stands for an amount and its value while balances are hidden. */
export function HideBalanceItem() {
  const theme = useQuilletTheme().qlThemes;
  return (
    <View style={styles.box}>
      <Typography.Text size="md" style={[FontSemiBold, { color: theme.colorTextLight1 }]}>
        {HIDDEN_FIGURE}
      </Typography.Text>
      <Typography.Text size="sm" style={[FontMedium, { color: theme.colorTextLight4 }]}>
        {HIDDEN_FIGURE}
      </Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'flex-end' },
});
