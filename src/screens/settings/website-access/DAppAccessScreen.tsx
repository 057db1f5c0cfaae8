import {
  DotsThreeVerticalIcon,
  GlobeHemisphereWestIcon,
  PlugsConnectedIcon,
  PlugsIcon,
  XIcon,
} from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { changeAuthorizationAll, forgetAllSite } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { DappAccessItem } from './DappAccessItem';
import { MoreOptionModal, type MoreOption } from './MoreOptionModal';
import { filterSites, searchSites, type SiteFilter } from './siteAccess';

const filterOptions = (): { value: SiteFilter; label: string }[] => [
  { value: 'substrate', label: i18n.filterOptions.substrateDApp },
  { value: 'ethereum', label: i18n.filterOptions.evmDApp },
  { value: 'blocked', label: i18n.filterOptions.blockedDApp },
  { value: 'connected', label: i18n.filterOptions.connectedDApp },
];

/** The sites that have asked for accounts. */
export function DAppAccessScreen({ navigation }: ScreenProps<'DAppAccess'>) {
  const authUrls = useAppSelector(({ settings }) => settings.authUrls);
  const [areOptionsShown, setAreOptionsShown] = useState(false);

  /** Changes to the sites arrive through their feed; after a failure they stay as they are. */
  const ask = (request: () => Promise<unknown>) => () => {
    request().catch(() => undefined);
    setAreOptionsShown(false);
  };
  const options: MoreOption[] = [
    {
      key: 'forgetAll',
      name: i18n.common.forgetAll,
      icon: XIcon,
      backgroundColor: 'yellow-6',
      onPress: ask(() => forgetAllSite()),
    },
    {
      key: 'disconnectAll',
      name: i18n.common.disconnectAll,
      icon: PlugsIcon,
      backgroundColor: 'gray-3',
      onPress: ask(() => changeAuthorizationAll(false)),
    },
    {
      key: 'connectAll',
      name: i18n.common.connectAll,
      icon: PlugsConnectedIcon,
      backgroundColor: 'green-6',
      onPress: ask(() => changeAuthorizationAll(true)),
    },
  ];

  return (
    <>
      <FlatListScreen
        title={i18n.header.manageWebsiteAccess}
        onPressBack={() => navigation.goBack()}
        rightIconOption={{
          icon: DotsThreeVerticalIcon,
          label: i18n.title.moreOptions,
          onPress: () => setAreOptionsShown(true),
        }}
        autoFocus={false}
        placeholder={i18n.placeholder.searchOrEnterWebsite}
        isShowFilterBtn
        filterOptions={filterOptions()}
        items={Object.values(authUrls)}
        searchFunction={searchSites}
        filterFunction={filterSites}
        renderItem={({ item }) => (
          <DappAccessItem
            key={item.id}
            item={item}
            containerStyle={styles.row}
            onPress={() =>
              navigation.navigate('DAppAccessDetail', { origin: item.id, accountAuthType: item.accountAuthType })
            }
          />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={GlobeHemisphereWestIcon}
            title={i18n.emptyScreen.manageDAppEmptyTitle}
            message={i18n.emptyScreen.manageDAppEmptyMessage}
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
});
