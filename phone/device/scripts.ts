import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { createContext, Script, type Context } from 'node:vm';
import type { Clock } from './Clock.ts';
import { PROJECT } from './Files.ts';

const folder = `${PROJECT}/.cache/phone`;
const bundle = `${folder}/app.js`;

/** The app's scripts for Android as text. Stores get them as code for another engine. */
export default function build(): void {
  mkdirSync(folder, { recursive: true });
  const options = { platform: 'android', dev: 'false', minify: 'false', 'entry-file': 'index.ts' };
  const flags = Object.entries(options).flatMap(([name, value]) => [`--${name}`, value]);
  execFileSync(
    `${PROJECT}/node_modules/.bin/expo`,
    ['export:embed', ...flags, '--bundle-output', bundle, '--assets-dest', `${folder}/assets`],
    {
      cwd: PROJECT,
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    },
  );
}

/** What the phone's script engine lacks: calling it must fail here, too. */
const MISSING = `
delete Array.prototype.toSorted; delete Array.fromAsync; delete RegExp.escape;
globalThis.globalThis = globalThis;`;

/** Byte arrays made outside belong to a class that the scripts don't know. */
const ENCODER = `
globalThis.TextEncoder = class { encode(text = '') { return new Uint8Array(encodeText(text)); } };`;

let compiled: { definitions: Script; start: Script } | undefined;

function compile() {
  const text = readFileSync(bundle, 'utf8');
  // The last lines start the modules that the ones before define.
  const startsAt = text.search(/^__r\(/m);
  compiled = {
    definitions: new Script(text.slice(0, startsAt), { filename: bundle }),
    start: new Script(text.slice(startsAt)),
  };
  return compiled;
}

/** Runs the app's scripts in a world of their own, with `natives` beside what every phone has. */
export function startScripts(clock: Clock, natives: Record<string, unknown>): Context {
  const { definitions, start } = compiled ?? compile();
  const context = createContext({
    TextDecoder,
    encodeText: (text: string) => new TextEncoder().encode(text),
    btoa,
    atob,
    queueMicrotask,
    process: { env: {} },
    setTimeout: clock.setTimeout,
    setInterval: clock.setInterval,
    clearTimeout: clock.clear,
    clearInterval: clock.clear,
    requestAnimationFrame: (draw: (time: number) => void) => clock.setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clock.clear,
    nativePerformanceNow: () => performance.now(),
    ...natives,
  });
  new Script(MISSING + ENCODER).runInContext(context);
  definitions.runInContext(context);
  start.runInContext(context);
  return context;
}
