/** Payload true: sheets of the second generation hide; false: they come back. The lock screen sends it. */
export const FORCE_HIDDEN_EVENT = 'modalV2ForceHidden';

/** The portal host of these sheets, above all screens. */
export const SIMPLE_MODAL_HOST = 'SimpleModalHost';
