/*
 * Mirrors the earning pools, the user's positions and rewards, and the targets of each pool. Most
 * actions replace a whole field by way of `fieldReplacer`; pool infos are first turned from a list
 * into a map, and targets are stored for one pool at a time. Any of the actions marks the slice
 * ready, so READY doesn't mean that every field has arrived.
 */
import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { keepEqualParts } from '@/base/keepEqualParts';
import type {
  EarningRewardHistoryItem,
  EarningRewardItem,
  YieldPoolInfo,
  YieldPoolTarget,
  YieldPositionInfo,
} from '@/core/messages/records/earning';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface EarningState {
  /** By pool slug, as are the other maps; `minAmountPercentMap` holds "default" for all other pools. */
  poolInfoMap: Record<string, YieldPoolInfo>;
  yieldPositions: YieldPositionInfo[];
  earningRewards: EarningRewardItem[];
  rewardHistories: EarningRewardHistoryItem[];
  minAmountPercentMap: Record<string, number>;
  poolTargetsMap: Record<string, YieldPoolTarget[]>;
  storeStatus: StoreStatus;
}

const initialState: EarningState = {
  poolInfoMap: {},
  yieldPositions: [],
  earningRewards: [],
  rewardHistories: [],
  minAmountPercentMap: {},
  poolTargetsMap: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<EarningState>();

const earning = createSlice({
  name: 'earning',
  initialState,
  reducers: {
    updateYieldPoolInfo: (state, { payload }: PayloadAction<YieldPoolInfo[]>) => {
      // Built from the payload alone, so a pool that is no longer sent disappears. If a slug comes
      // twice, the later pool wins.
      const poolInfoMap = Object.fromEntries(payload.map((pool) => [pool.slug, pool]));
      // Every push brings all pools: screens about unchanged ones need not draw again.
      state.poolInfoMap = keepEqualParts(original(state)?.poolInfoMap ?? {}, poolInfoMap);
      // Set by hand, as this rule does not go through `fieldReplacer`.
      state.storeStatus = StoreStatus.READY;
    },
    updateYieldPositionInfo: replace('yieldPositions'),
    updateYieldReward: replace('earningRewards'),
    updateRewardHistory: replace('rewardHistories'),
    updateMinAmountPercent: replace('minAmountPercentMap'),
    updatePoolTargets: (state, { payload }: PayloadAction<{ slug: string; targets: YieldPoolTarget[] }>) => {
      // Replaces the targets of this pool only; an empty list is stored too and so differs from a
      // pool never asked for.
      state.poolTargetsMap[payload.slug] = payload.targets;
      state.storeStatus = StoreStatus.READY;
    },
  },
});

export const {
  updateYieldPoolInfo,
  updateYieldPositionInfo,
  updateYieldReward,
  updateRewardHistory,
  updateMinAmountPercent,
  updatePoolTargets,
} = earning.actions;
export default earning.reducer;
