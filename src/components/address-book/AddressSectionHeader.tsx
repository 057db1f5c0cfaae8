/*
 * Draws the heading above a section of the address list: the title in capitals, then the count in
 * a second colour.
 */
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The title of a group of addresses, and how many of them are loaded. */
export function AddressSectionHeader({ title, count }: { title: string; count: number }) {
  const { colorTextLight3, colorTextLight4, colorBgDefault } = useQuilletTheme().qlThemes;
  // The count is padded to two digits: 3 shows as (03), while 120 stays (120).
  return (
    <View style={[styles.header, { backgroundColor: colorBgDefault }]}>
      <Typography.Text size="sm" style={{ color: colorTextLight3 }}>
        {`${title.toUpperCase()} `}
      </Typography.Text>
      <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
        {`(${String(count).padStart(2, '0')})`}
      </Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 8 } });
