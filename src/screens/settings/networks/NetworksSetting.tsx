/*
 * Lists the networks with a switch and an edit button each, and offers search, filters and the
 * import of a new one. Rows normally follow the order of useListedNetworks. The first flip of a
 * switch freezes the order on screen; leaving through the header's import button or a row's edit
 * button releases it.
 */
import { ListChecksIcon, PlusIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { NetworkAndTokenToggleItem } from '@/components/toggle-items/NetworkAndTokenToggleItem';
import { networkSwitch } from '@/core/chains/networkSwitch';
import { isSwitchedOn } from '@/core/chains/processChainMap';
import { useListedNetworks } from '@/core/chains/useListedNetworks';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { filterNetworks, listNetworkFilters, searchNetworks } from './networkFilters';

/** The networks of this build, to be switched on and off, and the way to their details. */
export function NetworksSetting({ navigation, route }: ScreenProps<'NetworksSetting'>) {
  const { networks, chains, pending } = useListedNetworks();
  // Rows don't jump away under the finger: the order stays until the user comes back to the list.
  const [keptOrder, setKeptOrder] = useState<string[]>();
  // Only the order is frozen: each slug is looked up anew in chains, so rows show current data. A
  // slug that is no longer there yields an empty array, which flatMap drops: 'a', 'b', 'c' without
  // 'b' leaves 'a' and 'c'.
  const rows = keptOrder?.flatMap((slug) => ownValue(chains, slug) ?? []) ?? networks;

  return (
    <FlatListScreen
      title={i18n.header.manageNetworks}
      placeholder={i18n.placeholder.searchNetwork}
      autoFocus={false}
      defaultSearchString={route.params?.chainName}
      onPressBack={() => navigation.goBack()}
      rightIconOption={{
        icon: PlusIcon,
        label: i18n.header.importNetwork,
        onPress: () => {
          // A frozen list holds only the slugs it was made from, so an imported network would not
          // appear without this.
          setKeptOrder(undefined);
          navigation.navigate('ImportNetwork');
        },
      }}
      items={rows}
      isShowListWrapper
      flatListStyle={styles.list}
      isShowFilterBtn
      filterOptions={listNetworkFilters()}
      filterFunction={filterNetworks}
      searchFunction={searchNetworks}
      renderItem={({ item }) => (
        <NetworkAndTokenToggleItem
          itemKey={item.slug}
          itemName={item.name}
          connectionStatus={item.connectionStatus}
          isEnabled={isSwitchedOn(item, pending)}
          isDisableSwitching={ownValue(pending, item.slug) !== undefined}
          onValueChange={() => {
            // Taken from the rows on screen, so a second flip keeps the order of the first. It
            // comes before the flip, whose result may reorder networks.
            setKeptOrder(rows.map(({ slug }) => slug));
            void networkSwitch.flip(item.slug, item.active ?? false);
          }}
          showEditButton
          onPressEditBtn={() => {
            // Lets the list take up its current order again while the details are open.
            setKeptOrder(undefined);
            navigation.navigate('NetworkSettingDetail', { chainSlug: item.slug });
          }}
        />
      )}
      renderListEmptyComponent={() => (
        <EmptyList
          icon={ListChecksIcon}
          title={i18n.emptyScreen.networkSettingsTitle}
          message={i18n.emptyScreen.networkSettingsMessage}
          addBtnLabel={i18n.header.importNetwork}
          onPressAddBtn={() => navigation.navigate('ImportNetwork')}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 12 } });
