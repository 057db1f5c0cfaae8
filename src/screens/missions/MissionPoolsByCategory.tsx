/*
 * Lists the missions of one category and opens the details of the one that is pressed. The
 * missions come from the store and are filtered by category here, while the filter by name is
 * handed to the list together with the search string. A press stores the mission and raises a
 * flag, and the modal beside the list is drawn from these two.
 */
import { GlobeHemisphereWestIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { LazyFlatList } from '@/components/lists/LazyFlatList';
import { missionPoolItemHeight, missionPoolSeparator } from '@/components/listSizes';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { findByCategory, findByName, type MissionCategoryType } from './findMissions';
import { MissionPoolDetailModal } from './MissionPoolDetailModal';
import { MissionPoolHorizontalItem } from './MissionPoolHorizontalItem';

/**
 * The step from the top of one row to the next, margin included. The list takes offsets from it
 * instead of measuring, so row 3 starts at three times this value.
 */
const rowHeight = missionPoolItemHeight + missionPoolSeparator;

export interface MissionPoolsByCategoryProps {
  category: MissionCategoryType;
  searchString: string;
}

export function MissionPoolsByCategory({ category, searchString }: MissionPoolsByCategoryProps) {
  const missions = useAppSelector(({ missionPool }) => missionPool.missions);
  // Stays set after closing, so the modal remains mounted and only its flag changes. It holds the
  // mission as it was when pressed; a later change in the store does not reach it.
  const [chosen, setChosen] = useState<MissionPoolInfo>();
  const [isDetailVisible, setIsDetailVisible] = useState(false);
  const showDetail = (mission: MissionPoolInfo) => {
    Keyboard.dismiss();
    setChosen(mission);
    setIsDetailVisible(true);
  };
  // The index is part of each row's key, so two missions with the same id do not clash.
  return (
    <>
      <LazyFlatList
        items={findByCategory(missions, category)}
        searchString={searchString}
        searchFunction={findByName}
        renderItem={({ item, index }) => (
          <MissionPoolHorizontalItem key={`${index} ${item.id}`} data={item} onPressItem={() => showDetail(item)} />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={GlobeHemisphereWestIcon}
            title={i18n.emptyScreen.missionPoolsEmptyTitle}
            message={i18n.emptyScreen.missionPoolsEmptyMessage}
          />
        )}
        getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        flatListStyle={styles.list}
      />
      {chosen && (
        <MissionPoolDetailModal modalVisible={isDetailVisible} setVisible={setIsDetailVisible} data={chosen} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16 } });
