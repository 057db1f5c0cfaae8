import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { cp, mkdir, readFile, rm, symlink } from 'node:fs/promises';
import { resolve } from 'node:path';
import { localSettings } from '../dev/world/settings.ts';
import { chromiumPath } from './chromium.ts';

interface Check {
  name: string;
  command: string;
  cwd?: string;
  /** Without the addresses of the local world: the unit tests check the tables as they are written. */
  isPlain?: true;
  /** Counts the single tests of a check; without it the check itself is the one test. */
  count?: () => Promise<{ passed: number; failed: number }>;
}

const totals = { passed: 0, failed: 0 };
const plain = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
const environment = { ...plain, ...localSettings };

const run = ({ command, cwd, isPlain }: Check) =>
  new Promise<{ code: number; output: string }>((done) => {
    const child = spawn(command, {
      shell: true,
      cwd,
      env: isPlain ? plain : environment,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const keep = (chunk: Buffer) => (output += chunk.toString());
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    child.on('close', (code) => done({ code: code ?? 1, output }));
  });

async function check(item: Check): Promise<boolean> {
  const start = Date.now();
  const { code, output } = await run(item);
  const passed = code === 0;
  const counted = await item.count?.().catch(() => null);
  totals.passed += counted?.passed ?? Number(passed);
  // A check that broke off before it could count its tests has failed all the same.
  totals.failed += passed ? 0 : Math.max(counted?.failed ?? 0, 1);
  if (!passed) console.log(output);
  console.log(`${passed ? 'ok    ' : 'FAILED'} ${item.name} (${Math.round((Date.now() - start) / 1000)} s)`);
  return passed;
}

const together = (items: Check[]) => Promise.all(items.map(check));

async function report<T>(file: string): Promise<T> {
  return JSON.parse(await readFile(file, 'utf8')) as T;
}

const unitTests: Check = {
  name: 'unit and component tests',
  isPlain: true,
  command: 'jest --json --outputFile .cache/unit.json --maxWorkers 4',
  count: async () => {
    const { numPassedTests, numFailedTests } = await report<Record<string, number>>('.cache/unit.json');
    return { passed: numPassedTests ?? 0, failed: numFailedTests ?? 0 };
  },
};

const engineBuild: Check = { name: 'engine build', command: 'node scripts/build-engine.mjs' };
const browserBuild: Check = {
  name: 'browser build',
  // In one file, as on phones: hundreds of them would cost each journey a fifth more of the processor.
  command: 'EXPO_NO_BUNDLE_SPLITTING=1 expo export -p web --output-dir dist/web',
};

const countJourneys = (file: string) => async () => {
  const { stats } = await report<{ stats: Record<string, number> }>(file);
  return { passed: (stats['expected'] ?? 0) + (stats['flaky'] ?? 0), failed: stats['unexpected'] ?? 0 };
};

const phone: Check = {
  name: 'the Android app on a simulated phone',
  command: 'playwright test -c phone',
  count: countJourneys('.cache/phone.json'),
};

/** The files of the journeys to run, by parts of their names; without any, everything is checked. */
const names = process.argv.slice(2);
const journeys: Check = {
  name: 'journeys in the browser',
  command: ['playwright test', ...names].join(' '),
  count: countJourneys('.cache/journeys.json'),
};

/** The native projects are made in a copy: the tool writes into the folder that it runs in. */
async function prepareNativeCopy() {
  const copy = resolve('.cache/native');
  await rm(copy, { recursive: true, force: true });
  await mkdir(copy, { recursive: true });
  const parts = [
    'package.json',
    'app.config.ts',
    'tsconfig.json',
    'index.ts',
    'plugins',
    'src/assets',
    'Web.bundle',
    'PageJs.bundle',
  ];
  await Promise.all(
    parts.filter((part) => existsSync(part)).map((part) => cp(part, `${copy}/${part}`, { recursive: true })),
  );
  await symlink(resolve('node_modules'), `${copy}/node_modules`);
  return copy;
}

function end(): never {
  console.log(`${totals.passed} passed, ${totals.failed} failed`);
  process.exit(totals.failed === 0 ? 0 : 1);
}

// Said at once, not after some minutes of other checks.
chromiumPath();
await mkdir('.cache', { recursive: true });

if (names.length > 0) {
  const built = await together([engineBuild, browserBuild]);
  if (built.every(Boolean)) await check(journeys);
  end();
}

await together([
  { name: 'types', command: 'tsc --noEmit' },
  { name: 'lint', command: 'oxlint --type-aware' },
  { name: 'format', command: 'oxfmt --check' },
  { name: 'layers', command: 'depcruise src web-runner index.ts index.web.ts' },
  engineBuild,
]);
const native = await prepareNativeCopy();
await together([
  unitTests,
  browserBuild,
  { name: 'Android bundle', command: 'expo export -p android --output-dir dist/android' },
  { name: 'iOS bundle', command: 'expo export -p ios --output-dir dist/ios' },
  { name: 'native projects', command: 'expo prebuild --no-install', cwd: native },
]);
// Alone: people's gestures and timers want an idle machine.
await check(phone);
await check(journeys);
end();
