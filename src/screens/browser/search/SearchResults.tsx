import { FlatList, StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { browserListItemHeight, browserListSeparator } from '@/components/listSizes';
import type { SiteInfo } from '@/core/store/records/browser';
import { clearHistory } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BrowserItem } from '../lists/BrowserItem';
import { BrowserSearchItem } from './BrowserSearchItem';
import type { SearchItem, SearchSection, SiteItem } from './searchSections';

interface SearchResultsProps {
  sections: SearchSection[];
  onOpen: (site: SiteInfo) => void;
}

type Row = { title: SearchSection['kind'] } | { item: SearchItem | SiteItem };

const rowHeight = browserListItemHeight + browserListSeparator;
const titleHeight = 44;

const isTitle = (row: Row) => 'title' in row;
const toRows = ({ kind, items }: SearchSection): Row[] => [{ title: kind }, ...items.map((item) => ({ item }))];

/** The sections, whose titles stay in sight while their rows pass. */
export function SearchResults({ sections, onOpen }: SearchResultsProps) {
  const rows = sections.flatMap(toRows);
  const titles = rows.flatMap((row, index) => (isTitle(row) ? [index] : []));
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => ('title' in row ? row.title : `${row.item.id}${row.item.url}`)}
      renderItem={({ item: row }) =>
        'title' in row ? <SectionTitle kind={row.title} /> : <ResultRow item={row.item} onOpen={onOpen} />
      }
      stickyHeaderIndices={titles}
      getItemLayout={(_, index) => {
        const titlesAbove = titles.filter((place) => place < index).length;
        const offset = titlesAbove * titleHeight + (index - titlesAbove) * rowHeight;
        return { length: titles.includes(index) ? titleHeight : rowHeight, offset, index };
      }}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

function SectionTitle({ kind }: { kind: SearchSection['kind'] }) {
  const { colorBgDefault, colorTextLight1 } = useQuilletTheme().qlThemes;
  const titles = { search: i18n.common.search, history: i18n.common.history, recommend: i18n.browser.recommended };
  return (
    <View style={[styles.title, { backgroundColor: colorBgDefault }]}>
      <Typography.Text style={[FontSemiBold, { color: colorTextLight1 }]}>{titles[kind]}</Typography.Text>
      {kind === 'history' && (
        <Button type="ghost" size="xs" onPress={() => dispatch(clearHistory())}>
          {i18n.browser.clearHistory}
        </Button>
      )}
    </View>
  );
}

function ResultRow({ item, onOpen }: { item: SearchItem | SiteItem; onOpen: SearchResultsProps['onOpen'] }) {
  const { name, url } = item;
  const open = () => onOpen(item);
  if ('subtitle' in item) {
    const subtitle = item.subtitle === 'search engine' ? i18n.browser.searchWithDuckduckgo : item.subtitle.host;
    return <BrowserSearchItem title={name} subtitle={subtitle} style={styles.row} onPress={open} />;
  }
  return <BrowserItem logo={item.icon} title={name} url={url} tags={item.tags} style={styles.row} onPress={open} />;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  row: { marginBottom: browserListSeparator },
  title: { height: titleHeight, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
