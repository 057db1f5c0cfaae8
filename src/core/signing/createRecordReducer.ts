/** What can happen to a record of state: new fields over the old ones, or a return to the first record. */
export enum RecordAction {
  UPDATE,
  INIT,
}

export type RecordChange<State> = { type: RecordAction.UPDATE; payload: Partial<State> } | { type: RecordAction.INIT };

export const createRecordReducer =
  <State extends object>(initialState: State) =>
  (state: State, change: RecordChange<State>): State => {
    switch (change.type) {
      case RecordAction.UPDATE:
        return { ...state, ...change.payload };
      case RecordAction.INIT:
        return { ...initialState };
      default:
        return state;
    }
  };
