export type BiometryFailure = 'cancelled' | 'locked-out' | 'failed';

export class BiometryError extends Error {
  constructor(
    readonly reason: BiometryFailure,
    message: string,
  ) {
    super(message);
    this.name = 'BiometryError';
  }
}
