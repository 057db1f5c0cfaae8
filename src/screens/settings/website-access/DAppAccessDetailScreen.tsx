import { DotsThreeVerticalIcon, UsersIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, Switch } from 'react-native';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { DisabledStyle } from '@/theme/sharedStyles';
import { MoreOptionModal } from './MoreOptionModal';
import { SiteSummary } from './SiteSummary';
import { useAccountSwitches } from './useAccountSwitches';
import { useSiteOptions } from './useSiteOptions';

const searchAccounts = (accounts: WalletAccount[], text: string) =>
  accounts.filter(({ name = '', address }) =>
    [name, address].some((part) => part.toLowerCase().includes(text.toLowerCase())),
  );

/** Which accounts one site can use. */
export function DAppAccessDetailScreen({ route, navigation }: ScreenProps<'DAppAccessDetail'>) {
  const { origin, accountAuthType } = route.params;
  const site = useAppSelector(({ settings }) => ownValue(settings.authUrls, origin));
  const allAccounts = useAppSelector(({ accountState }) => accountState.accounts);
  const [areOptionsShown, setAreOptionsShown] = useState(false);
  const options = useSiteOptions(site, () => setAreOptionsShown(false));
  const { isOn, isPending, flip } = useAccountSwitches(site);
  if (!site) return null;

  const accounts = filterAuthorizeAccounts(allAccounts, accountAuthType || 'both');
  return (
    <>
      <FlatListScreen
        title={site.id}
        onPressBack={() => navigation.goBack()}
        rightIconOption={{
          icon: DotsThreeVerticalIcon,
          label: i18n.title.moreOptions,
          onPress: () => setAreOptionsShown(true),
        }}
        beforeListItem={<SiteSummary site={site} accounts={accounts} />}
        autoFocus={false}
        placeholder={i18n.placeholder.accountName}
        items={accounts}
        searchFunction={searchAccounts}
        renderItem={({ item: { address, name } }) => (
          <AccountItemWithName
            key={address}
            address={address}
            accountName={name}
            customStyle={{ container: [styles.row, !site.isAllowed && DisabledStyle], right: styles.right }}
            rightItem={
              <Switch
                accessibilityLabel={name || address}
                value={isOn(address)}
                disabled={!site.isAllowed || isPending(address)}
                onValueChange={() => flip(address)}
              />
            }
          />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={UsersIcon}
            title={i18n.emptyScreen.manageDAppDetailEmptyTitle}
            message={i18n.emptyScreen.manageDAppDetailEmptyMessage}
          />
        )}
        flatListStyle={styles.list}
      />
      <MoreOptionModal modalVisible={areOptionsShown} setModalVisible={setAreOptionsShown} moreOptionList={options} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  row: { marginBottom: 8 },
  right: { paddingLeft: 8 },
});
