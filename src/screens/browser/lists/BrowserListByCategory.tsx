import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { LazyFlatList } from '@/components/lists/LazyFlatList';
import { browserListItemHeight, browserListSeparator } from '@/components/listSizes';
import type { RootStackParamList } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { useGetDAppList } from '@/core/store/useGetDAppList';
import { BrowserItem } from './BrowserItem';
import { CategoryEmptyList } from './CategoryEmptyList';
import { findFavourites, findRecommended } from './findListItems';

export interface BrowserListByCategoryProps {
  /** A category's slug or "all". */
  category: string;
  navigationType: RootStackParamList['BrowserListByTabview']['type'];
}

const rowHeight = browserListItemHeight + browserListSeparator;

/** The favourites or the published dApps of one category. */
export function BrowserListByCategory({ category, navigationType }: BrowserListByCategoryProps) {
  const navigation = useNavigation();
  const { dApps = [] } = useGetDAppList().browserDApps;
  const bookmarks = useAppSelector(({ browser }) => browser.bookmarks);
  const items =
    navigationType === 'BOOKMARK' ? findFavourites(bookmarks, dApps, category) : findRecommended(dApps, category);
  return (
    <LazyFlatList
      items={items}
      renderItem={({ item: { id, title, name, url, icon, categories } }) => (
        <BrowserItem
          key={`${id}${url}`}
          logo={icon}
          title={title}
          url={url}
          tags={categories}
          style={styles.row}
          onPress={() => navigation.navigate('BrowserTabsManager', { url, name })}
        />
      )}
      renderListEmptyComponent={() => <CategoryEmptyList />}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      flatListStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  row: { marginBottom: browserListSeparator },
});
