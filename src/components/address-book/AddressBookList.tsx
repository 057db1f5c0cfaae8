/*
 * Shows the address book as a searchable, filterable list in sections for wallet, contact and
 * recent addresses. The entries come from the account state in the store and are narrowed to the
 * chain by `collectItems`; the list screen is then given the functions that sort, search and
 * filter them. An item's group serves as its section key, its filter value and the key to its
 * title. A press hands the address to the caller, who also decides when the list closes.
 */
import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { useChainInfo } from '@/components/design-system-ui/account-item/useChainInfo';
import type { KitState } from '@/components/design-system-ui/walletState';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import type { Section } from '@/components/lists/listProps';
import { i18n } from '@/i18n/i18n';
import {
  ADDRESS_GROUPS,
  collectItems,
  compareItems,
  filterContacts,
  searchItems,
  type AddressBookItem,
  type AddressGroup,
} from './addressBookItems';
import { AddressBookRow } from './AddressBookRow';
import { AddressSectionHeader } from './AddressSectionHeader';
import { useFormatAddress } from './useFormatAddress';

export interface AddressBookListProps {
  addressPrefix?: number;
  networkGenesisHash?: string;
  value: string;
  /**
   * Gets the address written with `addressPrefix`, while the row may show it as the entry's origin
   * chain writes it.
   */
  onPick: (address: string) => void;
  onClose: () => void;
}

const groupTitles = (): Record<AddressGroup, string> => ({
  wallet: i18n.addressBook.typeWallet,
  contact: i18n.addressBook.typeContact,
  recent: i18n.addressBook.typeRecent,
});

const renderNoResults = () => (
  <EmptyList
    icon={MagnifyingGlassIcon}
    title={i18n.emptyScreen.selectorEmptyTitle}
    message={i18n.emptyScreen.selectorEmptyMessage}
  />
);

export function AddressBookList({ addressPrefix, networkGenesisHash, value, onPick, onClose }: AddressBookListProps) {
  const sources = useSelector((state: KitState) => state.accountState);
  const chain = useChainInfo(undefined, networkGenesisHash);
  const formatAddress = useFormatAddress(addressPrefix);
  const titles = groupTitles();

  return (
    <FlatListScreen
      title={i18n.header.addressBook}
      placeholder={i18n.placeholder.searchAddressBook}
      onPressBack={onClose}
      items={collectItems(sources, chain?.slug ?? '', networkGenesisHash)}
      sortFunction={compareItems}
      searchFunction={searchItems}
      filterFunction={filterContacts}
      isShowFilterBtn
      filterOptions={ADDRESS_GROUPS.map((group) => ({ label: titles[group], value: group }))}
      grouping={{
        // The group becomes the section's title, hence the casts back to `AddressGroup`.
        groupBy: ({ group }) => group,
        // Compares places in `ADDRESS_GROUPS`: wallet 0, contact 1, recent 2, so wallet against
        // recent gives -2 and wallet comes first.
        sortSection: (a, b) => placeOf(a) - placeOf(b),
        renderSectionHeader: ({ section }) => (
          <AddressSectionHeader title={titles[section.title as AddressGroup]} count={section.data.length} />
        ),
      }}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <AddressBookRow
            item={item}
            address={formatAddress(item)}
            value={value}
            onPress={() => onPick(reformatAddress(item.address, addressPrefix))}
          />
        </View>
      )}
      reusesRows
      renderListEmptyComponent={renderNoResults}
    />
  );
}

/**
 * A title outside `ADDRESS_GROUPS` would give -1 and sort before the wallet section.
 */
const placeOf = ({ title }: Section<AddressBookItem>) => ADDRESS_GROUPS.indexOf(title as AddressGroup);

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, marginBottom: 8 } });
