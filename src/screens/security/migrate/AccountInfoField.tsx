import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface AccountInfoFieldProps {
  address: string;
  name?: string;
  rightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** An account in one line. */
export function AccountInfoField({ address, name, rightIcon, style }: AccountInfoFieldProps) {
  const { colorBgInput, colorTextLight4, colorWhite } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.row, { backgroundColor: colorBgInput }, style]}>
      <Avatar value={address} size={24} />
      <View style={styles.text}>
        <Typography.Text ellipsis style={[styles.name, { color: colorWhite }]}>
          {name}
        </Typography.Text>
        <Typography.Text style={{ color: colorTextLight4 }}>{` (${toShort(address, 5, 5)})`}</Typography.Text>
      </View>
      {rightIcon}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 8, padding: 12 },
  text: { flex: 1, flexDirection: 'row' },
  name: { maxWidth: 100 },
});
