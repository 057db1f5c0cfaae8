import { execFileSync, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { serveEngine } from '../dev/world/engineSite.ts';
import { remoteContent } from '../dev/world/remoteContent.ts';
import { chainPorts, localSettings, localWorld } from '../dev/world/settings.ts';
import { startWorld } from '../dev/world/startWorld.ts';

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

// The app looks for its engine at this port alone, and the settings below name that of the services.
await needPort(localWorld.enginePort, 'the wallet engine');
await needPort(localWorld.servicesPort, 'the local services');
for (const port of chainPorts) await needPort(port, 'a local chain');
const appPort = await freePortFrom(8081);

console.log('Building the engine …');
Object.assign(process.env, localSettings);
execFileSync('node', ['scripts/build-engine.mjs'], { stdio: 'inherit' });
await Promise.all([startWorld(remoteContent), serveEngine()]);

const app = spawn('expo', ['start', '--port', String(appPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
});
process.on('exit', () => app.kill());
app.on('exit', (code) => process.exit(code ?? 1));

const address = `http://localhost:${appPort}`;
// The first request for the script makes the bundle: the page then opens at once.
const get = async (path: string) =>
  (await fetch(address + path, { signal: AbortSignal.timeout(120_000) }).catch(() => null))?.text();
await get(/<script src="([^"]+)"/.exec((await get('')) ?? '')?.[1] ?? '');
console.log(`
The wallet runs at ${address}
and its browser, for sites such as http://shop.localhost:${localWorld.dAppsPort}, at
${address}/?link=${encodeURIComponent('quillet://browser')}
Sign in with ${localWorld.testUser.email} and the password ${localWorld.testUser.password}
Ctrl-C ends everything.
`);
