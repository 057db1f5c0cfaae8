/** The platform's handle of a picture file that ships with the app: a number on phones, an address with its size in the browser. */
export type PackagedPicture = number | { uri: string; width: number; height: number };

/**
 * The bundler's handle for browsers also carries a function. Without it the handle is plain data, as the store wants it.
 */
export function packagedPicture(handle: PackagedPicture): PackagedPicture {
  if (typeof handle === 'number') return handle;
  return { uri: handle.uri, width: handle.width, height: handle.height };
}
