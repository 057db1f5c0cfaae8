import type { ReactNode } from 'react';

/** Any type but the first four is shown as plain text. */
export type ToastType = 'normal' | 'success' | 'warning' | 'danger' | 'info' | 'error';

export interface Toast {
  id: number;
  message: ReactNode;
  type: ToastType;
  /** In ms; without it the app's usual time. */
  duration?: number;
}

let lastId = 0;
let toasts: readonly Toast[] = [];
const listeners = new Set<() => void>();

function replace(next: readonly Toast[]): void {
  toasts = next;
  for (const listener of listeners) listener();
}

/** Short messages at the top of the screen, from wherever the app has something to say. */
export const toast = {
  show: (message: ReactNode, { type = 'normal', duration }: Partial<Pick<Toast, 'type' | 'duration'>> = {}): number => {
    lastId += 1;
    replace([...toasts, { id: lastId, message, type, duration }]);
    return lastId;
  },
  hide: (id: number): void => replace(toasts.filter((other) => other.id !== id)),
  hideAll: (): void => replace([]),
};

/** For the one place that draws them. */
export const toastList = {
  get: (): readonly Toast[] => toasts,
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
