/*
 * Fills the left and middle slots of the base account row. The address and the wallet's accounts
 * go through getAccountLabel, which decides the texts: its name is drawn as one text, its address
 * as a second one only when it is defined. The remaining props go on to the base row.
 */
import { StyleSheet, View } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AvatarGroup } from '../avatar-group/AvatarGroup';
import { Typography } from '../typography/Typography';
import { useAccounts } from '../walletState';
import { AccountItemBase, type AccountItemBaseProps } from './AccountItemBase';
import { getAccountLabel } from './getAccountLabel';

export interface AccountItemWithNameProps extends AccountItemBaseProps {
  accountName?: string;
  /** Whether the address is beside the name or below it. */
  direction?: 'horizontal' | 'vertical';
  /** Shows the address although the account has no name. */
  fallbackName?: boolean;
}

/** An account row with the account's name and its shortened address. */
export function AccountItemWithName({
  accountName,
  direction = 'horizontal',
  fallbackName = true,
  addressPreLength = 4,
  addressSufLength = 4,
  leftItem,
  ...baseProps
}: AccountItemWithNameProps) {
  const theme = useQuilletTheme().qlThemes;
  const accounts = useAccounts();
  // Both are read without being taken out of baseProps, so the base row still receives them
  // through the spread.
  const { address = '', avatarSize } = baseProps;
  // By default an account without a name shows its short address twice, as name and as address;
  // with fallbackName false it appears once, as the name.
  const label = getAccountLabel({
    address,
    accountName,
    fallbackName,
    preLength: addressPreLength,
    sufLength: addressSufLength,
    accounts,
    allAccountsText: i18n.common.allAccounts,
  });
  const isHorizontal = direction === 'horizontal';
  const font = {
    ...FontSemiBold,
    fontWeight: theme.fontWeightStrong,
    fontSize: theme.fontSizeHeading6,
    lineHeight: theme.fontSizeHeading6 * theme.lineHeightHeading6,
  };

  // The slots stand after the spread, so they replace what it holds under the same names. The two
  // lengths were taken out of the props for the label and have to be passed on again.
  return (
    <AccountItemBase
      {...baseProps}
      addressPreLength={addressPreLength}
      addressSufLength={addressSufLength}
      leftItem={leftItem ?? (isAccountAll(address) ? <AvatarGroup avatarSize={avatarSize} /> : undefined)}
      middleItem={
        <View style={[styles.lines, isHorizontal && styles.horizontal]}>
          <Typography.Text
            ellipsis
            style={[font, styles.name, { color: theme.colorTextBase, marginLeft: theme.marginXXS }]}
          >
            {label.name}
          </Typography.Text>
          {label.address !== undefined && (
            <Typography.Text
              ellipsis
              style={[font, styles.address, { color: theme.colorTextDescription, marginLeft: theme.marginXXS }]}
            >
              {isHorizontal ? `(${label.address})` : label.address}
            </Typography.Text>
          )}
        </View>
      }
    />
  );
}

/**
 * In a row the name gives way and is cut, while the address keeps its full width.
 */
const styles = StyleSheet.create({
  lines: { flexShrink: 1 },
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  address: { flexShrink: 0 },
});
