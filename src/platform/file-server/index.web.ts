import type { FileServer, FileServerOptions } from './types';

/** The same site as the app's, so that the browser gives the frame a storage. */
export const serverHost: string = 'localhost';

/** A page can't serve anything: a server beside the app does it, on the same port. */
export function createFileServer({ port }: FileServerOptions): FileServer {
  const isRunning = () =>
    fetch(`http://localhost:${port}/`, { mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
  return {
    async start() {
      if (!(await isRunning())) throw new Error(`Nothing is served on port ${port}`);
    },
    async stop() {},
    isRunning,
  };
}
