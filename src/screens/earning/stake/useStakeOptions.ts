/*
 * Requests the staking targets of a chain and tells whether the answer to the current question is
 * in. The question is an object that is meant to stay the same while its fields do; comparing it
 * with the one last answered gives `isLoading` without a separate flag. Raising `reloads` makes it
 * a new question.
 */
import { useEffect, useState } from 'react';
import type { StakingType } from '@/base/enums/earning';
import { useFetchChainState } from '@/core/chains/useFetchChainState';
import { useSameFields } from '@/core/rendering/useSameFields';
import { fetchChainValidators } from './fetchChainValidators';

/** Fetches what the account can stake on once its chain is on, and whenever the user asks for it. */
export function useStakeOptions(chain: string, from: string, stakingType: StakingType) {
  const isActive = useFetchChainState(chain)?.active === true;
  const [reloads, setReloads] = useState(0);
  const question = useSameFields({ chain, from, stakingType, isActive, reloads });
  const [answered, setAnswered] = useState<typeof question>();
  // A reload asks even while the chain is not active.
  const isAsked = chain !== '' && from !== '' && (isActive || reloads > 0);

  useEffect(() => {
    if (!isAsked) return;
    // A late answer to an older question does not end the loading, as it marks that older object
    // as answered.
    void fetchChainValidators(question.chain, question.stakingType).then(() => setAnswered(question));
  }, [isAsked, question]);

  return { isLoading: isAsked && answered !== question, reload: () => setReloads((count) => count + 1) };
}
