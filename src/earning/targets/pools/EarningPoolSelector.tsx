import { MagnifyingGlassIcon, SortAscendingIcon, ThumbsUpIcon } from 'phosphor-react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Icon, Typography } from '@/components/design-system-ui';
import type { Grouping, Section } from '@/components/lists/listProps';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { useSameFields } from '@/core/balances/useSameFields';
import { useAppSelector } from '@/core/store/store';
import { getTargetWord } from '@/earning/rules/targets';
import {
  isNominationPoolTarget,
  type NominationPoolDataType,
  useGetPoolTargetList,
} from '@/earning/useGetPoolTargetList';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { EmptyValidator } from '../EmptyValidator';
import { SortingSheet, type SortOption } from '../SortingSheet';
import { TARGET_ROW_HEIGHT } from '../TargetRow';
import { useTargetDetails } from '../useTargetDetails';
import { PoolSelectorDetailModal } from './PoolSelectorDetailModal';
import { PoolSelectorField } from './PoolSelectorField';
import { getRecommendedPools, PoolListGroup, PoolSortKey, sortPools } from './sortPools';
import { StakingPoolItem } from './StakingPoolItem';

export interface TargetSelectorHandle {
  onOpenModal: () => void;
}

export interface EarningPoolSelectorProps {
  ref?: Ref<TargetSelectorHandle>;
  /** Of the way to earn. */
  slug: string;
  chain: string;
  /** The account that earns. */
  from: string;
  /** The id of the chosen pool. */
  targetPool: string;
  /** Whether the pools are being fetched. */
  poolLoading: boolean;
  disabled?: boolean;
  setForceFetchValidator: (isForced: boolean) => void;
  defaultValidatorAddress?: string;
  /** "" for no pool. */
  onSelectItem: (poolId: string) => void;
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

/** The field and list in which the user chooses the nomination pool to join. */
export function EarningPoolSelector({
  ref,
  slug,
  chain,
  from,
  targetPool,
  poolLoading,
  disabled = false,
  setForceFetchValidator,
  defaultValidatorAddress = '',
  onSelectItem,
}: EarningPoolSelectorProps) {
  const [sortKey, setSortKey] = useState<PoolSortKey>(PoolSortKey.DEFAULT);
  const chooser = useRef<ChooserHandle>(null);
  const sortingSheet = useRef<SelectModalHandle>(null);
  const { showDetails, ...details } = useTargetDetails<NominationPoolDataType>();
  const pools = useGetPoolTargetList(slug).filter(isNominationPoolTarget);
  const recommendIds = getRecommendedPools(chain);
  const nominations = useYieldPositionDetail(slug, from).compound?.nominations ?? [];
  useImperativeHandle(ref, () => ({ onOpenModal: () => chooser.current?.onOpenModal() }));

  // The list of the last fetch: the records of the pools change more often, which must not undo the user's choice.
  const fetchedPools = useAppSelector(({ earning }) => ownValue(earning.poolTargetsMap, slug));
  const occasion = useSameFields({ fetchedPools, joinedPool: nominations[0]?.validatorAddress });
  const chooseDefault = useEffectEvent(({ joinedPool }: typeof occasion) =>
    onSelectItem(defaultValidatorAddress || joinedPool || String(recommendIds[0] ?? '')),
  );
  useEffect(() => chooseDefault(occasion), [occasion]);

  const close = () => {
    setSortKey(PoolSortKey.DEFAULT);
    chooser.current?.closeModal();
  };
  const sortOptions: SortOption<PoolSortKey>[] = [
    { value: PoolSortKey.MEMBER, label: i18n.stakingScreen.lowestMember, desc: false },
    { value: PoolSortKey.TOTAL_POOLED, label: i18n.stakingScreen.highestBonded, desc: true },
  ];
  const isDisabled = disabled || nominations.length > 0 || pools.length === 0;

  return (
    <FullSizeSelectModal
      ref={chooser}
      selectModalType="single"
      title={i18n.header.selectPool}
      items={sortPools(pools, chain, sortKey)}
      selectedValueMap={{ [targetPool]: true }}
      disabled={isDisabled}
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
            onSelectItem(item.idStr);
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
          onClickReload={setForceFetchValidator}
        />
      )}
      renderSelected={() => (
        <PoolSelectorField
          label={i18n.inputLabel.pool}
          item={pools.find(({ idStr }) => idStr === targetPool)}
          recommendIds={recommendIds}
          loading={poolLoading}
          disabled={isDisabled}
          showLightingBtn={false}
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
