/** Asks again for a page that a frame may have failed to load. A status is known only where the server allows it. */
export async function findLoadFailure(uri: string): Promise<'unreachable' | number | null> {
  try {
    const { ok, status } = await fetch(uri);
    return ok ? null : status;
  } catch {
    const isReachable = await fetch(uri, { mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
    return isReachable ? null : 'unreachable';
  }
}
