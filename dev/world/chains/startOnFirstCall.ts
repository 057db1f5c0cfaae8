import { connect, createServer } from 'node:net';
import { listen } from '../http.ts';
import { startProgram } from './startProgram.ts';

/** The program behind `startOnFirstCall` listens at its port and this. */
export const BEHIND = 2000;

/**
 * Listens in place of a program that costs much to start, and starts it when somebody calls for the first time.
 */
export async function startOnFirstCall(port: number, start: () => Promise<unknown>) {
  let started: Promise<unknown> | undefined;
  const server = createServer((caller) => {
    async function putThrough() {
      started ??= start();
      await started;
      const line = connect(port + BEHIND, '127.0.0.1');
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

/**
 * One of our own programs that starts when somebody calls one of its ports. The returned function reports newcomers to
 * it, also those who came before it started.
 */
export function startProgramOnFirstCall(script: string, ports: number[]) {
  const newcomers: string[] = [];
  let program: ReturnType<typeof startProgram> | undefined;
  const tell = (address: string) => void program?.ready.then(() => program?.tell(address)).catch(() => null);
  function start() {
    if (!program) {
      program = startProgram('node', [script]);
      newcomers.forEach(tell);
    }
    return program.ready;
  }
  const listening = Promise.all(ports.map((port) => startOnFirstCall(port, start)));
  function welcome(address: string) {
    newcomers.push(address);
    tell(address);
  }
  return { listening, welcome };
}
