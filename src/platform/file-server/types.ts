export interface FileServer {
  /** Settles once the server holds its port; rejects when it cannot get it. */
  start(): Promise<void>;
  stop(): Promise<void>;
  isRunning(): Promise<boolean>;
}

export interface FileServerOptions {
  /** An absolute path, or a folder of the app package by its name (iOS). */
  folder: string;
  port: number;
}
