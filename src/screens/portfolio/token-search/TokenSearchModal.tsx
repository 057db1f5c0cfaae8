/*
 * Lets the user find a token in a full-size chooser and reports the record of the pressed row.
 * FullSizeSelectModal receives the items together with the filter, the row and the empty state as
 * callbacks. The parent supplies tokenSearchRef, through which this component can close the
 * chooser as well. From the empty state the user can go on to the import screen.
 */
import { useNavigation } from '@react-navigation/native';
import { CoinsIcon } from 'phosphor-react-native';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { EmptyList } from '@/components/empty-states/EmptyList';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';
import { itemWrapperStyle } from '../token-rows/itemWrapperStyle';
import { TokenBalanceItem } from '../token-rows/TokenBalanceItem';

export interface TokenSearchModalProps {
  items: TokenBalanceInfo[];
  isShowBalance: boolean;
  /** Also closes the search. */
  onSelectItem: (token: TokenBalanceInfo) => void;
  /**
   * Handed to the chooser as its ref and read in openImport. While current is null, closing is
   * skipped and the navigation still happens.
   */
  tokenSearchRef: RefObject<ChooserHandle | null>;
}

/**
 * No choice is remembered here, since a press goes straight to onSelectItem. One shared object
 * keeps the prop the same on each render.
 */
const noneSelected = {};

/**
 * Both sides are lower-cased, so "dO" finds DOT. Only the symbol is compared, so typing a chain's
 * name does not find its tokens.
 */
const searchTokens = (tokens: TokenBalanceInfo[], searchText: string) =>
  tokens.filter(({ symbol }) => symbol.toLowerCase().includes(searchText.toLowerCase()));

/** All tokens of the current account, to be found by their symbols. */
export function TokenSearchModal({ items, isShowBalance, onSelectItem, tokenSearchRef }: TokenSearchModalProps) {
  const navigation = useNavigation();
  const openImport = () => {
    // Navigating alone would not tell the chooser to close, so this comes first.
    tokenSearchRef.current?.onCloseModal();
    navigation.navigate('ImportToken');
  };
  return (
    <FullSizeSelectModal
      ref={tokenSearchRef}
      selectModalType="single"
      items={items}
      selectedValueMap={noneSelected}
      isShowInput={false}
      title={i18n.header.selectToken}
      placeholder={i18n.placeholder.searchToken}
      searchFunc={searchTokens}
      renderCustomItem={({ item }) => (
        <View style={styles.side}>
          <View style={styles.item}>
            <TokenBalanceItem {...item} isShowBalance={isShowBalance} onPress={() => onSelectItem(item)} />
          </View>
        </View>
      )}
      renderListEmptyComponent={() => (
        <EmptyList
          icon={CoinsIcon}
          title={i18n.emptyScreen.tokenEmptyTitle}
          message={i18n.emptyScreen.tokenEmptyMessage}
          addBtnLabel={i18n.header.importToken}
          onPressAddBtn={openImport}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  side: { paddingHorizontal: 16 },
  item: { ...itemWrapperStyle, backgroundColor: ColorMap.backgroundSecondary },
});
