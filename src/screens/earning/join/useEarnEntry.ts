import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import { resetToHome } from '@/core/navigation/useGoHome';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { getPositionNotice } from './getPositionNotice';

/** In ms. A position that is known already shows at once; from a link the user may come before it is loaded. */
const SHORT_WAIT = 350;
const POSITION_CHECK = 500;
const LONGEST_WAIT = 5000;
const SHEET_DELAY = 300;

interface EarnEntryOptions {
  isFromPreview: boolean;
  /** What the current account has in the pool. */
  position: YieldPositionInfo | undefined;
  isAllAccount: boolean;
  isLoadingTargets: boolean;
  /** A step has been taken: the user has long read what the pool is about. */
  hasBegun: boolean;
  chooseRouteTarget: () => void;
  keepNominations: () => void;
}

/**
 * What comes before the form: the wait for the account's position, the pool's sheet, a notice about a present stake.
 */
export function useEarnEntry({ isFromPreview, position, hasBegun, ...options }: EarnEntryOptions) {
  const isFocused = useIsFocused();
  const hasPosition = position !== undefined;
  const [isWaiting, setIsWaiting] = useState(true);
  const [hasChosen, setHasChosen] = useState(false);
  const [sheet, setSheet] = useState({ isVisible: false, isInfo: false });

  useEffect(() => {
    const longest = hasPosition ? POSITION_CHECK : LONGEST_WAIT;
    const timer = setTimeout(() => setIsWaiting(false), isFromPreview ? longest : SHORT_WAIT);
    return () => clearTimeout(timer);
  }, [isFromPreview, hasPosition]);

  const openSheet = useEffectEvent(() => {
    if (!hasBegun && !hasChosen) setSheet({ isVisible: true, isInfo: false });
  });
  useEffect(() => {
    if (hasPosition && !isFromPreview) return undefined;
    const timer = setTimeout(() => openSheet(), SHEET_DELAY);
    return () => clearTimeout(timer);
  }, [isFromPreview, hasPosition]);

  const hasTold = useRef(false);
  // After a join the account is a member, too.
  const canTell = isFromPreview && hasChosen && !hasBegun && !isWaiting && isFocused;
  const isToBeTold = canTell && hasPosition && !options.isAllAccount && !options.isLoadingTargets;
  const tell = useEffectEvent(() => {
    if (hasTold.current || !position) return;
    hasTold.current = true;
    showPositionNotice(position, options);
  });
  useEffect(() => {
    if (isToBeTold) tell();
  }, [isToBeTold]);

  return {
    isWaiting,
    hasChosen,
    sheet,
    showInfo: () => setSheet({ isVisible: true, isInfo: true }),
    setSheetVisible: (isVisible: boolean) => setSheet((old) => ({ ...old, isVisible })),
    choose: () => setHasChosen(true),
  };
}

function showPositionNotice(
  position: YieldPositionInfo,
  { chooseRouteTarget, keepNominations }: Pick<EarnEntryOptions, 'chooseRouteTarget' | 'keepNominations'>,
): void {
  const title = 'Pay attention';
  switch (getPositionNotice(position)) {
    case 'unstaking':
      showAlert(
        title,
        "This account is unstaking all stake and can't nominate validators. You can change your account on the Account tab or try again after withdrawing unstaked funds",
        [{ text: i18n.buttonTitles.iUnderStand }],
      );
      break;
    case 'nominating':
      showAlert(
        title,
        `This account is currently nominating ${position.nominations.length} validators. You can change validators or change your account on the Account tab`,
        [
          { text: 'Change validators', onPress: chooseRouteTarget },
          { text: 'Keep current validators', onPress: keepNominations },
        ],
      );
      break;
    case 'member':
      showAlert(
        title,
        'This account is currently a member of a nomination pool. You can continue using nomination pool, explore other Earning options or change your account on the Account tab',
        [{ text: 'Use nomination pool' }, { text: 'Explore Earning options', onPress: () => resetToHome() }],
      );
  }
}
