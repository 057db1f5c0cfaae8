/** Device events that all sheets listen to. */

/** The back button was pressed: sheets that are shown run their back action or close. No payload. */
export const CLOSE_MODAL_EVENT = 'closeModal';

/** Payload true: sheets of the second generation hide; false: they come back. The lock screen sends it. */
export const FORCE_HIDDEN_EVENT = 'modalV2ForceHidden';

/** The portal host of these sheets, above all screens. */
export const SIMPLE_MODAL_HOST = 'SimpleModalHost';
