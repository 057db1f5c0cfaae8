import { spawn } from 'node:child_process';

// A signal alone would end this process without its "exit", and leave the programs running.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(0));

/** Starts a chain's program and ends it with this process. */
export function startProgram(command: string, args: string[]) {
  const program = spawn(`node_modules/.bin/${command}`, args, { stdio: ['ignore', 'ignore', 'pipe', 'ipc'] });
  let said = '';
  program.stderr?.on('data', (chunk: Buffer) => (said = (said + chunk.toString()).slice(-2000)));
  const ended = new Promise<never>((_, reject) => {
    program.on('error', reject);
    program.on('exit', (code) => reject(new Error(`${command} ended with code ${code}\n${said}`)));
  });
  ended.catch(() => null);
  process.on('exit', () => program.kill());
  /** Settles when one of our own programs calls `sayReady`. */
  const ready = Promise.race([ended, new Promise<void>((resolve) => program.once('message', () => resolve()))]);
  ready.catch(() => null);
  return { ended, ready };
}

/** Tells the process that started this one that others may use it now; ends when that process is gone. */
export function sayReady() {
  process.on('disconnect', () => process.exit(0));
  process.send?.('ready');
}

/** Settles once `probe` succeeds; rejects when the program ends before. */
export async function whenReady(ended: Promise<never>, probe: () => Promise<unknown>): Promise<void> {
  const ready = async (): Promise<void> => {
    for (let attempt = 0; attempt < 300; attempt++) {
      const isThere = await probe().then(
        () => true,
        () => false,
      );
      if (isThere) return;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
    throw new Error('A chain of the local world did not start within 30 seconds');
  };
  await Promise.race([ended, ready()]);
}
