/** What travels between the app and the engine's page, whatever the message. */

export interface WebRunnerRequest {
  id: string;
  /** The message type, such as "pri(keyring.lock)". */
  message: string;
  request: unknown;
  /** Absent for the app's own requests; the page's address for those of dApp pages. */
  origin?: string;
}

/** Holds exactly one of `response`, `subscription` and `error`. */
export interface WebRunnerReply {
  id: string;
  /** The result of a request, or the first answer of a subscription. */
  response?: unknown;
  /** A later value of a subscription: always the complete new one. */
  subscription?: unknown;
  /** A readable sentence: screens show it word for word. */
  error?: string;
}

/** Ids of replies that answer no request. */
export const ReservedId = {
  /** {status}: the engine's state. */
  STATUS: '0',
  /** Information about the loaded page, posted by a script of the app. */
  PAGE_INFO: '-1',
  IGNORED: '-2',
  /** A sign of life between answers. */
  HEARTBEAT: 'heartbeat',
} as const;

/** The engine itself reports "crypto_ready" and "require_restore"; the host makes up the others. */
export type WebRunnerStatus =
  | 'init'
  | 'reloading'
  | 'sleep'
  | 'crypto_ready'
  | 'require_restore'
  | 'out_of_response_time';

/** The engine's whole storage. */
export interface StorageBackup {
  /** JSON text of the page's local storage: an object of keys and texts. */
  storage?: string;
  /** The indexed database, in the engine's own form. */
  indexedDB?: string;
}

/**
 * In the address of the engine's page: the revision of the app's backup. The engine asks for the backup when its own
 * storage is older.
 */
export const BACKUP_REVISION = 'revision';

/** Who posted a window message in a dApp page: the page's script, or the app. */
export const PageMessageOrigin = { PAGE: 'tarvo-page', CONTENT: 'tarvo-content' } as const;
