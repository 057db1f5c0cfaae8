import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { ColorMap } from '@/theme/colorMap';

/** Stands for a screen that this build does not have. */
export function PlainScreen() {
  const { name } = useRoute();
  return (
    <View style={styles.screen}>
      <Typography.Title level={4} style={styles.name}>
        {name}
      </Typography.Title>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { color: ColorMap.light },
});
