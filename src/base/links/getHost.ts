/** The host with its port, as the browser that loads the address understands it; "" for a text that is no address. */
export function getHost(url: string): string {
  try {
    return new URL(url).host;
  } catch {
    return '';
  }
}
