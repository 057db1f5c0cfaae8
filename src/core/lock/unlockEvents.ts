/** Sent once by the unlock sheet, when it ends. */
export const UNLOCK_MODAL_EVENT = 'unlockModal';

/** `password` is empty unless the sheet was opened to hand it on: the type alone tells the outcome. */
export type UnlockModalEvent = { type: 'onComplete'; password: string } | { type: 'onCancel' };

/** Lifts the unlock sheet above the modal from which it was opened. Android only, no payload. */
export const OPEN_UNLOCK_FROM_MODAL = 'openFromModal';
