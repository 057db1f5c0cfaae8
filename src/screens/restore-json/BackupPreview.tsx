/*
 * Shows whose accounts a backup file holds before anything is restored. The number of accounts
 * decides the form: nothing for none, a plain line for one, and for more a line with their count
 * that opens a modal listing them. The modal's visibility is the only state, and nothing can be
 * selected in the list.
 */
import { DotsThreeIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { SelectAccountItem } from '@/components/accounts/SelectAccountItem';
import { Icon, QlModal, SelectItem } from '@/components/design-system-ui';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import type { AccountBackupInfo } from '@/core/messages/records/accounts';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The accounts that a file holds: one by its name, several in a sheet of their own. */
export function BackupPreview({ accounts }: { accounts: AccountBackupInfo[] }) {
  const { sizeXS, padding } = useQuilletTheme().qlThemes;
  // The hooks stand above the early returns because React needs them to run in the same order on
  // each render, whatever the number of accounts.
  const [isListShown, setIsListShown] = useState(false);
  const addresses = accounts.map(({ address }) => address);
  const avatars = <AvatarGroup addresses={addresses} />;
  const [first, ...others] = accounts;
  // An empty list leaves first undefined, and nothing is drawn.
  if (!first) return null;
  if (others.length === 0) return <SelectItem leftItemIcon={avatars} label={first.name} />;
  // Fills up to two digits: 3 becomes "03", while 12 stays "12".
  const count = String(accounts.length).padStart(2, '0');
  return (
    <>
      <SelectItem
        leftItemIcon={avatars}
        label={i18n.formatString(i18n.importAccount.importAccounts, count)}
        rightIcon={<Icon phosphorIcon={DotsThreeIcon} size="md" />}
        onPress={() => setIsListShown(true)}
      />
      <QlModal
        isUseModalV2
        modalVisible={isListShown}
        setVisible={setIsListShown}
        modalTitle={i18n.header.accounts}
        titleTextAlign="center"
        onBackButtonPress={() => setIsListShown(false)}
      >
        <View style={{ gap: sizeXS, paddingTop: padding }}>
          {accounts.map(({ address, name }) => (
            <SelectAccountItem
              key={address}
              address={address}
              accountName={name}
              isSelected={false}
              isAllAccount={false}
              isShowEditBtn={false}
            />
          ))}
        </View>
      </QlModal>
    </>
  );
}
