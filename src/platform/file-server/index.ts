import StaticServer, { STATES } from '@dr.pogodin/react-native-static-server';
import { Platform } from 'react-native';
import type { FileServer, FileServerOptions } from './types';

/**
 * Not "localhost": web views take that for [::1] first, where any other app of the phone may listen. Its page would get
 * the wallet's keyring and passwords.
 */
export const serverHost: string = '127.0.0.1';

export function createFileServer({ folder, port }: FileServerOptions): FileServer {
  const server = new StaticServer({
    fileDir: folder,
    // The loopback address: no other device reaches the folder.
    hostname: serverHost,
    port,
    // iOS takes the port from a sleeping app without a word; so the server stops and starts with the app.
    stopInBackground: Platform.OS === 'ios',
  });
  // Without a listener, a failed start on the return to the app would be an unhandled error; `isRunning` tells of it.
  server.addStateListener(() => undefined);
  return {
    start: async () => {
      await server.start();
    },
    stop: () => server.stop(),
    isRunning: async () => server.state === STATES.ACTIVE,
  };
}
