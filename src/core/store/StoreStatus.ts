import type { ValueOf } from '@/base/ValueOf';

/** How ready a slice's data are. */
export const StoreStatus = { INIT: 'init', CACHED: 'cached', READY: 'ready' } as const;
export type StoreStatus = ValueOf<typeof StoreStatus>;
