/**
 * The browser has no name of its own: it reports 'android'.
 */
export type PlatformName = 'android' | 'ios';
