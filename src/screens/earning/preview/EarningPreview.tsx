/*
 * Lists the tokens one can earn with and leads from a token to its pools or straight into earning.
 * The outer component waits for usePreviewPools before it mounts the screen, so the hooks for
 * groups and links start with that. A press on a group opens the pool list if there are several
 * pools and otherwise starts with the only one. A link may also name a chain, a type and a target;
 * these go through useLinkedTarget, which supplies the record for the detail window.
 */
import { TrophyIcon } from 'phosphor-react-native';
import { createSearch } from '@/components/choosers/createSearch';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import type { YieldGroupInfo } from '@/earning/groups/getYieldGroups';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { EarningGroupItem } from './EarningGroupItem';
import { EarningValidatorDetailRWModal } from './EarningValidatorDetailRWModal';
import { GettingDataModal } from './GettingDataModal';
import { filterGroups, GroupFilter, sortGroups } from './groupList';
import { startEarningFromPreview } from './startEarningFromPreview';
import { useLinkedTarget } from './useLinkedTarget';
import { usePoolChoice } from './usePoolChoice';
import { type PreviewPools, usePreviewPools } from './usePreviewPools';
import { usePreviewYieldGroupInfo } from './usePreviewYieldGroupInfo';

/**
 * One shared object, so that the groups hook gets the same reference on each render while the
 * pools are loading.
 */
const noPools: PreviewPools = {};
const searchGroups = createSearch(({ name, symbol }: YieldGroupInfo) => [name, symbol]);

/** The ways to earn with each token, for everybody. Links lead here, also to one validator or nomination pool. */
export function EarningPreview(props: ScreenProps<'EarningPreview'>) {
  const { pools, isShown } = usePreviewPools();
  // `pools` can still be undefined once the screen is shown; the list then shows as loading and
  // not as empty.
  return isShown ? <EarningPreviewScreen {...props} pools={pools} /> : <CenteredSpinner />;
}

function EarningPreviewScreen({
  navigation,
  route,
  pools,
}: ScreenProps<'EarningPreview'> & { pools: PreviewPools | undefined }) {
  // Opened without a link, all three are blank.
  const { chain = '', type = '', target: wanted = '' } = route.params ?? {};
  const groups = usePreviewYieldGroupInfo(pools ?? noPools);
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const { isLookingUp, linkedTarget, isTargetShown, setIsTargetShown, target, setTarget } = useLinkedTarget(pools, {
    chain,
    type,
    target: wanted,
  });
  const { choosePool, isLoading } = usePoolChoice({
    // The target goes along with the pool, so a validator or nomination pool from a link is kept
    // when the user starts from the list. Cancelling the detail window sets it to '', and later
    // starts go without it.
    start: (pool) => startEarningFromPreview(pool.slug, pool.chain, target),
    needsAlternative: false,
  });

  const chooseGroup = ({ group, symbol, poolSlugs }: YieldGroupInfo) => {
    // Splits off the first slug, so `others` tells whether there is a choice: one slug leaves it
    // empty, three leave two.
    const [slug = '', ...others] = poolSlugs;
    const pool = pools?.[slug];
    if (others.length > 0) {
      // Encoded because a symbol may hold characters that mean something in a query: "A&B" has to
      // become "A%26B" or the symbol would end at "A".
      const parameters = `group=${encodeURIComponent(group)}&symbol=${encodeURIComponent(symbol)}`;
      void openLink(`quillet://earning-preview-pools?${parameters}`);
    } else if (pool) {
      // Reached with a single slug whose pool is loaded; if it is not in the map, the press does
      // nothing.
      choosePool(pool);
    }
  };

  // Stands after all hooks, since React needs them in the same order on each render. The list
  // stays away during the lookup.
  if (isLookingUp) return <CenteredSpinner />;
  return (
    <>
      <FlatListScreen
        title={i18n.header.groupList}
        autoFocus={false}
        onPressBack={() => navigation.navigate('Home')}
        items={sortGroups(groups)}
        loading={pools === undefined}
        searchFunction={searchGroups}
        isShowFilterBtn
        filterOptions={[
          { value: GroupFilter.MAIN_NETWORK, label: i18n.filterOptions.mainnet },
          { value: GroupFilter.TEST_NETWORK, label: i18n.filterOptions.testnet },
        ]}
        filterFunction={filterGroups}
        renderItem={({ item }) => <EarningGroupItem group={item} onPress={() => chooseGroup(item)} />}
        renderListEmptyComponent={() => (
          <EmptyList
            icon={TrophyIcon}
            title={i18n.emptyScreen.groupEmptyTitle}
            message={i18n.emptyScreen.groupEmptyMessage}
          />
        )}
      />
      {linkedTarget && (
        <EarningValidatorDetailRWModal
          modalVisible={isTargetShown}
          setModalVisible={setIsTargetShown}
          validatorItem={linkedTarget.record}
          poolInfo={linkedTarget.pool}
          assetRegistry={assets}
          bypassEarlyValidate
          onStakeMore={(slug, poolChain) => startEarningFromPreview(slug, poolChain, target)}
          onCancel={() => setTarget('')}
        />
      )}
      <GettingDataModal isLoading={isLoading} />
    </>
  );
}
