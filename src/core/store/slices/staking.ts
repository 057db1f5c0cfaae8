/*
 * Keeps staking positions, rewards, and the metadata of chains and nominators as four lists, each
 * with its own action, beside one storeStatus for them all.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { ChainStakingMetadata, NominatorMetadata } from '@/core/messages/records/earning';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface StakingState {
  /**
   * A list, despite its name. The entries are untyped, so a reader has to narrow them before use.
   */
  stakingMap: unknown[];
  stakingRewardMap: unknown[];
  chainStakingMetadataList: ChainStakingMetadata[];
  nominatorMetadataList: NominatorMetadata[];
  storeStatus: StoreStatus;
}

const initialState: StakingState = {
  stakingMap: [],
  stakingRewardMap: [],
  chainStakingMetadataList: [],
  nominatorMetadataList: [],
  storeStatus: StoreStatus.INIT,
};

/**
 * Each field name passed to this gives one reducer; the action type comes from the key below, as
 * in "staking/updateStaking".
 */
const replace = fieldReplacer<StakingState>();

const staking = createSlice({
  name: 'staking',
  initialState,
  reducers: {
    updateStaking: replace('stakingMap'),
    updateStakingReward: replace('stakingRewardMap'),
    updateChainStakingMetadata: replace('chainStakingMetadataList'),
    updateNominatorMetadata: replace('nominatorMetadataList'),
  },
});

export const { updateStaking, updateStakingReward, updateChainStakingMetadata, updateNominatorMetadata } =
  staking.actions;
export default staking.reducer;
