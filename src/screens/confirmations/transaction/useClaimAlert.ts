import { useEffect } from 'react';
import { Decimal } from '@/base/numbers/decimal';
import { showAlert } from '@/platform/alert';
import type { TransactionOf } from './details';

/** Warns of a claim that costs as much as it brings, or more. */
export function useClaimAlert({ data, estimateFee }: TransactionOf<'staking.claim_reward'>): void {
  const reward = data.unclaimedReward || '0';
  const fee = estimateFee?.value || '0';
  useEffect(() => {
    const difference = new Decimal(reward).comparedTo(fee);
    if (difference === 1) return;
    showAlert(
      'Pay attention!',
      `The rewards you are about to claim are ${difference === 0 ? 'equal to' : 'smaller than'} the transaction fee. This means that you won’t receive any rewards after claiming. Do you wish to continue?`,
      [{ text: 'I understand' }],
    );
  }, [reward, fee]);
}
