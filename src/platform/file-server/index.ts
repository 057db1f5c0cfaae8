import StaticServer, { STATES } from '@dr.pogodin/react-native-static-server';
import { Platform } from 'react-native';
import type { FileServer, FileServerOptions } from './types';

export function createFileServer({ folder, port }: FileServerOptions): FileServer {
  // The library listens on the loopback address: no other device reaches the folder.
  const server = new StaticServer({
    fileDir: folder,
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
