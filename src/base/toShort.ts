/** Head and tail of a long text with "…" between them; with a tail of 0 the head alone. */
export function toShort(text: string, preLength = 6, sufLength = 6): string {
  if (sufLength === 0) return text.length > preLength ? `${text.slice(0, preLength)}…` : text;
  return text.length > preLength + sufLength + 1 ? `${text.slice(0, preLength)}…${text.slice(-sufLength)}` : text;
}
