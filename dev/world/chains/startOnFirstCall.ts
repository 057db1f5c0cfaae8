import { connect, createServer } from 'node:net';
import { listen } from '../http.ts';

/**
 * Listens in place of a program that costs much to start, and starts it when somebody calls for the first time.
 * `start` tells the port at which it really is.
 */
export async function startOnFirstCall(port: number, start: () => Promise<number>) {
  let started: Promise<number> | undefined;
  const server = createServer((caller) => {
    async function putThrough() {
      started ??= start();
      const line = connect(await started, '127.0.0.1');
      line.on('error', () => caller.destroy());
      caller.on('close', () => line.destroy());
      caller.pipe(line).pipe(caller);
    }
    caller.on('error', () => caller.destroy());
    putThrough().catch((error: Error) => {
      console.error(`What should answer at port ${port} did not start: ${error.message}`);
      caller.destroy();
    });
  });
  await listen(server, port, '127.0.0.1');
}
