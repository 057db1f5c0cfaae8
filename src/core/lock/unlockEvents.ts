/** Sent once by the unlock sheet, when it ends. */
export const UNLOCK_MODAL_EVENT = 'unlockModal';

/** `password` is empty unless the sheet was opened to hand it on: only the type shows the outcome. */
export type UnlockModalEvent = { type: 'onComplete'; password: string } | { type: 'onCancel' };
