import type { SystemBars } from './types';

/** A page has no bars of its own. */
export function setSystemBars(_bars: SystemBars): void {}
