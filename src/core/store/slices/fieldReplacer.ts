import { freeze, type PayloadAction } from '@reduxjs/toolkit';
import { StoreStatus } from '@/core/store/StoreStatus';

/**
 * For slices that mirror what others hold: makes rules that replace one field with the payload and mark the slice ready.
 */
export const fieldReplacer =
  <State extends { storeStatus: StoreStatus }>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>): void => {
    // The store freezes all that is new to it, record by record, unless the whole is frozen already.
    state[field] = freeze(payload);
    state.storeStatus = StoreStatus.READY;
  };
