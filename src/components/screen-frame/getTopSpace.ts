/** The height of the status bar on iPhones without a notch. */
const PLAIN_STATUS_BAR = 20;

/** The space above a screen's header. Below a notch the status bar leaves enough room by itself. */
export const getTopSpace = (topInset: number, isIos: boolean): number =>
  isIos && topInset > PLAIN_STATUS_BAR ? topInset : topInset + 8;
