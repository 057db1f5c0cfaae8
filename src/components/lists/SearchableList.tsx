/*
 * Holds the search text and the chosen filters, and hands both to the list, which does the
 * narrowing. Typing changes `searchString` and so redraws the list; filters come the same way from
 * the modal through `useFilterModal`. With `grouping` the items go to the list with sections,
 * otherwise to the flat one. The search box and the filters stay in place while the list is
 * loading or offline.
 */
import { useEffect, useState, type ReactNode, type RefObject } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { NoInternetScreen } from '@/components/empty-states/NoInternetScreen';
import { FilterModal } from '@/components/select-modal/FilterModal';
import type { FilterOption } from '@/components/select-modal/FilterSelectItem';
import type { SelectionMap } from '@/components/select-modal/selectionMap';
import { useFilterModal } from '@/components/select-modal/useFilterModal';
import { i18n } from '@/i18n/i18n';
import { LazyFlatList } from './LazyFlatList';
import { LazySectionList } from './LazySectionList';
import type { Grouping, LazyFlatListProps } from './listProps';
import { Search } from './Search';

export interface SearchableListProps<Item> extends Omit<LazyFlatListProps<Item>, 'searchString' | 'selectedFilters'> {
  /** Puts the cursor into the search box soon after the list shows. */
  autoFocus?: boolean;
  withSearchInput?: boolean;
  placeholder?: string;
  defaultSearchString?: string;
  searchMarginBottom?: number;
  isShowFilterBtn?: boolean;
  filterOptions?: FilterOption[];
  /** The filters that are ticked and applied from the start. */
  defaultSelectionMap?: SelectionMap;
  /** Draws the items in sections. */
  grouping?: Grouping<Item>;
  /** While true the place of the list stays empty. */
  isLoadingData?: boolean;
  isNetConnected?: boolean;
  /**
   * Stands above the search box, not between it and the list.
   */
  beforeListItem?: ReactNode;
  afterListItem?: ReactNode;
}

/** A search box, the list that it narrows, and the filters. */
export function SearchableList<Item>({
  searchRef,
  autoFocus = true,
  withSearchInput = true,
  placeholder = i18n.common.search,
  defaultSearchString = '',
  searchMarginBottom = 16,
  isShowFilterBtn,
  filterOptions = [],
  defaultSelectionMap,
  grouping,
  isLoadingData = false,
  isNetConnected = true,
  beforeListItem,
  afterListItem,
  ...listProps
}: SearchableListProps<Item> & { searchRef: RefObject<TextInputInstance | null> }) {
  // The default counts on the first render only; a later change of the prop doesn't touch the
  // text.
  const [searchString, setSearchString] = useState(defaultSearchString);
  const filter = useFilterModal(defaultSelectionMap);

  useEffect(() => {
    // The ref is read when the time is up, so a search box that isn't drawn is simply skipped.
    const focusing = setTimeout(() => autoFocus && searchRef.current?.focus(), 200);
    // Leaving the screen within the 200 ms cancels the focus.
    return () => clearTimeout(focusing);
  }, [autoFocus, searchRef]);

  const renderList = () => {
    // Comes before the loading check, so being offline shows even while data is awaited.
    if (!isNetConnected) return <NoInternetScreen />;
    if (isLoadingData) return null;
    const narrowedListProps = { ...listProps, searchString, selectedFilters: filter.selectedFilters };
    // The section list has other names for the sort and the style. Without a `sortFunction` it
    // keeps the order of the items, whereas the flat list falls back to `defaultSortFunc`;
    // `numberColumns` and `isShowListWrapper` do nothing here.
    return grouping ? (
      <LazySectionList
        {...narrowedListProps}
        sortItemFunction={listProps.sortFunction}
        groupBy={grouping.groupBy}
        sortSectionFunction={grouping.sortSection}
        renderSectionHeader={grouping.renderSectionHeader}
        listStyle={listProps.flatListStyle}
      />
    ) : (
      <LazyFlatList {...narrowedListProps} />
    );
  };

  return (
    <>
      {beforeListItem}
      {withSearchInput && (
        <Search
          searchRef={searchRef}
          placeholder={placeholder}
          searchText={searchString}
          onSearch={setSearchString}
          onClearSearchString={() => setSearchString('')}
          isShowFilterBtn={isShowFilterBtn}
          onPressFilterBtn={filter.openFilterModal}
          style={[styles.search, { marginBottom: searchMarginBottom }]}
        />
      )}
      {renderList()}
      {afterListItem}
      {filterOptions.length > 0 && (
        <FilterModal
          options={filterOptions}
          optionSelectionMap={filter.filterSelectionMap}
          onChangeOption={filter.onChangeFilterOption}
          onApplyFilter={filter.onApplyFilter}
          filterModalRef={filter.filterModalRef}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ search: { marginTop: 10, marginHorizontal: 16 } });
