/*
 * Requests validators, pools or both for a chain and stores each list as it arrives.
 */
import { ALL_KEY } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { getBondingOptions, getNominationPoolOptions } from '@/core/messages/requests';
import { updateChainValidators, updateNominationPools } from '@/core/store/slices/bonding';
import { dispatch } from '@/core/store/store';
import { isInStakingGroup } from '@/earning/rules/stakingChains';

/** Fills the store with what can be staked on. After a failure the lists of the last time stay. */
export async function fetchChainValidators(chain: string, type: StakingType | typeof ALL_KEY): Promise<void> {
  // The requests run side by side. For a pooled type on a chain without pools the list stays
  // empty, and the function resolves without a request.
  const requests: Promise<unknown>[] = [];
  if (type === StakingType.NOMINATED || type === ALL_KEY) {
    requests.push(
      getBondingOptions(chain, StakingType.NOMINATED).then((validators) =>
        dispatch(updateChainValidators({ chain, validators })),
      ),
    );
  }
  if ((type === StakingType.POOLED || type === ALL_KEY) && isInStakingGroup('nominationPool', chain)) {
    requests.push(getNominationPoolOptions(chain).then((pools) => dispatch(updateNominationPools({ chain, pools }))));
  }
  // Unlike Promise.all, this waits for both and does not reject, so one failed request can't hide
  // the other's result. The caller is not told of a failure.
  await Promise.allSettled(requests);
}
