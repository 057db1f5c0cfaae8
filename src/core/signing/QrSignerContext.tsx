import { createContext, type Dispatch, type ReactNode, useReducer, useState } from 'react';
import { createRecordReducer, RecordAction, type RecordChange } from './createRecordReducer';

export enum QrStep {
  TRANSACTION_INFO,
  DISPLAY_PAYLOAD,
  SCAN_QR,
  SENDING_TX,
}

/** What a QR signer is being asked to sign. */
export interface QrState {
  /** The payload is a hash. */
  isQrHashed: boolean;
  qrAddress: string;
  /** "0x" hex. */
  qrPayload: string;
  isEthereum: boolean;
  /** Id of the request. */
  qrId: string;
  step: QrStep;
}

const initialState: QrState = {
  isQrHashed: false,
  qrAddress: '',
  qrPayload: '0x',
  isEthereum: false,
  qrId: '',
  step: QrStep.TRANSACTION_INFO,
};

const createOperations = (dispatch: Dispatch<RecordChange<QrState>>) => ({
  updateQrState: (payload: Partial<QrState>) => dispatch({ type: RecordAction.UPDATE, payload }),
  cleanQrState: () => dispatch({ type: RecordAction.INIT }),
});

export type QrSignerContextValue = { qrState: QrState } & ReturnType<typeof createOperations>;

export const QrSignerContext = createContext<QrSignerContextValue>({
  qrState: initialState,
  ...createOperations(() => undefined),
});

const reduce = createRecordReducer(initialState);

export function QrSignerContextProvider({ children }: { children: ReactNode }) {
  const [qrState, dispatch] = useReducer(reduce, initialState);
  const [operations] = useState(() => createOperations(dispatch));
  return <QrSignerContext value={{ qrState, ...operations }}>{children}</QrSignerContext>;
}
