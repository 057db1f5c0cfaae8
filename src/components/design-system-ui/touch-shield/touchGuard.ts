import { Subscribers } from '@/platform/subscribers';

/** In ms: sheets and screens have come or gone by then, and the second tap of a shaking finger is over. */
const GUARDED_TIME = 300;

const changes = new Subscribers<[]>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** Whenever something else comes to lie under the finger, touches are swallowed for a moment. */
export const touchGuard = {
  start: (): void => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      changes.call();
    }, GUARDED_TIME);
    changes.call();
  },
  isOn: (): boolean => timer !== undefined,
  subscribe: (listener: () => void): (() => void) => changes.add(listener),
};
