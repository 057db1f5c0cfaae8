export interface PickedDocument {
  name: string;
  /** Must be called exactly once. Rejects when the document has more than `maxSize` bytes. */
  readText: (maxSize: number) => Promise<string>;
}

export const TOO_LARGE = 'The document is too large';
