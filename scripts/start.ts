import { execFileSync, spawn, type ChildProcess } from 'node:child_process';
import { createServer } from 'node:net';
import { serveEngine } from '../dev/world/engineSite.ts';
import { startServices } from '../dev/world/services.ts';
import { localSettings, localWorld } from '../dev/world/settings.ts';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

async function freePortFrom(port: number): Promise<number> {
  return (await isFree(port)) ? port : freePortFrom(port + 1);
}

async function needPort(port: number, user: string) {
  if (await isFree(port)) return;
  console.error(`Port ${port} is busy, and ${user} needs it. Close the program that holds it and start again.`);
  process.exit(1);
}

const children: ChildProcess[] = [];
function stop(code: number) {
  for (const child of children) child.kill('SIGTERM');
  process.exit(code);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

// The app looks for its engine at this port alone, and the settings below name that of the services.
await needPort(localWorld.enginePort, 'the wallet engine');
await needPort(localWorld.servicesPort, 'the local services');
const appPort = await freePortFrom(8081);

console.log('Building the engine …');
Object.assign(process.env, localSettings);
execFileSync('node', ['scripts/build-engine.mjs'], { stdio: 'inherit' });
await Promise.all([startServices(), serveEngine()]);

const app = spawn('expo', ['start', '--port', String(appPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
});
children.push(app);
app.on('exit', (code) => stop(code ?? 1));

const address = `http://localhost:${appPort}`;
// The first request makes the bundle, so that the page opens at once later.
await fetch(address, { signal: AbortSignal.timeout(120_000) }).catch(() => null);
console.log(`
The wallet runs at ${address}
Sign in with ${localWorld.testUser.email} and the password ${localWorld.testUser.password}
Ctrl-C ends everything.
`);
