/*
 * Shows a search field above tabs of missions, one tab for all of them and one for each status.
 * The search string is kept here, above the tabs, so one search holds for all of them. The slug of
 * a tab is passed to its page as the category to filter by.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Search } from '@/components/lists/Search';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { TabPages } from '@/components/tab-pages/TabPages';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import type { MissionCategoryType } from './findMissions';
import { MissionPoolsByCategory } from './MissionPoolsByCategory';
import { tagStatusMap } from './missionTags';

/**
 * The order here is the order of the tabs after the first.
 */
const statuses = ['upcoming', 'live', 'claimable', 'archived'] as const;

/** The campaigns of the service by their status. */
export function MissionPoolsByTabview({ navigation }: ScreenProps<'MissionPoolsByTabview'>) {
  const [searchString, setSearchString] = useState('');
  // The slugs are cast to `MissionCategoryType` when a page is drawn, so the compiler does not
  // notice one added here that is no category. Its page would match no mission and stay empty.
  const tabs = [
    { slug: 'all', name: i18n.common.all },
    ...statuses.map((slug) => ({ slug, name: tagStatusMap[slug].name })),
  ];
  return (
    <SubScreenContainer navigation={navigation} title={i18n.header.missionPools}>
      <Search
        placeholder={i18n.placeholder.campaignName}
        searchText={searchString}
        onSearch={setSearchString}
        onClearSearchString={() => setSearchString('')}
        style={styles.search}
      />
      <TabPages
        tabs={tabs}
        renderPage={(slug) => (
          <MissionPoolsByCategory category={slug as MissionCategoryType} searchString={searchString} />
        )}
      />
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ search: { marginTop: 10, marginHorizontal: 16 } });
