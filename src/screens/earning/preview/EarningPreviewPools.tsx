/*
 * Lists the pools of one token group, with search, a filter by type and a reload. The group and
 * the symbol come from the route: the first selects the pools, the second fills the title. As on
 * the screen before, the outer component holds the list back until usePreviewPools says it can be
 * shown. A press passes the pool to usePoolChoice, which calls `start` for it, while
 * GettingDataModal follows its loading state. Going back names EarningPreview with blank
 * parameters, so that no linked target is asked for again.
 */
import { useIsFocused } from '@react-navigation/native';
import { TrophyIcon } from 'phosphor-react-native';
import { useEffect } from 'react';
import { YieldPoolType } from '@/base/enums/earning';
import { fillSentence } from '@/base/fillSentence';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { useRefresh } from '@/components/lists/useRefresh';
import { reloadCron } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { usePreviewYieldPoolInfoByGroup } from '@/earning/usePreviewYieldPoolInfoByGroup';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard, setSoftKeyboardMode } from '@/platform/keyboard';
import { RefreshControl } from '@/platform/refresh-control';
import { ColorMap } from '@/theme/colorMap';
import { EarningPoolItem } from './EarningPoolItem';
import { GettingDataModal } from './GettingDataModal';
import { filterPools, searchPools, sortPreviewPools } from './poolList';
import { startEarningFromPreview } from './startEarningFromPreview';
import { usePoolChoice } from './usePoolChoice';
import { type PreviewPools, usePreviewPools } from './usePreviewPools';

/** In ms: the cover of the screen is on its way out by then. */
const START_DELAY = 100;
/**
 * Kept outside the component, so that the hook below gets the same object on each render until the
 * pools arrive.
 */
const noPools: PreviewPools = {};

/** All ways to earn with one token, for everybody. */
export function EarningPreviewPools(props: ScreenProps<'EarningPreviewPools'>) {
  const { pools, isShown } = usePreviewPools();
  // Mounting PoolList only now also delays its hooks, such as the one that sets the keyboard mode.
  return isShown ? <PoolList {...props} pools={pools} /> : <CenteredSpinner />;
}

function PoolList({
  navigation,
  route,
  pools,
}: ScreenProps<'EarningPreviewPools'> & { pools: PreviewPools | undefined }) {
  // Without parameters the group is blank and so is the symbol in the title.
  const { group = '', symbol = '' } = route.params ?? {};
  const chains = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  // Gets an empty map while the pools load; `loading` looks at `pools` itself, so waiting and
  // having no pools stay distinct.
  const groupPools = usePreviewYieldPoolInfoByGroup(group, pools ?? noPools);
  const [isRefreshing, run] = useRefresh();
  // Serves both pulling the list down and the button of the empty list. The request starts on the
  // call, and `run` gets its promise, so both places show the same isRefreshing.
  const refresh = () => run(reloadCron({ data: 'staking' }));
  const { choosePool, isLoading } = usePoolChoice({
    // Starts with the slug and chain alone: unlike the token list, this screen has no linked
    // target to pass on.
    start: ({ slug, chain }) => startEarningFromPreview(slug, chain),
    startDelay: START_DELAY,
    needsAlternative: true,
  });
  const isFocused = useIsFocused();
  // Depends on focus and not on mounting, because a screen stays mounted beneath others in the
  // stack. Coming back to it sets the mode again, in case another screen has changed it meanwhile.
  useEffect(() => {
    if (isFocused) setSoftKeyboardMode('pan');
  }, [isFocused]);

  const { nominationPool, directNomination, liquidStaking, lending, parachainStaking, singleFarming } =
    i18n.filterOptions;
  return (
    <>
      <FlatListScreen
        title={fillSentence(i18n.header.poolList, { symbol })}
        autoFocus={false}
        placeholder={i18n.placeholder.searchToken}
        onPressBack={() => navigation.navigate('EarningPreview', { chain: '', type: '', target: '' })}
        items={sortPreviewPools(groupPools)}
        loading={pools === undefined}
        searchFunction={(items, text) => searchPools(items, text, chains)}
        isShowFilterBtn
        filterOptions={[
          { value: YieldPoolType.NOMINATION_POOL, label: nominationPool },
          { value: YieldPoolType.NATIVE_STAKING, label: directNomination },
          { value: YieldPoolType.LIQUID_STAKING, label: liquidStaking },
          { value: YieldPoolType.LENDING, label: lending },
          { value: YieldPoolType.PARACHAIN_STAKING, label: parachainStaking },
          { value: YieldPoolType.SINGLE_FARMING, label: singleFarming },
        ]}
        filterFunction={filterPools}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={ColorMap.light} />}
        renderItem={({ item }) => (
          <EarningPoolItem
            pool={item}
            onPress={() => {
              // The search field may still have the keyboard open, so it is closed before the
              // choice brings up a window or another screen.
              dismissKeyboard();
              choosePool(item);
            }}
          />
        )}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={TrophyIcon}
            title={i18n.emptyScreen.poolEmptyTitle}
            message={i18n.emptyScreen.poolEmptyMessage}
            onPressReload={refresh}
            isRefresh={isRefreshing}
          />
        )}
      />
      <GettingDataModal isLoading={isLoading} />
    </>
  );
}
