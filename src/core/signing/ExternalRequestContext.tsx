import { createContext, type Dispatch, type ReactNode, useReducer, useState } from 'react';
import { createRecordReducer, RecordAction, type RecordChange } from './createRecordReducer';

const initialState = { externalId: '' };

/** The request that is being signed outside of the wallet. */
export type ExternalState = typeof initialState;

let lastId = 0;

const createOperations = (dispatch: Dispatch<RecordChange<ExternalState>>) => ({
  updateExternalState: (payload: Partial<ExternalState>) => dispatch({ type: RecordAction.UPDATE, payload }),
  cleanExternalState: () => dispatch({ type: RecordAction.INIT }),
  createResolveExternalRequestData: <Signature,>({ signature }: { signature: Signature }) => {
    lastId += 1;
    return { id: lastId, signature };
  },
});

export type ExternalRequestContextValue = { externalState: ExternalState } & ReturnType<typeof createOperations>;

export const ExternalRequestContext = createContext<ExternalRequestContextValue>({
  externalState: initialState,
  ...createOperations(() => undefined),
});

const reduce = createRecordReducer(initialState);

export function ExternalRequestContextProvider({ children }: { children: ReactNode }) {
  const [externalState, dispatch] = useReducer(reduce, initialState);
  const [operations] = useState(() => createOperations(dispatch));
  return <ExternalRequestContext value={{ externalState, ...operations }}>{children}</ExternalRequestContext>;
}
