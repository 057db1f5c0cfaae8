import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { localSettings } from '../dev/world/settings.ts';
import { measureBalances } from './bench/balances.ts';
import { measureBrowser } from './bench/browser.ts';
import { measureChooser } from './bench/chooser.ts';
import { measureConfirmations } from './bench/confirmations.ts';
import { measureEarningTargets } from './bench/earningTargets.ts';
import { measureEngine } from './bench/engine.ts';
import { measureFirstVisit } from './bench/firstVisit.ts';
import { measureHistory } from './bench/history.ts';
import { measureKeyring } from './bench/keyring.ts';
import type { Measurement, Row } from './bench/measure.ts';
import { measureNewAccount } from './bench/newAccount.ts';
import { measureRegistry } from './bench/registry.ts';
import { measureScroll } from './bench/scroll.ts';
import { measureSendForm } from './bench/sendForm.ts';
import { measureSettings } from './bench/settings.ts';
import { measureSheet } from './bench/sheet.ts';
import { measureSignerCodes } from './bench/signerCodes.ts';
import { measureSizes } from './bench/sizes.ts';
import { measureStart } from './bench/start.ts';
import { measureStore } from './bench/store.ts';
import { measureSwapForm } from './bench/swapForm.ts';
import { measureTokens } from './bench/tokens.ts';
import { measureTransfers } from './bench/transfers.ts';
import { measureUnlock } from './bench/unlock.ts';
import { measureValidators } from './bench/validators.ts';
import { chromiumPath } from './chromium.ts';

const measurements: Record<string, Measurement> = {
  chooser: measureChooser,
  earningTargets: measureEarningTargets,
  engine: measureEngine,
  keyring: measureKeyring,
  balances: measureBalances,
  start: measureStart,
  store: measureStore,
  unlock: measureUnlock,
  tokens: measureTokens,
  validators: measureValidators,
  transfers: measureTransfers,
  newAccount: measureNewAccount,
  firstVisit: measureFirstVisit,
  registry: measureRegistry,
  scroll: measureScroll,
  sendForm: measureSendForm,
  swapForm: measureSwapForm,
  settings: measureSettings,
  history: measureHistory,
  sheet: measureSheet,
  confirmations: measureConfirmations,
  signerCodes: measureSignerCodes,
  browser: measureBrowser,
  sizes: measureSizes,
};

function line({ what, value, unit, bare, goal }: Row): string[] {
  const shown = `${value.toFixed(value < 10 ? 1 : 0)} ${unit}`;
  const ratio = bare === undefined ? '' : `${(value / bare).toFixed(2)} × ${bare.toFixed(bare < 10 ? 1 : 0)} ${unit}`;
  const reached = goal === undefined ? '' : (bare === undefined ? value : value / bare) <= goal ? 'reached' : 'MISSED';
  return [what, shown, ratio, goal === undefined ? '' : `${goal}${bare === undefined ? ` ${unit}` : ' ×'}`, reached];
}

function print(lines: string[][]) {
  const widths = lines[0]?.map((_, column) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0))) ?? [];
  for (const cells of lines) console.log(cells.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join('  '));
}

// `npm run bench -- start store` measures these alone.
const names = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(measurements);

Object.assign(process.env, localSettings, { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' });
for (const command of [
  ['node', 'scripts/build-engine.mjs'],
  ['expo', 'export', '-p', 'web', '--output-dir', 'dist/web'],
  ...(names.includes('sizes') ? [['expo', 'export', '-p', 'android', '--output-dir', 'dist/android']] : []),
]) {
  execFileSync(command[0] ?? '', command.slice(1), { stdio: 'ignore' });
}
await import('./serve-built.ts');

const browser = await chromium.launch({ executablePath: chromiumPath() });
const rows: Row[] = [];
// One after the other: two measurements at once would measure each other.
for (const name of names) {
  // Some take minutes: each sets up wallets of its own, as slowly as a phone does.
  console.error(`Measuring "${name}" …`);
  try {
    rows.push(...((await measurements[name]?.(browser)) ?? []));
  } catch (error) {
    // The others are worth having all the same.
    console.error(`"${name}" could not be measured:`, error);
    process.exitCode = 1;
  }
}
await browser.close();
print([
  ['median of several runs, processor slowed 4 times', '', 'beside the bare libraries', 'goal', ''],
  ...rows.map(line),
]);
process.exit();
