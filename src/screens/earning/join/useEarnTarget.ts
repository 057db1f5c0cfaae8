import { useState } from 'react';
import { ownValue } from '@/base/ownValue';
import type { NominationInfo, YieldPoolInfo, YieldPoolTarget } from '@/core/messages/records/earning';
import { useLastKnown } from '@/core/rendering/useLastKnown';
import { useAppSelector } from '@/core/store/store';
import { getNominatedKeys } from '@/earning/targets/validators/selection';
import { useYieldPositionDetail } from '@/earning/useYieldPositionDetail';
import { getTarget } from './getTarget';
import { selectTargets } from './selectTargets';

const noTargets: YieldPoolTarget[] = [];
const noNominations: NominationInfo[] = [];

interface EarnTargetOptions {
  slug: string;
  pool: YieldPoolInfo | undefined;
  from: string;
  /** Out of a link; "not-support" for one that the pool doesn't have. */
  routeTarget: string;
  /** The link also counts for an account that has chosen other targets: the user is told so. */
  isRouteDecisive: boolean;
}

/** What the form stakes on. Nothing is chosen for the user once they have chosen for the account themselves. */
export function useEarnTarget({ slug, pool, from, routeTarget, isRouteDecisive }: EarnTargetOptions) {
  const listedTargets = useAppSelector(({ earning }) => ownValue(earning.poolTargetsMap, slug)) ?? noTargets;
  const ownStake = useLastKnown(useYieldPositionDetail(slug, from).compound, from);
  const nominations = ownStake?.nominations ?? noNominations;
  const [choice, setChoice] = useState<{ from: string; target: string }>();
  const setTarget = (target: string) => setChoice({ from, target });

  const isOwnChoiceKept = !isRouteDecisive && (ownStake !== undefined || routeTarget === 'not-support');
  const target = getTarget(pool, {
    nominations,
    chosen: choice?.from === from ? choice.target : undefined,
    proposed: isOwnChoiceKept ? '' : routeTarget,
  });
  return {
    target,
    /** Their records, as far as they are listed. */
    targets: selectTargets(pool?.type, listedTargets, target),
    setTarget,
    keepNominations: () => setTarget(getNominatedKeys(nominations).join()),
  };
}
