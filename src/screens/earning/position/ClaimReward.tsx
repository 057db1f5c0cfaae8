/*
 * Shows the reward of the chosen account and submits the claim, with an option to stake it again.
 * The rewards in the store serve twice: they build the filter that is handed to the action, and
 * they give the amount for the account that the action has selected.
 */
import { useState } from 'react';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetNativeTokenBasicInfo } from '@/core/chains/useGetNativeTokenBasicInfo';
import { yieldSubmitStakingClaimReward } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { ContinueFooter } from './ContinueFooter';
import { findReward, hasReward } from './positionFilters';
import { PositionForm } from './PositionForm';
import { usePositionAction } from './usePositionAction';

/** Collects what a stake has earned, or stakes it again at once. */
export function ClaimReward({ route }: ScreenProps<'ClaimReward'>) {
  const { slug = '' } = route.params ?? {};
  const rewards = useAppSelector(({ earning }) => earning.earningRewards);
  // hasReward is called with the rewards first and returns the filter, so the filter works on the
  // rewards of the current render.
  const action = usePositionAction('claim-reward', slug, hasReward(rewards));
  const { from: address, chain, isSubmitting } = action;
  const { symbol, decimals } = useGetNativeTokenBasicInfo(chain);
  // Looked up by pool and account, so it changes when another account is selected. If there is
  // none, the amount row is hidden, yet the claim is still sent with an undefined amount.
  const unclaimedReward = findReward(rewards, slug, address)?.unclaimedReward;
  // Off at first, so the reward is paid out unless the user ticks the box; the value goes into the
  // request as it stands when Continue is pressed.
  const [bondReward, setBondReward] = useState(false);

  return (
    <PositionForm
      action={action}
      footer={
        <ContinueFooter
          action={action}
          onContinue={() =>
            action.submit(() => yieldSubmitStakingClaimReward({ address, slug, bondReward, unclaimedReward }))
          }
        />
      }
    >
      <MetaInfo hasBackgroundWrapper>
        <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain} />
        {!!unclaimedReward && (
          <MetaInfo.Number
            label={i18n.inputLabel.rewardAmount}
            value={unclaimedReward}
            decimals={decimals}
            suffix={symbol}
          />
        )}
      </MetaInfo>
      <InputCheckBox
        label={i18n.inputLabel.bondRewardAfterClaim}
        checked={bondReward}
        disable={isSubmitting}
        onPress={() => setBondReward(!bondReward)}
      />
    </PositionForm>
  );
}
