import { createSlice, freeze, type PayloadAction } from '@reduxjs/toolkit';
import { isEmptyObject } from '@/base/isEmptyObject';
import type { BalanceMap } from '@/core/messages/records/balances';
import { StoreStatus } from '@/core/store/StoreStatus';

export interface BalanceState {
  /** Balances by address and asset slug. */
  balanceMap: BalanceMap;
  storeStatus: StoreStatus;
}

const initialState: BalanceState = { balanceMap: {}, storeStatus: StoreStatus.INIT };

const balance = createSlice({
  name: 'balance',
  initialState,
  reducers: {
    /** An empty map says that nothing is known yet, so the old balances stay. */
    update: (state, { payload }: PayloadAction<BalanceMap | undefined>) =>
      payload && !isEmptyObject(payload)
        ? // Frozen as a whole: the store would otherwise freeze each of the thousands of balances in it.
          { balanceMap: freeze(payload), storeStatus: StoreStatus.READY }
        : state,
  },
});

export const { update } = balance.actions;
export default balance.reducer;
