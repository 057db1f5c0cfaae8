/** Stands for an amount of which nothing was ever heard: a zero would look as if the savings were gone. */
export const UNKNOWN_FIGURE = '–';
