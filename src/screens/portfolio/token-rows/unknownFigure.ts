/** Shown for an amount that has never arrived: a zero would look as if the savings were gone. */
export const UNKNOWN_FIGURE = '–';
