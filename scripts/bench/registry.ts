/*
 * Times the chain registry apart from the app. A small program is bundled once with the registry's
 * modules and then run in a fresh slowed page for each sample, so no sample finds tables that an
 * earlier one loaded. The program leaves both its times in a global, from which each sample reads
 * one.
 */
import { build } from 'esbuild';
import type { Measurement } from './measure.ts';
import { medianOf, onSlowPhone } from './measure.ts';

/**
 * Rounds, not single look-ups: one round asks four tables and two finders, so the program must
 * count 60,000 hits or it throws.
 */
const lookUps = 10_000;

/** Runs in the page, on the maps that the engine starts with. */
const program = `
  import { loadLiveRegistry } from '@/chain-registry/liveRegistry';
  import { findChainInfoByChainId, findChainInfoByHalfGenesisHash } from '@/chain-registry/chains';

  const started = performance.now();
  const { chainInfoMap, assetRegistry, xcmRefMap, multiChainAssetMap } = loadLiveRegistry();
  const loaded = performance.now();
  const tables = [chainInfoMap, assetRegistry, xcmRefMap, multiChainAssetMap];
  const keys = tables.map(Object.keys);

  let found = 0;
  for (let i = 0; i < ${lookUps}; i++) {
    tables.forEach((table, index) => { found += table[keys[index][i % keys[index].length]] ? 1 : 0; });
    found += findChainInfoByChainId(chainInfoMap, 11155111) ? 1 : 0;
    found += findChainInfoByHalfGenesisHash(chainInfoMap, 'fe58ea77779b7abda7da4ec526d14db9') ? 1 : 0;
  }
  if (found !== ${lookUps} * 6) throw new Error('The registry lacks a record');
  globalThis.registryTimes = { load: loaded - started, lookUp: performance.now() - loaded };
`;

export const measureRegistry: Measurement = async (browser) => {
  const { outputFiles } = await build({
    stdin: { contents: program, resolveDir: process.cwd() },
    bundle: true,
    write: false,
    minify: true,
    format: 'iife',
    define: { 'process.env': '{}' },
  });
  const run = (time: 'load' | 'lookUp') => () =>
    onSlowPhone(browser, async (page) => {
      // An inline script runs as it is added, so the times are there for the next line. Had the
      // program thrown, reading them would fail.
      await page.addScriptTag({ content: outputFiles[0]?.text ?? '' });
      return page.evaluate<number>(`registryTimes.${time}`);
    });
  return [
    { what: 'chain registry: load all tables', value: await medianOf(5, run('load')), unit: 'ms' },
    {
      what: `chain registry: ${lookUps} look-ups by each of six keys`,
      value: await medianOf(5, run('lookUp')),
      unit: 'ms',
    },
  ];
};
