/*
 * Draws a pressable pill from the wallet's current account. The address decides between two forms:
 * the entry for all accounts gets an avatar group and a translated text, a single account gets its
 * avatar, its name and the end of its address.
 */
import { CaretDownIcon } from 'phosphor-react-native';
import { Pressable, type TextStyle, View, type ViewStyle } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { i18n } from '@/i18n/i18n';
import { DisabledStyle, FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AvatarGroup } from '../avatar-group/AvatarGroup';
import { Avatar } from '../avatar/Avatar';
import { Icon } from '../icon/Icon';
import { Typography } from '../typography/Typography';
import { useCurrentAccount } from '../walletState';

export interface AccountSelectFieldProps {
  disabled?: boolean;
  onPress?: () => void;
}

/** The pill that shows the current account; before there is one, nothing is drawn. */
export function AccountSelectField({ disabled, onPress }: AccountSelectFieldProps) {
  // Both hooks run before the early return below, because React needs the same hooks in the same
  // order on every render.
  const styles = createStyles(useQuilletTheme().qlThemes);
  const account = useCurrentAccount();
  if (!account) return null;
  const isAll = isAccountAll(account.address);
  // DisabledStyle comes last, so that its values win over those of the container. An address that
  // ends in utQY is shown as (...tQY).
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.container, disabled && DisabledStyle]}
    >
      {isAll ? <AvatarGroup /> : <Avatar value={account.address} size={20} />}
      <Typography.Text ellipsis style={styles.accountNameStyle}>
        {isAll ? i18n.common.allAccounts : account.name}
      </Typography.Text>
      {!isAll && (
        <Typography.Text style={styles.accountAddressStyle}>{`(...${account.address.slice(-3)})`}</Typography.Text>
      )}
      {/* By itself, a browser would squeeze the icon beside a long name. */}
      <View>
        <Icon phosphorIcon={CaretDownIcon} size="xxs" />
      </View>
    </Pressable>
  );
}

/**
 * The name is at most 120 wide and may shrink further, so a long one is cut and the end of the
 * address stays visible. The satisfies clauses keep values such as 'row' from widening to string,
 * which the style props would refuse.
 */
const createStyles = (theme: ThemeTokens) => ({
  container: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgba(217, 217, 217, 0.1)',
    paddingVertical: theme.paddingXS,
    paddingHorizontal: theme.padding,
    borderRadius: 32,
    opacity: 0.8,
  } satisfies ViewStyle,
  accountNameStyle: {
    ...FontSemiBold,
    fontSize: theme.fontSizeLG,
    lineHeight: theme.fontSizeLG * theme.lineHeightLG,
    paddingHorizontal: theme.paddingXS,
    color: theme.colorTextLight1,
    maxWidth: 120,
    flexShrink: 1,
  } satisfies TextStyle,
  accountAddressStyle: {
    ...FontMedium,
    fontSize: theme.fontSize,
    lineHeight: theme.fontSize * theme.lineHeight,
    color: theme.colorTextLight4,
    paddingRight: theme.paddingXS,
  } satisfies TextStyle,
});
