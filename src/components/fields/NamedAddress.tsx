import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';

export interface NamedAddressProps {
  name: string;
  /** In its short form. */
  address: string;
  color: string;
  /** Without it the name takes what the address leaves. */
  maxNameWidth?: number;
}

/** "Alice (5Grw…utQY)" on one line of a field. */
export const NamedAddress = ({ name, address, color, maxNameWidth }: NamedAddressProps) => (
  <View style={styles.line}>
    <Typography.Text ellipsis style={[styles.part, { color, maxWidth: maxNameWidth }]}>
      {name}
    </Typography.Text>
    <Typography.Text ellipsis style={[maxNameWidth === undefined ? styles.whole : styles.part, { color }]}>
      {`\u00A0(${address})`}
    </Typography.Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row' },
  part: { flexShrink: 1 },
  whole: { flexShrink: 0 }, // Browsers would cut it like the name.
});
