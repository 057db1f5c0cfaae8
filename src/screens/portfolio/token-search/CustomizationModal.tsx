/*
 * Lets the user choose what the token list shows, in a sheet with one switch for zero balances and
 * one for each network. The switches hold no state of their own: they show what the store and
 * `useListedNetworks` say, and a press only sends a request for the opposite. The list has its own
 * loading state, which follows `modalVisible` with a short delay. Closing runs through the sheet's
 * ref, whether it starts from the back button, the header or the way to the import screen.
 */
import { useNavigation } from '@react-navigation/native';
import { MagnifyingGlassIcon, WalletIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { QlFullSizeModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { NetworkAndTokenToggleItem } from '@/components/toggle-items/NetworkAndTokenToggleItem';
import { ToggleItem } from '@/components/toggle-items/ToggleItem';
import { networkSwitch } from '@/core/chains/networkSwitch';
import { isSwitchedOn } from '@/core/chains/processChainMap';
import type { ChainInfoWithStateAndStatus } from '@/core/chains/useChainInfoWithStateAndStatus';
import { useListedNetworks } from '@/core/chains/useListedNetworks';
import { updateShowZeroBalanceState } from '@/core/feeds/settings';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface CustomizationModalProps {
  modalVisible: boolean;
  /**
   * Handed on to the modal and not called here; `close` speaks to the sheet instead.
   */
  setVisible: (isVisible: boolean) => void;
}

/** In ms: the sheet comes in and goes without waiting for its list. */
const LIST_DELAY = 100;

/**
 * Upper and lower case are alike: 'NET' finds 'Testnet'. A network without a name is dropped by
 * any search text, the empty one included, because there is nothing to compare.
 */
const searchNetworks = (networks: ChainInfoWithStateAndStatus[], searchText: string) =>
  networks.filter(({ name }) => name?.toLowerCase().includes(searchText.toLowerCase()));

/** What the token list shows: tokens without a balance or not, and the tokens of which networks. */
export function CustomizationModal({ modalVisible, setVisible }: CustomizationModalProps) {
  const navigation = useNavigation();
  const theme = useQuilletTheme().qlThemes;
  // The switch sends the negation of this value and changes its look only when the setting itself
  // has changed.
  const isShowZeroBalance = useAppSelector(({ settings }) => settings.isShowZeroBalance);
  // `pending` is looked up by slug. Any entry locks that network's switch, even one that is
  // `false`, because the test is for `undefined`; this keeps a second press from starting another
  // change meanwhile. `isSwitchedOn` gets the entries too, while `flip` is given the network's own
  // `active`, or `false` where that is missing.
  const { networks, pending } = useListedNetworks();
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();

  // Starts as true, so the first opening shows the loading state and not a long list.
  const [isLoading, setIsLoading] = useState(true);
  // Opening clears the loading state after 100 ms, and closing sets it again after the same time,
  // ready for the next opening. If the sheet is opened and closed within 100 ms, the cleanup drops
  // the first timer and only the last state counts. It also stops the timer when the component
  // goes away.
  useEffect(() => {
    const timer = setTimeout(() => setIsLoading(!modalVisible), LIST_DELAY);
    return () => clearTimeout(timer);
  }, [modalVisible]);

  // Offered by the empty list, when no network matches. The sheet is told to close before the next
  // screen is asked for.
  const openImport = () => {
    close();
    navigation.navigate('ImportNetwork');
  };
  const labelStyle = [styles.label, { color: theme.colorTextLight3 }];
  return (
    <QlFullSizeModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setVisible}
      modalBaseV2Ref={sheet}
      onBackButtonPress={close}
    >
      <FlatListScreen
        title={i18n.header.customizeAssetDisplay}
        placeholder={i18n.placeholder.networkName}
        autoFocus={false}
        onPressBack={close}
        items={networks}
        loading={isLoading}
        flatListStyle={styles.list}
        searchFunction={searchNetworks}
        beforeListItem={
          <View style={styles.settings}>
            <Typography.Text size="sm" style={labelStyle}>
              {i18n.customization.balance}
            </Typography.Text>
            <ToggleItem
              label={i18n.customization.showZeroBalance}
              isEnabled={isShowZeroBalance}
              onValueChange={() => updateShowZeroBalanceState(!isShowZeroBalance)}
              backgroundIcon={WalletIcon}
              backgroundIconColor={theme['green-6']}
            />
            <Typography.Text size="sm" style={labelStyle}>
              {i18n.customization.networks}
            </Typography.Text>
          </View>
        }
        renderItem={({ item }) => (
          <NetworkAndTokenToggleItem
            itemKey={item.slug}
            itemName={item.name}
            connectionStatus={item.connectionStatus}
            isEnabled={isSwitchedOn(item, pending)}
            isDisableSwitching={ownValue(pending, item.slug) !== undefined}
            onValueChange={() => void networkSwitch.flip(item.slug, item.active ?? false)}
          />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={MagnifyingGlassIcon}
            title={i18n.emptyScreen.networkSettingsTitle}
            message={i18n.emptyScreen.networkSettingsMessage}
            addBtnLabel={i18n.header.importNetwork}
            onPressAddBtn={openImport}
          />
        )}
      />
    </QlFullSizeModal>
  );
}

/**
 * The settings have their own side space because they are passed to the list screen as a separate
 * element; `list` is the style of the list itself.
 */
const styles = StyleSheet.create({
  settings: { paddingHorizontal: 16, paddingTop: 16 },
  label: { paddingBottom: 8 },
  list: { paddingHorizontal: 4 },
});
