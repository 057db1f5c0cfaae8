export const ErrorCode = {
  STORE_ERROR: 1100,
  PLATFORM_ERROR: 1200,
  PLATFORM_CRYPTO_ERROR: 1201,
  /** A request was made before the engine's web view was there. */
  WEBVIEW_ERROR: 1300,
  /** The engine was reloaded before it had answered. */
  WEBVIEW_NOT_READY_ERROR: 1301,
  /** The engine answered with an error. */
  WEBVIEW_RESPONSE_ERROR: 1302,
} as const;
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode];

/** The app's own errors; screens show their messages. */
export class QuilletMobileError extends Error {
  constructor(
    readonly qlErrorCode: ErrorCode,
    message: string,
  ) {
    super(message);
  }
}

export class WebviewError extends QuilletMobileError {
  constructor(message: string) {
    super(ErrorCode.WEBVIEW_ERROR, message);
  }
}

export class WebviewNotReadyError extends QuilletMobileError {
  constructor(message: string) {
    super(ErrorCode.WEBVIEW_NOT_READY_ERROR, message);
  }
}

export class WebviewResponseError extends QuilletMobileError {
  constructor(message: string) {
    super(ErrorCode.WEBVIEW_RESPONSE_ERROR, message);
  }
}
