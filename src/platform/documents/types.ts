export interface PickedDocument {
  name: string;
  /** To be called once, in any case. Rejects for a document of more than so many bytes. */
  readText: (maxSize: number) => Promise<string>;
}

export const TOO_LARGE = 'The document is too large';
