import { StyleSheet } from 'react-native';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { TabPages } from '@/components/tab-pages/TabPages';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGetDAppList } from '@/core/store/useGetDAppList';
import { i18n } from '@/i18n/i18n';
import { BrowserListByCategory } from './BrowserListByCategory';
import { FakeSearchInput } from './FakeSearchInput';
import { ALL_CATEGORIES } from './findListItems';

/** All favourites or all published dApps, by category. */
export function BrowserListByTabview({ route, navigation }: ScreenProps<'BrowserListByTabview'>) {
  const { type } = route.params;
  const { dAppCategories = [] } = useGetDAppList().browserDApps;
  return (
    <SubScreenContainer
      navigation={navigation}
      title={type === 'BOOKMARK' ? i18n.browser.favorite : i18n.browser.recommended}
    >
      <FakeSearchInput style={styles.search} onPress={() => navigation.navigate('BrowserSearch')} />
      <TabPages
        tabs={[{ slug: ALL_CATEGORIES, name: i18n.common.all }, ...dAppCategories]}
        renderPage={(slug) => <BrowserListByCategory category={slug} navigationType={type} />}
      />
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ search: { marginTop: 10, marginHorizontal: 16 } });
