// Builds the engine's site into "Web.bundle", and the script of the browser's pages into "PageJs.bundle".

import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import { refuseNewerFunctions } from './newerFunctions.mjs';

const started = performance.now();
const root = fileURLToPath(new URL('..', import.meta.url));
const source = `${root}web-runner/`;
const bundle = `${root}Web.bundle/`;
const site = `${bundle}site/`;
const pageBundle = `${root}PageJs.bundle/`;

const { version } = JSON.parse(await readFile(`${root}package.json`, 'utf8'));

/** The networks that the wallet serves: "mainnet", or the test networks. */
const networkModes = {
  ethereum: process.env.EXPO_PUBLIC_ETHEREUM_MODE === 'mainnet' ? 'mainnet' : 'testnet',
  bitcoin: process.env.EXPO_PUBLIC_BITCOIN_MODE === 'mainnet' ? 'mainnet' : 'testnet',
};

/** The settings that the app's build fills in by the same names. */
const publicSettings = Object.fromEntries(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .map(([name, value]) => [`process.env.${name}`, JSON.stringify(value)]),
);

/** The scripts to build, by name. Each build may find more of them. */
const scripts = new Map([['main', `${source}src/main.ts`]]);

/**
 * What the engine imports with `import()` becomes a script of its own, loaded on first use. The bundler's own way to
 * split code makes module scripts, and a page that is opened from a file address, as on old phones, cannot load these.
 */
const separateScripts = {
  name: 'separate-scripts',
  setup({ onResolve, onLoad, resolve }) {
    onResolve({ filter: /^\./ }, async ({ path, kind, resolveDir, importer }) => {
      // Packages that do the same stay in one piece.
      if (kind !== 'dynamic-import' || importer.includes('/node_modules/')) return undefined;
      const found = await resolve(path, { kind: 'import-statement', resolveDir, importer });
      const name = basename(found.path, '.ts');
      if (scripts.has(name) && scripts.get(name) !== found.path) throw new Error(`Two scripts are called "${name}"`);
      scripts.set(name, found.path);
      return { path: name, namespace: 'separate-script' };
    });
    // A module with a `then` of its own: whoever imports it gets what the script exports, once that is there.
    onLoad({ filter: /.*/, namespace: 'separate-script' }, ({ path }) => ({
      resolveDir: `${source}src/page`,
      contents: `import { loadScript } from './loadScript';
        export const then = (resolve, reject) => loadScript(${JSON.stringify(path)}).then(resolve, reject);`,
    }));
  },
};

/** Packages that must exist once or are large: one script holds them, and all others take them from it. */
const sharedPackages = {
  main: ['@polkadot/util', '@polkadot/util-crypto'], // see web-runner/src/page/sharedPackages.ts
  substrateCodec: ['@polkadot/types', '@polkadot/types-codec'], // see web-runner/src/substrate/substrateCodec.ts
};

const packagesOfOthers = (script) => ({
  name: 'packages-of-others',
  setup({ onResolve, onLoad }) {
    const others = Object.entries(sharedPackages).filter(([owner]) => owner !== script && script !== 'main');
    const packages = new Set(others.flatMap(([, names]) => names));
    onResolve({ filter: /^@polkadot\/[^/]+$/ }, ({ path }) =>
      packages.has(path) ? { path, namespace: 'package-of-another' } : undefined,
    );
    onLoad({ filter: /.*/, namespace: 'package-of-another' }, ({ path }) => ({
      contents: `module.exports = enginePackages[${JSON.stringify(path)}]`,
    }));
  },
});

const buildScript = (name, entry) =>
  build({
    absWorkingDir: root,
    entryPoints: { [name]: entry },
    outdir: site,
    write: false,
    bundle: true,
    format: 'iife',
    // Only the parts of the engine's site look for each other.
    globalName: scripts.has(name) && name !== 'main' ? `engineScripts[${JSON.stringify(name)}]` : undefined,
    minify: true,
    legalComments: 'none',
    target: ['chrome74', 'safari14'],
    supported: { destructuring: true }, // else thousands of false errors for safari14
    define: {
      global: 'globalThis',
      'process.env.NODE_ENV': '"production"',
      ...publicSettings,
      'process.env': '{}',
      ENGINE_VERSION: JSON.stringify(version),
      NETWORK_MODES: JSON.stringify(networkModes),
    },
    plugins: [separateScripts, packagesOfOthers(name)],
    logLevel: 'warning',
  });

const digestOf = (content) => `sha384-${createHash('sha384').update(content).digest('base64')}`;

/** The site's files by name: complete before the first one is written, since a page may be open on the old ones. */
const files = new Map();
// A map may grow during its loop: scripts that a build finds are built too.
for (const [name, entry] of scripts) {
  const { outputFiles } = await buildScript(name, entry);
  for (const { path, contents } of outputFiles) files.set(basename(path), contents);
}

const polyfills = await readFile(`${source}src/page/polyfills.ts`, 'utf8');
for (const [name, content] of files) refuseNewerFunctions(name, Buffer.from(content).toString(), polyfills);

// See web-runner/src/page/loadScript.ts. The builds find the scripts in any order, and the same engine is to be the same
// files: updates know it by them.
const names = [...files.keys()].toSorted((one, other) => (one < other ? -1 : 1));
const digests = Object.fromEntries(names.map((name) => [basename(name, '.js'), digestOf(files.get(name))]));
const main = Buffer.concat([Buffer.from(`var engineDigests=${JSON.stringify(digests)};\n`), files.get('main.js')]);
files.set('main.js', main);
const page = await readFile(`${source}index.html`, 'utf8');
files.set('index.html', page.replace('main.js', `main.js?${encodeURIComponent(digestOf(main))}`));

async function writeWhole(path, content) {
  const unfinished = `${path}.${process.pid}`;
  await writeFile(unfinished, content);
  await rename(unfinished, path);
}

await mkdir(site, { recursive: true });
for (const [name, content] of files) await writeWhole(site + name, content);
// The Android app takes the folder for complete only with an "index.html" at its top.
await writeWhole(
  `${bundle}index.html`,
  '<!doctype html>\n<meta http-equiv="refresh" content="0; url=site/index.html">\n',
);
for (const name of await readdir(site)) {
  if (!files.has(name)) await rm(site + name, { force: true });
}

const pageScript = (await buildScript('page', `${root}web-runner/page-script/page.ts`)).outputFiles[0].contents;
// Without the polyfills, which are not for the pages of others.
refuseNewerFunctions('page.js', Buffer.from(pageScript).toString());
await mkdir(pageBundle, { recursive: true });
await writeWhole(`${pageBundle}page.js`, pageScript);
console.log(
  `Web.bundle: ${[...scripts.keys()].join(', ')}; PageJs.bundle in ${Math.round(performance.now() - started)} ms`,
);
