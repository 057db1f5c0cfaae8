/*
 * Lets the user choose one of a position's unstaking requests and submits its cancellation. The
 * action supplies the account and its position, the selector reports an index into that position's
 * requests, and the footer starts the submission.
 */
import { useState } from 'react';
import { yieldSubmitStakingCancelWithdrawal } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { CancelUnstakeSelector } from './CancelUnstakeSelector';
import { ContinueFooter } from './ContinueFooter';
import { hasRequests } from './positionFilters';
import { PositionForm } from './PositionForm';
import { usePositionAction } from './usePositionAction';

/** Takes back an unstaking request: its amount is staked again. */
export function CancelUnstake({ route }: ScreenProps<'CancelUnstake'>) {
  const { slug = '' } = route.params ?? {};
  const action = usePositionAction('cancel-unstake', slug, hasRequests);
  const { from: address, position } = action;
  const requests = position?.unstakings ?? [];
  const [choice, setChoice] = useState(0);
  // The list can get shorter, or belong to another account, while the old choice remains. With
  // choice 2 and two requests left, the first one is selected.
  const selectedIndex = choice < requests.length ? choice : 0;
  const selectedUnstaking = requests[selectedIndex];

  const cancel = () => {
    // With no requests index 0 finds nothing, and then nothing is submitted.
    if (selectedUnstaking) {
      action.submit(() => yieldSubmitStakingCancelWithdrawal({ address, slug, selectedUnstaking }));
    }
  };
  return (
    <PositionForm action={action} footer={<ContinueFooter action={action} onContinue={cancel} />}>
      <CancelUnstakeSelector
        requests={requests}
        selectedIndex={selectedIndex}
        onSelect={setChoice}
        disabled={action.isSubmitting}
      />
    </PositionForm>
  );
}
