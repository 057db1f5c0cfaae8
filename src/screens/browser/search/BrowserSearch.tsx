import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { addLazy, removeLazy } from '@/base/addLazy';
import { Search } from '@/components/lists/Search';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import type { ScreenProps } from '@/core/navigation/routes';
import type { SiteInfo } from '@/core/store/records/browser';
import { createNewTab } from '@/core/store/slices/browser';
import { dispatch, useAppSelector } from '@/core/store/store';
import { useGetDAppList } from '@/core/store/useGetDAppList';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { navigateAndClearCurrentScreenHistory } from './navigateAndClearCurrentScreenHistory';
import { SearchResults } from './SearchResults';
import { buildSections, getFirstSearchItem } from './searchSections';

const LAZY_KEY = 'searchBrowser';
/** In ms: the screen slides in without its lists. */
const FIRST_LISTS = 200;

/** Finds the next page: by its address, on the web, among visited sites and known dApps. */
export function BrowserSearch({ route, navigation }: ScreenProps<'BrowserSearch'>) {
  const history = useAppSelector(({ browser }) => browser.history);
  const { dApps } = useGetDAppList().browserDApps;
  const [text, setText] = useState('');
  /** The lists follow the typing at a distance. */
  const [searched, setSearched] = useState<string>();

  useEffect(() => {
    const opening = setTimeout(() => setSearched((last) => last ?? ''), FIRST_LISTS);
    return () => {
      clearTimeout(opening);
      removeLazy(LAZY_KEY);
    };
  }, []);

  const search = (typed: string) => {
    setText(typed);
    addLazy(LAZY_KEY, () => setSearched(typed));
  };

  const open = ({ url, name }: SiteInfo) => {
    if (route.params?.isOpenNewTab) dispatch(createNewTab(url));
    navigateAndClearCurrentScreenHistory(navigation, 'BrowserSearch', 'BrowserTabsManager', { url, name });
  };

  return (
    <SubScreenContainer navigation={navigation} title={i18n.header.search}>
      <Search
        autoFocus
        placeholder={i18n.placeholder.searchWebsite}
        searchText={text}
        onSearch={search}
        onClearSearchString={() => search('')}
        autoCapitalize="none"
        keyboardType={platformName === 'ios' ? 'web-search' : 'url'}
        returnKeyType="go"
        // What has been typed counts, not the lists, which may be behind.
        onSubmitEditing={() => text !== '' && open(getFirstSearchItem(text))}
        style={styles.search}
      />
      {searched !== undefined && <SearchResults sections={buildSections(searched, history, dApps)} onOpen={open} />}
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ search: { marginTop: 10, marginHorizontal: 16, marginBottom: 8 } });
