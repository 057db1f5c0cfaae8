/** The base of the wallet's typed errors. It travels as {name, message, code}; `errorType` and `data` stay here. */
export class QLError extends Error {
  readonly errorType: string;
  readonly code?: number;
  readonly data?: unknown;

  constructor(errorType: string, message?: string, code?: number, data?: unknown) {
    super(message);
    this.errorType = errorType;
    this.code = code;
    this.data = data;
  }

  toJSON(): { name: string; message: string; code?: number } {
    return { name: this.name, message: this.message, code: this.code };
  }
}
