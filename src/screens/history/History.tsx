/*
 * Shows the transaction history of one address on one chain, grouped by day, with a filter and a
 * detail view. The selection, from the route or the selectors, passes through chooseChain, and the
 * resulting chain and address decide which items useHistoryItems supplies. These become shown
 * items, which feed both the list and the detail view. Day sections are keyed by a string that
 * carries a sortable date and the visible heading, so grouping, sorting and heading depend on its
 * format.
 */
import { FadersHorizontalIcon, ListBulletsIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { customFormatDate } from '@/base/dates/customFormatDate';
import { ownValue } from '@/base/ownValue';
import { _isChainEvmCompatible } from '@/chain-registry/chains';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { Typography } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { LazySectionList } from '@/components/lists/LazySectionList';
import type { Section } from '@/components/lists/listProps';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { FilterModal } from '@/components/select-modal/FilterModal';
import { useFilterModal } from '@/components/select-modal/useFilterModal';
import { useNetworkModes } from '@/core/assets/useNetworkModes';
import { useChainInfoWithState } from '@/core/chains/useChainInfoWithState';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import type { ScreenProps } from '@/core/navigation/routes';
import { useLaterResult } from '@/core/rendering/useLaterResult';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { chooseChain, findLedgerChainOfSelectedAccount, getChainOptions } from './chainChoice';
import { HistoryDetailModal } from './detail/HistoryDetailModal';
import { filterHistory, getFilterOptions } from './filters';
import { formatHistoryDate } from './formatHistoryDate';
import { HistoryItem } from './HistoryItem';
import { HistoryAccountSelector, HistoryChainSelector } from './HistorySelectors';
import { type ShownItem, toShownItems } from './shownItems';
import { createTitles } from './titles';
import { useHistoryDetail } from './useHistoryDetail';
import { useHistoryItems } from './useHistoryItems';
import { useHistorySelection } from './useHistorySelection';

/**
 * A missing time counts as 0 and so sinks to the end. With times 200 and 100 the result is 100 -
 * 200 = -100, which puts the 200 first.
 */
const newestFirst = (a: TransactionHistoryItem, b: TransactionHistoryItem) => (b.time || 0) - (a.time || 0);

/** Sorts by day; what has no time comes last. */
const getDayKey = ({ time }: TransactionHistoryItem, language: string): string =>
  `${(time && customFormatDate(time, '#YYYY#-#MM#-#DD#')) || '0000'}|${formatHistoryDate(time, language, 'list')}`;

/**
 * Titles are the keys from getDayKey. They begin with year, month and day, so comparing them as
 * text in reverse gives the latest day first, and the key starting with 0000 comes last. The
 * heading after the bar is part of the key too: two items of one day share a section only if their
 * headings are equal.
 */
const lastDayFirst = (a: Section<ShownItem>, b: Section<ShownItem>) => b.title.localeCompare(a.title);

/** The transactions of one account on one chain. */
export function History({ route, navigation }: ScreenProps<'History'>) {
  // The route may come without parameters; all three are then undefined.
  const { chain: chainParam, address: addressParam, transactionId } = route.params ?? {};
  const { padding } = useQuilletTheme().qlThemes;
  const { accounts, currentAccount, isAllAccount } = useAppSelector(({ accountState }) => accountState);
  const { language, isShowBalance } = useAppSelector(({ settings }) => settings);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const chains = useChainInfoWithState();
  const modes = useNetworkModes('testnet');
  const filters = useFilterModal();
  const accountSelector = useRef<ChooserHandle>(null);
  const chainSelector = useRef<ChooserHandle>(null);

  const { selectedAddress, setSelectedAddress, selectedChain, setSelectedChain } = useHistorySelection(
    chainParam,
    addressParam,
  );
  // Without an address there is nothing to choose from: chooseChain then returns the selected
  // chain as it is, and the chain selector is disabled. The chain from the route is passed along
  // so that it can be chosen even when it is not among the usual ones.
  const options = selectedAddress ? getChainOptions(chains, modes, chainParam) : [];
  // Stays undefined for accounts that are not on a hardware device, and for those whose genesis
  // hashes match no known chain.
  const ledgerChain = findLedgerChainOfSelectedAccount(accounts, selectedAddress, chainInfoMap);
  // Derived on each render and not written back to selectedChain. If Ethereum is in test mode, for
  // example, a selected 'ethereum' that the route did not ask for is not among the options, and an
  // Ethereum address gets 'sepolia_ethereum' instead. Everything below must use this chain, or the
  // list and the selector would disagree.
  const chain = chooseChain({
    chain: selectedChain,
    address: selectedAddress,
    ledgerChain,
    options,
    modes,
    chainInfoMap,
  });
  const chainInfo = ownValue(chainInfoMap, chain);

  // The chain may be absent from the map, so the lookup result is tested before it is passed on;
  // an unknown chain counts as not EVM compatible.
  const isEvm = chainInfo !== undefined && _isChainEvmCompatible(chainInfo);
  // A filter looks through all: what it finds may lie far back.
  const isFiltered = filters.selectedFilters.length > 0;
  const { items, isLoading, loadOlder } = useHistoryItems(chain, selectedAddress, isEvm, isFiltered);
  const currentAddress = currentAccount?.address ?? '';
  // The function is passed, not called, so React runs it once per mount. The same object then
  // serves each render and does not by itself change the argument list below.
  const [titles] = useState(createTitles);
  // The list holds the arguments of toShownItems in order. Language is among them, so that texts
  // made for the items can follow a change of language.
  const shownItems = useLaterResult(toShownItems, [items, currentAddress, accounts, titles, language], []);
  const detail = useHistoryDetail(shownItems, currentAddress, { chain: chainParam, transactionId });

  // Mirrors chooseChain, which returns the Ledger chain for an address that is not an Ethereum
  // one, whatever was selected. A choice would have no effect there, so the selector is disabled.
  // Ethereum accounts on a Ledger device remain free to choose among the options.
  const isBoundToLedgerChain = ledgerChain !== undefined && ledgerChain !== 'ethereum';
  return (
    <ContainerWithSubHeader
      title={i18n.header.history}
      onPressBack={navigation.goBack}
      rightIcon={FadersHorizontalIcon}
      rightIconLabel={i18n.header.filter}
      onPressRightIcon={() => {
        // The keyboard is told to close first and the filter opens 100 ms later, so the two
        // movements do not start together.
        dismissKeyboard();
        setTimeout(filters.openFilterModal, 100);
      }}
    >
      <View style={[styles.selectors, { paddingHorizontal: padding }]}>
        {isAllAccount && (
          <View style={styles.selector}>
            <HistoryAccountSelector
              items={accounts.filter(({ address }) => !isAccountAll(address))}
              value={selectedAddress}
              onSelectItem={({ address }) => setSelectedAddress(address)}
              disabled={isLoading}
              selectorRef={accountSelector}
            />
          </View>
        )}
        <View style={styles.selector}>
          <HistoryChainSelector
            items={options}
            value={chain}
            onSelectItem={({ slug }) => setSelectedChain(slug)}
            disabled={isLoading || options.length === 0 || isBoundToLedgerChain}
            selectorRef={chainSelector}
            loading={isLoading}
          />
        </View>
      </View>
      <LazySectionList
        items={shownItems}
        sortItemFunction={newestFirst}
        filterFunction={filterHistory}
        selectedFilters={filters.selectedFilters}
        groupBy={(item) => getDayKey(item, language)}
        sortSectionFunction={lastDayFirst}
        renderSectionHeader={({ section: { title } }) => <DayHeading day={title.split('|')[1] ?? ''} />}
        renderItem={({ item }) => (
          <HistoryItem item={item} isShowBalance={isShowBalance} onPress={() => detail.open(item)} />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={ListBulletsIcon}
            title={i18n.emptyScreen.historyEmptyTitle}
            message={i18n.emptyScreen.historyEmptyMessage}
          />
        )}
        listStyle={{ paddingHorizontal: padding }}
        onMissing={loadOlder}
        reusesRows
      />
      <FilterModal
        options={getFilterOptions()}
        optionSelectionMap={filters.filterSelectionMap}
        onChangeOption={filters.onChangeFilterOption}
        onApplyFilter={filters.onApplyFilter}
        filterModalRef={filters.filterModalRef}
      />
      <HistoryDetailModal
        data={detail.item}
        modalVisible={detail.isVisible}
        setDetailModalVisible={detail.setIsVisible}
        onChangeModalVisible={detail.close}
      />
    </ContainerWithSubHeader>
  );
}

/**
 * Gets the part of the section title after the bar. Only the piece up to a second bar would arrive
 * here, so the text from formatHistoryDate must not contain one.
 */
function DayHeading({ day }: { day: string }) {
  const { colorTextLight3 } = useQuilletTheme().qlThemes;
  return (
    <Typography.Text size="sm" style={[FontMedium, styles.day, { color: colorTextLight3 }]}>
      {day}
    </Typography.Text>
  );
}

/**
 * The selectors share the row equally; the chain selector fills it when the account selector is
 * left out.
 */
const styles = StyleSheet.create({
  selectors: { flexDirection: 'row', gap: 8, paddingVertical: 8 },
  selector: { flex: 1 },
  day: { paddingVertical: 8 },
});
