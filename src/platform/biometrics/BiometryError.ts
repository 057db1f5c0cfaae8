/** "unavailable": the device has no sensor, or nobody has enrolled. */
export type BiometryFailure = 'cancelled' | 'locked-out' | 'unavailable' | 'failed';

export class BiometryError extends Error {
  constructor(
    readonly reason: BiometryFailure,
    message: string,
  ) {
    super(message);
    this.name = 'BiometryError';
  }
}
