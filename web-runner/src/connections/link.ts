/** What every open connection has. */
export interface ChainLink {
  /** Settles once the connection is of no use any more. */
  readonly lost: Promise<void>;
  /** Ends the connection. Callers may do so too when the other side sends nonsense: it is then opened again. */
  close: () => void;
}

/** A link's `lost`, and the function that settles it. */
export function createLoss(): { lost: Promise<void>; lose: () => void } {
  let lose = () => {};
  const lost = new Promise<void>((resolve) => (lose = resolve));
  return { lost, lose };
}
