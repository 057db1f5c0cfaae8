import StaticServer, { STATES } from '@dr.pogodin/react-native-static-server';
import { Platform } from 'react-native';
import { getAppState } from '../app-state';
import { nextReturn } from '../app-state/nextReturn';
import type { FileServer, FileServerOptions } from './types';

/**
 * Not "localhost": web views take that for [::1] first, where any other app of the phone may listen. Its page would get
 * the wallet's keyring and passwords.
 */
export const serverHost: string = '127.0.0.1';

// iOS takes the port from a sleeping app without notice, so the server stops and starts with the app.
const isForegroundOnly = Platform.OS === 'ios';

export function createFileServer({ folder, port }: FileServerOptions): FileServer {
  const server = new StaticServer({
    fileDir: folder,
    // The loopback address: no other device reaches the folder.
    hostname: serverHost,
    port,
    stopInBackground: isForegroundOnly,
  });
  // Without a listener, a failed start on the return to the app would be an unhandled error; `isRunning` shows it.
  server.addStateListener(() => undefined);
  return {
    start: async () => {
      if (isForegroundOnly && getAppState() === 'background') await nextReturn();
      await server.start().catch((error: Error) => {
        // The scripts have been loaded again, and the app's server has outlived them. It serves the same folder.
        if (!error.message.includes('Another Server instance is active')) throw error;
      });
    },
    stop: () => server.stop(),
    isRunning: async () => server.state === STATES.ACTIVE,
  };
}
