/** Sent once by the unlock sheet, when it ends. */
export const UNLOCK_MODAL_EVENT = 'unlockModal';

/** `password` is empty unless the sheet was opened to hand it on: the type alone tells the outcome. */
export type UnlockModalEvent = { type: 'onComplete'; password: string } | { type: 'onCancel' };
