/*
 * Draws one row of an account list: avatar, name and shortened address, then marks for selection
 * and signing mode and a button to the details. The address decides the mode's icon and whether
 * the fixed Halvern name replaces the caller's. The row for all accounts takes the same props but
 * shows a group avatar and a general title, without address or details button. The component keeps
 * no state of its own, so the selection and the response to a press belong to the caller.
 */
import {
  CheckCircleIcon,
  EyeIcon,
  PencilSimpleLineIcon,
  QrCodeIcon,
  SwatchesIcon,
  type Icon as PhosphorIcon,
} from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar, Button, Icon, Typography, Web3Block } from '@/components/design-system-ui';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import { HALVERN_ACCOUNT_NAME, useIsHalvernAccount } from '@/core/accounts/halvernAccount';
import { AccountSignMode } from '@/core/accounts/signMode';
import { useGetAccountSignModeByAddress } from '@/core/accounts/useGetAccountSignModeByAddress';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * Partial, because a mode without an entry gets no mark: the lookup then gives undefined and the
 * icon is left out.
 */
const modeIcons: Partial<Record<AccountSignMode, PhosphorIcon>> = {
  [AccountSignMode.LEDGER]: SwatchesIcon,
  [AccountSignMode.QR]: QrCodeIcon,
  [AccountSignMode.READ_ONLY]: EyeIcon,
};

export interface SelectAccountItemProps {
  address: string;
  accountName?: string;
  isSelected: boolean;
  /** The row of all accounts together. */
  isAllAccount: boolean;
  /**
   * Without it the row gets no press handler at all, rather than one that does nothing.
   */
  onSelectAccount?: (address: string) => void;
  onPressDetailBtn?: () => void;
  isShowEditBtn?: boolean;
}

/** An account in the list of accounts. */
export function SelectAccountItem({
  address,
  accountName,
  isSelected,
  isAllAccount,
  onSelectAccount,
  onPressDetailBtn,
  isShowEditBtn = true,
}: SelectAccountItemProps) {
  const theme = useQuilletTheme().qlThemes;
  // This line and the next call hooks, so they run for the row of all accounts too and must not
  // move behind a condition on `isAllAccount`.
  const modeIcon = modeIcons[useGetAccountSignModeByAddress(address)];
  const name = useIsHalvernAccount(address) ? HALVERN_ACCOUNT_NAME : accountName;
  // Also decides whether the row offers a details action to screen readers, which can then reach
  // the details without finding the small button inside the row.
  const hasEditButton = !isAllAccount && isShowEditBtn;
  return (
    <Web3Block
      onPress={onSelectAccount && (() => onSelectAccount(address))}
      accessibilityActions={hasEditButton ? [{ name: 'details', label: i18n.header.accountDetails }] : undefined}
      onAccessibilityAction={onPressDetailBtn}
      customStyle={{
        container: { borderRadius: theme.borderRadiusLG, backgroundColor: theme.colorBgSecondary, ...styles.row },
      }}
      leftItem={
        <View style={styles.avatar}>{isAllAccount ? <AvatarGroup /> : <Avatar value={address} size={40} />}</View>
      }
      middleItem={
        <>
          <Typography.Text ellipsis style={[FontSemiBold, styles.name, { color: theme.colorTextLight1 }]}>
            {isAllAccount ? i18n.common.allAccounts : name}
          </Typography.Text>
          {!isAllAccount && (
            <Typography.Text size="sm" style={{ color: theme.colorTextLight4 }}>
              {toShort(address, 9, 9)}
            </Typography.Text>
          )}
        </>
      }
      rightItem={
        <View style={styles.right}>
          {isSelected && <Icon phosphorIcon={CheckCircleIcon} size="sm" weight="fill" iconColor={theme.colorSuccess} />}
          {modeIcon && <Icon phosphorIcon={modeIcon} size="sm" weight="fill" iconColor={theme.colorTextLight4} />}
          {hasEditButton && (
            <Button
              type="ghost"
              size="xs"
              accessibilityLabel={i18n.header.accountDetails}
              icon={<Icon phosphorIcon={PencilSimpleLineIcon} size="sm" iconColor={theme.colorTextLight4} />}
              onPress={onPressDetailBtn}
            />
          )}
        </View>
      }
    />
  );
}

/**
 * The avatar column is as wide as a single avatar, 40, so that names line up with those in a row
 * that shows the group avatar.
 */
const styles = StyleSheet.create({
  row: { minHeight: 68, alignItems: 'center', paddingVertical: 8 },
  avatar: { width: 40, alignItems: 'center' },
  name: { maxWidth: 200 },
  right: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8 },
});
