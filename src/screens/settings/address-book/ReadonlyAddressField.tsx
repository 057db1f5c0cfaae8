/*
 * Shows an address in shortened form, with an optional avatar and a button that copies it. Only
 * the visible text is shortened; the avatar and the copy action are given the whole address.
 */
import { CopyIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar, Button, Field, Icon, Typography } from '@/components/design-system-ui';
import { useCopyClipboard } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ReadonlyAddressFieldProps {
  /**
   * Pass the full address, since shortening happens here and a shortened one would be copied as it
   * is.
   */
  address: string;
  /**
   * Also sets the avatar's size: 20 with a label, 24 without one or with an empty one.
   */
  label?: string;
  showAvatar?: boolean;
}

/** An address to be looked at and copied. */
export function ReadonlyAddressField({ address, label, showAvatar = true }: ReadonlyAddressFieldProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  // Bound to the full `address`. The text below uses the lengths 9 and 11, the same as the recent
  // rows of the address book, so an address looks alike in both places.
  const copy = useCopyClipboard(address);
  return (
    <Field label={label}>
      <View style={styles.row}>
        {showAvatar && <Avatar value={address} size={label ? 20 : 24} />}
        <Typography.Text ellipsis style={[styles.address, { color: colorTextLight1 }]}>
          {toShort(address, 9, 11)}
        </Typography.Text>
        <Button
          type="ghost"
          size="xs"
          accessibilityLabel={i18n.common.copyToClipboard}
          icon={<Icon phosphorIcon={CopyIcon} size="sm" iconColor={colorTextLight4} />}
          onPress={copy}
        />
      </View>
    </Field>
  );
}

/**
 * `flex: 1` gives the text whatever the avatar and the button leave over, so a long text is cut
 * with an ellipsis instead of pushing the button out.
 */
const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 4 },
  address: { ...FontSemiBold, flex: 1 },
});
