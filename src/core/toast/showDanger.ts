import { toast } from './toast';

/** In ms: long enough to read what went wrong. */
export const ERROR_DURATION = 8000;

/** Says what went wrong, in place of all that is still to be read. */
export function showDanger(message: string, duration?: number): void {
  toast.hideAll();
  toast.show(message, { type: 'danger', duration });
}
