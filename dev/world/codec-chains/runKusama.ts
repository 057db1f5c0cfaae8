import kusamaMetadata from '@polkadot/types-support/metadata/v15/kusama-hex';
import version from '@polkadot/types-support/metadata/v15/kusama-ver';
import { BEHIND } from '../chains/startOnFirstCall.ts';
import { sayReady } from '../chains/startProgram.ts';
import { listen, ok, serve } from '../http.ts';
import { kusamaChain } from '../settings.ts';
import { kusamaCalls, kusamaControls, kusamaGenesis, kusamaRules } from './kusama.ts';
import { startNode } from './node.ts';
import { changeAccount, createRuntime } from './runtime.ts';

// "kusama", for those who stake: its own codec, and rules of ours. Each message to this program is a newcomer's address.

// The metadata begin with their magic number; before it comes their length.
const metadata = `0x${kusamaMetadata.slice(kusamaMetadata.indexOf('6d657461'))}` as const;
const runtime = createRuntime(metadata, version.specVersion, kusamaRules);
const node = startNode(
  runtime,
  {
    port: kusamaChain.port + BEHIND,
    name: 'Kusama',
    genesisHash: kusamaChain.genesisHash,
    version,
    properties: { ss58Format: 2, tokenDecimals: 12, tokenSymbol: 'KSM' },
    runtimeCalls: kusamaCalls((storage) => runtime.createContext(storage, [], new Uint8Array(), '')),
  },
  kusamaGenesis,
);

const controls = new Map(Object.entries(kusamaControls));
await listen(
  serve([
    ({ path, body }) => {
      const control = controls.get(path.replace('/control/', ''));
      if (!control) return null;
      node.act((context) => control(context, body as { address: string; amount: string }));
      return ok({});
    },
  ]),
  kusamaChain.controlPort + BEHIND,
  '127.0.0.1',
);
process.on('message', (address: string) =>
  node.act((context) => changeAccount(context, address, { free: 8_000_000_000_000n })),
);
sayReady();
