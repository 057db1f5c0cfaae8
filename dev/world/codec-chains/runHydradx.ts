import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { Metadata, TypeRegistry } from '@polkadot/types';
import { u8aToHex } from '@polkadot/util';
import { BEHIND } from '../chains/startOnFirstCall.ts';
import { sayReady } from '../chains/startProgram.ts';
import { hydradxChain } from '../settings.ts';
import { hydradxCalls, hydradxGenesis, hydradxRules } from './hydradx.ts';
import { startNode } from './node.ts';
import { changeAccount, createRuntime } from './runtime.ts';

// "hydradx_rococo", for those who swap: its own codec, and rules of ours. Each message is a newcomer's address.

// The package's entry doesn't load; the metadata are in a script of their own.
const folder = join(
  dirname(createRequire(import.meta.url).resolve('@galacticcouncil/descriptors/package.json')),
  'build',
);
const file = readdirSync(folder).find((name) => /^hydration_metadata-.*\.js$/.test(name)) ?? '';
const [, text = ''] = /"([\w+/=]+)"/.exec(readFileSync(join(folder, file), 'utf8')) ?? [];
const metadata = u8aToHex(Buffer.from(text, 'base64'));

/** The runtime itself states its version. */
function readVersion() {
  const registry = new TypeRegistry();
  const { pallets } = new Metadata(registry, metadata).asLatest;
  const constant = pallets.find(({ name }) => name.eq('System'))?.constants.find(({ name }) => name.eq('Version'));
  return registry.createType('RuntimeVersion', constant?.value.toU8a(true));
}
const version = readVersion();
const runtime = createRuntime(metadata, version.specVersion.toNumber(), hydradxRules);
const node = startNode(
  runtime,
  {
    port: hydradxChain.port + BEHIND,
    name: 'HydraDX Testnet',
    genesisHash: hydradxChain.genesisHash,
    version: version.toJSON(),
    properties: { ss58Format: 63, tokenDecimals: 12, tokenSymbol: 'HDX' },
    runtimeCalls: hydradxCalls(() => runtime),
  },
  hydradxGenesis,
);
process.on('message', (address: string) =>
  node.act((context) => changeAccount(context, address, { free: 1_000_000_000_000_000n })),
);
sayReady();
