/** Stands for every figure that the user has hidden. */
export const HIDDEN_FIGURE = '******';
