import { ThumbsUpIcon } from 'phosphor-react-native';
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Icon, Typography } from '@/components/design-system-ui';
import type { Grouping, Section } from '@/components/lists/listProps';
import type { NominationPoolDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SortingSheet, type SortOption } from '../SortingSheet';
import { useTargetDetails } from '../useTargetDetails';
import { useTargetList } from '../useTargetList';
import { PoolSelectorDetailModal } from './PoolSelectorDetailModal';
import { PoolSelectorField } from './PoolSelectorField';
import { PoolListGroup, PoolSortKey, sortPools } from './sortPools';
import { StakingPoolItem } from './StakingPoolItem';

export interface TargetSelectorHandle {
  onOpenModal: () => void;
}

export interface PoolChooserProps {
  ref?: Ref<TargetSelectorHandle>;
  label: string;
  pools: NominationPoolDataType[];
  chain: string;
  /** They come first, under a title of their own. */
  recommendIds?: readonly number[];
  selectedPool: NominationPoolDataType | undefined;
  isLoading: boolean;
  disabled: boolean;
  onSelect: (poolId: string) => void;
  /** Chooses a pool for the user; without it there is no button for that. */
  onPressLightningBtn?: () => void;
  onReload: (isForced: true) => void;
}

type PoolRow = NominationPoolDataType & { group: PoolListGroup };

const searchPools = createSearch(({ name }: PoolRow) => [name]);
const filterPools = (pools: PoolRow[], states: string[]) =>
  states.length === 0 ? pools : pools.filter(({ state }) => states.includes(state));

/** What comes before the bar orders the sections, what follows it is their title. */
const sectionTitles = { [PoolListGroup.RECOMMEND]: '1|recommended', [PoolListGroup.OTHERS]: '0|others' };

function SectionHeader({ section }: { section: Section<PoolRow> }) {
  const { colorTextLight3, padding, sizeXS } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.header, { gap: sizeXS, paddingHorizontal: padding, paddingBottom: sizeXS }]}>
      <Typography.Text style={{ color: colorTextLight3 }}>{section.title.slice(2).toUpperCase()}</Typography.Text>
      {section.title === sectionTitles.recommend && (
        <Icon phosphorIcon={ThumbsUpIcon} weight="fill" size="xs" iconColor={colorTextLight3} />
      )}
    </View>
  );
}

const grouping: Grouping<PoolRow> = {
  groupBy: ({ group }) => sectionTitles[group],
  sortSection: (first, second) => second.title.localeCompare(first.title),
  renderSectionHeader: (row) => <SectionHeader {...row} />,
};

/** The field of a nomination pool, and the list in which another one is chosen. */
export function PoolChooser({
  ref,
  label,
  pools,
  chain,
  recommendIds = [],
  selectedPool,
  isLoading,
  disabled,
  onSelect,
  onPressLightningBtn,
  onReload,
}: PoolChooserProps) {
  const { chooserRef, sortKey, resetSorting, sortingProps, listProps } = useTargetList<PoolSortKey>({
    chain,
    defaultKey: PoolSortKey.DEFAULT,
    isEmpty: pools.length === 0,
    onReload,
  });
  const { showDetails, ...details } = useTargetDetails<NominationPoolDataType>();
  useImperativeHandle(ref, () => ({ onOpenModal: () => chooserRef.current?.onOpenModal() }));

  const close = () => {
    resetSorting();
    chooserRef.current?.closeModal();
  };
  const sortOptions: SortOption<PoolSortKey>[] = [
    { value: PoolSortKey.MEMBER, label: i18n.stakingScreen.lowestMember, desc: false },
    { value: PoolSortKey.TOTAL_POOLED, label: i18n.stakingScreen.highestBonded, desc: true },
  ];

  return (
    <FullSizeSelectModal
      {...listProps}
      ref={chooserRef}
      selectModalType="single"
      title={i18n.header.selectPool}
      items={sortPools(pools, recommendIds, sortKey)}
      selectedValueMap={{}}
      disabled={disabled}
      onCloseModal={resetSorting}
      searchFunc={searchPools}
      isShowFilterBtn
      filterOptions={[
        { label: i18n.common.open, value: 'Open' },
        { label: i18n.common.locked, value: 'Locked' },
        { label: i18n.common.destroying, value: 'Destroying' },
      ]}
      filterFunction={filterPools}
      grouping={recommendIds.length > 0 ? grouping : undefined}
      renderCustomItem={({ item }) => (
        <StakingPoolItem
          {...item}
          onPress={() => {
            onSelect(item.idStr);
            close();
          }}
          onPressRightButton={() => showDetails(item)}
        />
      )}
      renderSelected={() => (
        <PoolSelectorField
          label={label}
          item={selectedPool}
          recommendIds={recommendIds}
          loading={isLoading}
          disabled={disabled}
          showLightingBtn={onPressLightningBtn !== undefined}
          onPressLightningBtn={onPressLightningBtn}
          onPressBookBtn={() => chooserRef.current?.onOpenModal()}
        />
      )}
    >
      <SortingSheet {...sortingProps} options={sortOptions} />
      <PoolSelectorDetailModal {...details} />
    </FullSizeSelectModal>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', alignItems: 'center' } });
