import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { createAsking } from '@/base/createAsking';
import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolInfo, YieldPoolTarget } from '@/core/messages/records/earning';
import { fetchPoolTarget } from '@/core/messages/requests';
import { useSameFields } from '@/core/rendering/useSameFields';
import { useAppSelector } from '@/core/store/store';
import { getPoolInfoByChainAndType } from '@/earning/getPoolInfoByChainAndType';
import { getValidatorKey } from '@/earning/rules/validatorKeys';
import { showAlert } from '@/platform/alert';
import type { PreviewPools } from './usePreviewPools';

export interface LinkedTarget {
  pool: YieldPoolInfo;
  record: YieldPoolTarget;
}

interface PreviewLink {
  chain: string;
  type: string;
  /** The id of a nomination pool, or the address of a validator. */
  target: string;
}

/** The earning form knows by this that the link's own target is none. */
const NO_TARGET = 'not-support';
const UNRECOMMENDED =
  'Your chosen validator is not recommended by Quillet as staking with this validator won’t accrue any rewards. Select another validator and try again.';

function findTarget({ type }: YieldPoolInfo, targets: YieldPoolTarget[], wanted: string): YieldPoolTarget | undefined {
  return targets.find((target) =>
    'id' in target
      ? type === YieldPoolType.NOMINATION_POOL && String(target.id) === wanted
      : type === YieldPoolType.NATIVE_STAKING && target.address === wanted,
  );
}

/** The validator or nomination pool that the link names, each time the user comes here. */
export function useLinkedTarget(pools: PreviewPools | undefined, link: PreviewLink) {
  const isFocused = useIsFocused();
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  const [asking] = useState(createAsking);
  const [hasLooked, setHasLooked] = useState(false);
  const [linkedTarget, setLinkedTarget] = useState<LinkedTarget>();
  const [isTargetShown, setIsTargetShown] = useState(false);
  /** Goes into the link to the form. */
  const [target, setTarget] = useState(link.target);

  const showTarget = useEffectEvent((pool: YieldPoolInfo, targets: YieldPoolTarget[]) => {
    const record = findTarget(pool, targets, link.target);
    setLinkedTarget(record && { pool, record });
    setIsTargetShown(record !== undefined);
    if (record && !('id' in record)) setTarget(getValidatorKey(record.address, record.identity));
    else setTarget(record || targets.length === 0 ? link.target : NO_TARGET);
    if (!record && targets.length > 0) showAlert('Unrecommended validator', UNRECOMMENDED, [{ text: 'Dismiss' }]);
  });

  const isNamed = link.chain !== '' && link.type !== '' && link.target !== '';
  const linkedPool = isNamed && pools ? getPoolInfoByChainAndType(pools, link.chain, link.type) : undefined;
  const occasion = useSameFields({
    slug: isFocused ? linkedPool?.slug : undefined,
    pools,
    target: link.target,
    address: isAccountAll(currentAddress) ? '' : currentAddress,
  });
  useEffect(() => {
    const pool = occasion.pools?.[occasion.slug ?? ''];
    if (pool) {
      const request = fetchPoolTarget({ slug: pool.slug }).then(
        ({ targets }) => targets,
        () => undefined,
      );
      void asking.ask(request, (targets) => {
        setHasLooked(true);
        if (targets) showTarget(pool, targets);
      });
    }
    return asking.drop;
  }, [asking, occasion]);

  return {
    isLookingUp: isNamed && !hasLooked && (!pools || linkedPool !== undefined),
    linkedTarget,
    isTargetShown,
    setIsTargetShown,
    target,
    setTarget,
  };
}
