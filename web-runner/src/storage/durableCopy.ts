/** The engine's records at one moment. The higher revision is the newer one. */
export interface Snapshot {
  revision: number;
  content: Record<string, string>;
}

/** A second copy of the records that is on disk when `write` settles. */
export interface DurableCopy {
  /** null when there is none; fails when that is not certain. */
  read(): Promise<Snapshot | null>;
  write(snapshot: Snapshot): Promise<void>;
}
