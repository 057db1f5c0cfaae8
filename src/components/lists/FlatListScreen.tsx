import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextInputInstance, type ViewStyle } from 'react-native';
import { NoInternetScreen } from '@/components/empty-states/NoInternetScreen';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { FilterModal } from '@/components/select-modal/FilterModal';
import type { FilterOption } from '@/components/select-modal/FilterSelectItem';
import type { SelectionMap } from '@/components/select-modal/selectionMap';
import { useFilterModal } from '@/components/select-modal/useFilterModal';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { LazyFlatList } from './LazyFlatList';
import { LazySectionList } from './LazySectionList';
import type { Grouping, LazyFlatListProps } from './listProps';
import { Search } from './Search';

/** The right button of the header: it shows when it has an icon or a title. */
export interface RightIconOption {
  icon?: PhosphorIcon;
  title?: string;
  disabled?: boolean;
  color?: string;
  onPress?: () => void;
}

export interface FlatListScreenProps<Item> extends Omit<LazyFlatListProps<Item>, 'searchString' | 'selectedFilters'> {
  title?: string;
  titleTextAlign?: 'left' | 'center';
  /** Puts the cursor into the search box soon after the screen shows. */
  autoFocus?: boolean;
  onPressBack?: () => void;
  showLeftBtn?: boolean;
  leftButtonDisabled?: boolean;
  /** False: the content alone, without header and frame. */
  withSubHeader?: boolean;
  isShowMainHeader?: boolean;
  headerContent?: () => ReactElement;
  rightIconOption?: RightIconOption;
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
  beforeListItem?: ReactNode;
  afterListItem?: ReactNode;
  style?: StyleProp<ViewStyle>;
  androidKeyboardVerticalOffset?: number;
}

/** A screen with a searchable list. */
export function FlatListScreen<Item>({
  title,
  titleTextAlign,
  autoFocus = true,
  onPressBack,
  showLeftBtn = true,
  leftButtonDisabled = false,
  withSubHeader = true,
  isShowMainHeader,
  headerContent,
  rightIconOption,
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
  style,
  androidKeyboardVerticalOffset,
  ...listProps
}: FlatListScreenProps<Item>) {
  const [searchString, setSearchString] = useState(defaultSearchString);
  const searchRef = useRef<TextInputInstance>(null);
  const filter = useFilterModal(defaultSelectionMap);

  useEffect(() => {
    const focusing = setTimeout(() => autoFocus && searchRef.current?.focus(), 200);
    return () => clearTimeout(focusing);
  }, [autoFocus]);

  const renderList = () => {
    if (!isNetConnected) {
      return <NoInternetScreen />;
    }
    if (isLoadingData) {
      return null;
    }
    const narrowedListProps = { ...listProps, searchString, selectedFilters: filter.selectedFilters };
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

  const content = (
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
  if (!withSubHeader) {
    return content;
  }
  return (
    <ContainerWithSubHeader
      title={title}
      titleTextAlign={titleTextAlign}
      headerContent={headerContent}
      isShowMainHeader={isShowMainHeader}
      showLeftBtn={showLeftBtn}
      disabled={leftButtonDisabled}
      onPressBack={() => {
        searchRef.current?.blur();
        onPressBack?.();
      }}
      rightIcon={rightIconOption?.icon}
      rightButtonTitle={rightIconOption?.title}
      disableRightButton={rightIconOption?.disabled}
      rightIconColor={rightIconOption?.color}
      onPressRightIcon={() => {
        dismissKeyboard();
        setTimeout(() => rightIconOption?.onPress?.(), 100);
      }}
      androidKeyboardVerticalOffset={androidKeyboardVerticalOffset}
      style={[styles.frame, style]}
    >
      {content}
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%' },
  search: { marginTop: 10, marginHorizontal: 16 },
});
