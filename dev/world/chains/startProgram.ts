import { spawn } from 'node:child_process';

// A signal alone would end this process without its "exit", and leave the programs running.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(0));

/** Starts a chain's program and ends it with this process. */
export function startProgram(command: string, args: string[]) {
  const program = spawn(`node_modules/.bin/${command}`, args, {
    stdio: ['ignore', 'ignore', 'pipe', 'ipc'],
    env: { ...process.env, LOG_LEVEL: 'error' },
  });
  let said = '';
  program.stderr?.on('data', (chunk: Buffer) => {
    said = (said + chunk.toString()).slice(-2000);
    // Lines with a date are the chain client's remarks on each connection; the other is about a type that nobody uses.
    const complaints = chunk
      .toString()
      .split('\n')
      .filter((line) => line && !/^(\d{4}-|Unable to map)/.test(line));
    if (complaints.length > 0) console.error(complaints.join('\n'));
  });
  const ended = new Promise<never>((_, reject) => {
    program.on('error', reject);
    program.on('exit', (code) => reject(new Error(`${command} ended with code ${code}\n${said}`)));
  });
  ended.catch(() => null);
  process.on('exit', () => program.kill());
  /** Settles when one of our own programs calls `sayReady`. */
  const ready = Promise.race([ended, new Promise<void>((resolve) => program.once('message', () => resolve()))]);
  ready.catch(() => null);
  return { ended, ready, tell: (message: string) => program.send(message) };
}

/** Tells the process that started this one that others may use it now; ends when that process is gone. */
export function sayReady() {
  process.on('disconnect', () => process.exit(0));
  process.send?.('ready');
}

/** Settles once `probe` gives something. */
export async function untilThere(probe: () => Promise<unknown>): Promise<void> {
  for (let attempt = 0; attempt < 600; attempt++) {
    if (await probe().catch(() => false)) return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error('A chain of the local world did not start within a minute');
}
