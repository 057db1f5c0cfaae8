const PROTOCOLS = ['http:', 'https:', 'wss:'];

/** Whether the text parses as a web or secure socket address. */
export function isUrl(text: string): boolean {
  try {
    return PROTOCOLS.includes(new URL(text).protocol);
  } catch {
    return false;
  }
}
