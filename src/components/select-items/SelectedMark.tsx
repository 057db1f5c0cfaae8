import { CheckCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export function SelectedMark() {
  const { colorSuccess } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.box}>
      <Icon phosphorIcon={CheckCircleIcon} size="sm" weight="fill" iconColor={colorSuccess} />
    </View>
  );
}

const styles = StyleSheet.create({
  // At the right edge of its row, which keeps its texts away from there.
  box: { position: 'absolute', right: 0, width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
