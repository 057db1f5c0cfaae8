import { execFile, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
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

const address = `http://localhost:${appPort}`;
const seconds = () => Math.round(performance.now() / 1000);

Object.assign(process.env, localSettings);
console.log('Building the wallet and starting its world. This takes half a minute the first time, and less later.');
const app = spawn('expo', ['start', '--port', String(appPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  // In one piece, so that no screen waits for the bundler at its first visit.
  env: { ...process.env, EXPO_NO_METRO_LAZY: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
});
process.on('exit', () => app.kill());
app.on('exit', (code) => process.exit(code ?? 1));

async function buildEngine(): Promise<void> {
  await promisify(execFile)('node', ['scripts/build-engine.mjs']);
  await serveEngine();
  console.log(`The engine is there after ${seconds()} s.`);
}

/**
 * Asks again after a failure: the bundler takes some seconds until it listens, and `fetch` gives up after five minutes, when
 * a slow machine may still be making the bundle.
 */
async function get(path: string): Promise<string> {
  try {
    return await (await fetch(address + path)).text();
  } catch {
    await wait(200);
    return get(path);
  }
}

/** The first request for the script makes the bundle: the page then opens at once. */
async function buildApp(): Promise<void> {
  const [, script = ''] = /<script src="([^"]+)"/.exec(await get('')) ?? [];
  await get(script);
  console.log(`The app is there after ${seconds()} s.`);
}

await Promise.all([startWorld(remoteContent), buildEngine(), buildApp()]);
console.log(`
The wallet runs at ${address}
and its browser, for sites such as http://shop.localhost:${localWorld.dAppsPort}, at
${address}/?link=${encodeURIComponent('quillet://browser')}
Sign in with ${localWorld.testUser.email} and the password ${localWorld.testUser.password}
Ctrl-C ends everything.
`);
