export interface SharedImage {
  message: string;
  /** Without the "data:" prefix. */
  pngBase64: string;
  title?: string;
}
