/*
 * Shows avatar, name, shortened address and network logo in one row.
 */
import { StyleSheet, View } from 'react-native';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { toShort } from '@/base/toShort';
import { Avatar, Logo, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface AccountInfoFieldProps {
  address: string;
  name: string;
  networkKey: string;
  /**
   * Leave it undefined to show the address exactly as given.
   */
  networkPrefix?: number;
}

/** An account in one line, with the logo of the network on which it signs. */
export function AccountInfoField({ address, name, networkKey, networkPrefix }: AccountInfoFieldProps) {
  const { colorWhite, colorTextTertiary, sizeXS } = useQuilletTheme().qlThemes;
  // Compared with undefined because 0 is a valid prefix, which a truthiness test would skip. Only
  // the text is reformatted; the avatar keeps the original address.
  const shownAddress = networkPrefix === undefined ? address : reformatAddress(address, networkPrefix);
  return (
    <View style={[styles.row, { gap: sizeXS }]}>
      <Avatar value={address} size={18} />
      <Typography.Text ellipsis style={[styles.name, { color: colorWhite }]}>
        {name}
      </Typography.Text>
      <Typography.Text style={[styles.address, { color: colorTextTertiary }]}>
        {`(${toShort(shownAddress, 5, 5)})`}
      </Typography.Text>
      <Logo network={networkKey} size={20} />
    </View>
  );
}

/**
 * The name is capped at 100, and the address takes the remaining width, which pushes the logo to
 * the row's end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { maxWidth: 100 },
  address: { flex: 1 },
});
