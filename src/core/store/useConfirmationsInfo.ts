import { CONFIRMATIONS_FIELDS } from '@/core/messages/records/confirmationKinds';
import type { ConfirmationKind, RequestByConfirmationKind } from '@/core/messages/records/confirmations';
import type { ConfirmationMaps } from './slices/requestState';
import { useAppSelector } from './store';

/** One request that waits for the user; testing `type` narrows the type of `item`. */
export type ConfirmationQueueItem = {
  [Kind in ConfirmationKind]: { type: Kind; item: RequestByConfirmationKind[Kind] };
}[ConfirmationKind];

/** All kinds together, in ascending order of their ids as texts: "10" comes before "9". */
export const gatherConfirmations = (maps: ConfirmationMaps): ConfirmationQueueItem[] =>
  CONFIRMATIONS_FIELDS.flatMap((type) => Object.values(maps[type]).map((item) => ({ type, item }))).sort((a, b) =>
    a.item.id < b.item.id ? -1 : 1,
  );

export function useConfirmationsInfo() {
  const requestState = useAppSelector((state) => state.requestState);
  const { numberOfConfirmations, hasConfirmations } = requestState;
  return { confirmationQueue: gatherConfirmations(requestState), numberOfConfirmations, hasConfirmations };
}
