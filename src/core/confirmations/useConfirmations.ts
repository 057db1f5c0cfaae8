import { CONFIRMATIONS_FIELDS } from '@/core/messages/records/confirmationKinds';
import type { ConfirmationKind, RequestByConfirmationKind } from '@/core/messages/records/confirmations';
import type { RequestState } from '@/core/store/slices/requestState';
import { useAppSelector } from '@/core/store/store';
import { toggleConfirmationDisplayState } from '@/core/store/updaters';
import { approveRequest, cancelRequest, rejectRequest } from './answerRequest';

/** One request that waits for the user; testing `type` narrows the type of `payload`. */
export type ConfirmationItem = {
  [Kind in ConfirmationKind]: { type: Kind; payload: RequestByConfirmationKind[Kind] };
}[ConfirmationKind];

const isKind = (field: string): field is ConfirmationKind => CONFIRMATIONS_FIELDS.some((kind) => kind === field);

/** Grouped by kind, in the order of the slice; the popup's queue runs by the ids. */
export const listConfirmations = (requests: RequestState): ConfirmationItem[] =>
  Object.keys(requests)
    .filter(isKind)
    .flatMap((type) => Object.values(requests[type]).map((payload) => ({ type, payload })));

/** All requests that wait for the user, and the answers to them, for screens that know no more than kind and id. */
export function useConfirmations() {
  const confirmationRequestMap = useAppSelector(({ requestState }) => requestState);
  const isDisplayConfirmation = useAppSelector(({ appState }) => appState.isDisplayConfirmation);
  const confirmationItems = listConfirmations(confirmationRequestMap);
  return {
    confirmationRequestMap,
    confirmationItems,
    confirmationItemsLength: confirmationItems.length,
    isEmptyRequests: confirmationItems.length === 0,
    isDisplayConfirmation,
    toggleConfirmation: toggleConfirmationDisplayState,
    approveRequest,
    cancelRequest,
    rejectRequest,
  };
}
