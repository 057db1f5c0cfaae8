/*
 * Merges the saved contacts and the recent addresses into one list that can be searched, filtered
 * and split into sections, with sheets for adding and editing. The list is collected from the
 * store on each render, so a change that reaches the store shows up without a reload. A pressed
 * row is remembered first and its sheet is opened a moment later, while adding needs only a flag.
 */
import { MagnifyingGlassIcon, PencilSimpleIcon, PlusIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type AddressBookItem,
  collectSavedItems,
  compareItems,
  filterContacts,
  searchItems,
} from '@/components/address-book/addressBookItems';
import { AddressSectionHeader } from '@/components/address-book/AddressSectionHeader';
import { Icon } from '@/components/design-system-ui';
import { AccountItemBase } from '@/components/design-system-ui/account-item/AccountItemBase';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { LateAvatar } from '@/components/select-items/LateAvatar';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AddContactModal } from './AddContactModal';
import { EditContactModal } from './EditContactModal';

/** In ms: the keyboard is on its way out by then. */
const SHEET_DELAY = 100;

/** The people whom the user knows, and those to whom they have sent something lately. */
export function ManageAddressBook({ navigation }: ScreenProps<'ManageAddressBook'>) {
  const contacts = useAppSelector(({ accountState }) => accountState.contacts);
  const recent = useAppSelector(({ accountState }) => accountState.recent);
  const [isAdding, setIsAdding] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  // Undefined until the first row is pressed, and no edit sheet is mounted before that. It is not
  // cleared afterwards, so the sheet keeps its contact while it closes.
  const [chosen, setChosen] = useState<AddressBookItem>();

  // The order matters: the keyboard is sent away, then the item is set while the sheet is still
  // hidden, and only then is the sheet shown.
  const edit = (item: AddressBookItem) => {
    dismissKeyboard();
    setChosen(item);
    // Waiting also gives the sheet time to mount with `modalVisible` false on the first press, so
    // it sees a change from hidden to visible.
    setTimeout(() => setIsEditing(true), SHEET_DELAY);
  };
  // Filter labels and section headers both take their text from here, so they match. Any group
  // other than "recent" is titled as a contact.
  const titleOf = (group: string) => (group === 'recent' ? i18n.addressBook.typeRecent : i18n.addressBook.typeContact);

  return (
    <>
      <FlatListScreen
        title={i18n.header.manageAddressBook}
        placeholder={i18n.placeholder.searchAddressBook}
        autoFocus={false}
        onPressBack={() => navigation.goBack()}
        rightIconOption={{ icon: PlusIcon, label: i18n.header.addContact, onPress: () => setIsAdding(true) }}
        items={collectSavedItems({ contacts, recent })}
        sortFunction={compareItems}
        searchFunction={searchItems}
        filterFunction={filterContacts}
        isShowFilterBtn
        filterOptions={['recent', 'contact'].map((group) => ({ label: titleOf(group), value: group }))}
        grouping={{
          // Sections are keyed by the raw group, not by its translated title. `titleOf` and the
          // sorting rely on that: "recent" compared with "contact" is positive, which puts recent
          // addresses first in every language, while translated keys would make the order depend
          // on the wording.
          groupBy: ({ group }) => group,
          // Recent addresses first.
          sortSection: (a, b) => b.title.localeCompare(a.title),
          // `section.title` is still the raw group here and is translated only for display; the
          // count is that of the rows in this section.
          renderSectionHeader: ({ section }) => (
            <AddressSectionHeader title={titleOf(section.title)} count={section.data.length} />
          ),
        }}
        renderItem={({ item }) => <SavedAddress item={item} onPress={() => edit(item)} />}
        reusesRows
        renderListEmptyComponent={() => (
          <EmptyList
            icon={MagnifyingGlassIcon}
            title={i18n.emptyScreen.selectorEmptyTitle}
            message={i18n.emptyScreen.selectorEmptyMessage}
          />
        )}
      />
      <AddContactModal modalVisible={isAdding} setModalVisible={setIsAdding} />
      {chosen && <EditContactModal addressJson={chosen} modalVisible={isEditing} setModalVisible={setIsEditing} />}
    </>
  );
}

/**
 * The group decides the layout, not the presence of a name: a recent address is shown by its
 * shortened address, a contact by its name with the address.
 */
function SavedAddress({ item, onPress }: { item: AddressBookItem; onPress: () => void }) {
  const { sizeLG } = useQuilletTheme().qlThemes;
  // Shared by both layouts, so that the avatar, the pencil and the press behave alike in either
  // section.
  const row = {
    address: item.address,
    preventPrefix: true,
    leftItem: <LateAvatar address={item.address} size={sizeLG} />,
    onPress,
    rightItem: (
      <View style={styles.pencil}>
        <Icon phosphorIcon={PencilSimpleIcon} size="sm" />
      </View>
    ),
  };
  return (
    <View style={styles.row}>
      {item.group === 'recent' ? (
        <AccountItemBase {...row} addressPreLength={9} addressSufLength={11} customStyle={{ address: FontSemiBold }} />
      ) : (
        <AccountItemWithName {...row} accountName={item.name} />
      )}
    </View>
  );
}

/**
 * The fixed width keeps the pencils in one column across both kinds of row.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, marginBottom: 8 },
  pencil: { width: 40, alignItems: 'center' },
});
