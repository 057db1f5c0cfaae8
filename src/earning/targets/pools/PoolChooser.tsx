import { MagnifyingGlassIcon, SortAscendingIcon, ThumbsUpIcon } from 'phosphor-react-native';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Icon, Typography } from '@/components/design-system-ui';
import type { Grouping, Section } from '@/components/lists/listProps';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { getTargetWord } from '@/earning/rules/targets';
import type { NominationPoolDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { EmptyValidator } from '../EmptyValidator';
import { SortingSheet, type SortOption } from '../SortingSheet';
import { TARGET_ROW_HEIGHT } from '../TargetRow';
import { useTargetDetails } from '../useTargetDetails';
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
  const [sortKey, setSortKey] = useState<PoolSortKey>(PoolSortKey.DEFAULT);
  const chooser = useRef<ChooserHandle>(null);
  const sortingSheet = useRef<SelectModalHandle>(null);
  const { showDetails, ...details } = useTargetDetails<NominationPoolDataType>();
  useImperativeHandle(ref, () => ({ onOpenModal: () => chooser.current?.onOpenModal() }));

  const close = () => {
    setSortKey(PoolSortKey.DEFAULT);
    chooser.current?.closeModal();
  };
  const sortOptions: SortOption<PoolSortKey>[] = [
    { value: PoolSortKey.MEMBER, label: i18n.stakingScreen.lowestMember, desc: false },
    { value: PoolSortKey.TOTAL_POOLED, label: i18n.stakingScreen.highestBonded, desc: true },
  ];

  return (
    <FullSizeSelectModal
      ref={chooser}
      selectModalType="single"
      title={i18n.header.selectPool}
      items={sortPools(pools, recommendIds, sortKey)}
      selectedValueMap={{}}
      disabled={disabled}
      onCloseModal={() => setSortKey(PoolSortKey.DEFAULT)}
      onBackButtonPress={() => chooser.current?.onCloseModal()}
      rightIconOption={{
        icon: SortAscendingIcon,
        label: i18n.header.sorting,
        onPress: () => sortingSheet.current?.onOpenModal(),
      }}
      searchFunc={searchPools}
      isShowFilterBtn
      filterOptions={[
        { label: i18n.common.open, value: 'Open' },
        { label: i18n.common.locked, value: 'Locked' },
        { label: i18n.common.destroying, value: 'Destroying' },
      ]}
      filterFunction={filterPools}
      grouping={recommendIds.length > 0 ? grouping : undefined}
      rowHeight={TARGET_ROW_HEIGHT}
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
      renderListEmptyComponent={() => (
        <EmptyValidator
          icon={MagnifyingGlassIcon}
          title={i18n.emptyScreen.selectorEmptyTitle}
          message={i18n.emptyScreen.selectorEmptyMessage}
          isDataEmpty={pools.length === 0}
          validatorTitle={getTargetWord(chain)}
          onClickReload={onReload}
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
          onPressBookBtn={() => chooser.current?.onOpenModal()}
        />
      )}
    >
      <SortingSheet
        sheetRef={sortingSheet}
        options={sortOptions}
        sortKey={sortKey}
        defaultKey={PoolSortKey.DEFAULT}
        onChange={setSortKey}
      />
      <PoolSelectorDetailModal {...details} />
    </FullSizeSelectModal>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', alignItems: 'center' } });
