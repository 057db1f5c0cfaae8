import { type Blockchain, compactHex, GenesisProvider, setupWithServer } from '@acala-network/chopsticks';
import { rococo_v2_2_asset_hub as chainDescription } from '@substrate/connect-known-chains';
import { substrateChains, type SubstrateChain } from '../settings.ts';
import { sayReady } from './startProgram.ts';
import { writeWhole } from './writeWhole.ts';

// A program of its own: the chains of one real runtime (balances, assets, uniques, cross-chain messages) that the
// local world needs under different names. The first two are neighbours and exchange messages.

// Without boot nodes nobody is asked for the chain's newer blocks: it starts at its first one.
const description = '.cache/asset-hub.json';
await writeWhole(description, JSON.stringify({ ...(JSON.parse(chainDescription) as object), bootNodes: [] }));

// The library gives all chains the same first block, by which the wallet tells them apart.
const firstBlocks = new WeakMap<object, string>();
let nextFirstBlock = '';
Object.defineProperty(GenesisProvider.prototype, 'blockHash', {
  get(this: object) {
    const hash = firstBlocks.get(this) ?? nextFirstBlock;
    firstBlocks.set(this, hash);
    return hash;
  },
});

async function start({ port, genesisHash, paraId }: SubstrateChain): Promise<Blockchain> {
  nextFirstBlock = genesisHash;
  const options = { 'chain-spec': description, host: '127.0.0.1', port, 'build-block-mode': 'Instant' };
  const { chain, addr } = await setupWithServer({
    ...options,
    'import-storage': { ParachainInfo: { ParachainId: paraId } },
  } as unknown as Parameters<typeof setupWithServer>[0]);
  // It takes the next free port without a word when this one is busy.
  if (!addr.endsWith(`:${port}`)) throw new Error(`Port ${port} is busy`);
  return chain;
}

/** Hands a chain's messages to its neighbour. The runtime takes its own coin from a relay chain only, so this is one. */
async function carry(from: Blockchain, to: Blockchain, neighbour: number) {
  const key = compactHex((await from.head.meta).query.parachainSystem!.hrmpOutboundMessages!());
  await from.headState.subscribeStorage([key], async (head, [pair]) => {
    const messages = pair?.[1];
    if (!messages) return;
    const { registry } = await head.meta;
    const list = registry.createType('Vec<PolkadotCorePrimitivesOutboundHrmpMessage>', messages);
    for (const { recipient, data } of list.toJSON() as { recipient: number; data: string }[])
      // The first byte tells the format among neighbours; a relay chain's messages have none.
      if (recipient === neighbour) to.submitDownwardMessages([{ sentAt: head.number, msg: `0x${data.slice(4)}` }]);
  });
}

const { halvernDevelopment, halvern, chainflip_dot } = substrateChains;
const one = await start(halvernDevelopment);
const other = await start(halvern);
await carry(one, other, halvern.paraId);
await carry(other, one, halvernDevelopment.paraId);
// Without an open channel a transfer succeeds and its coins are gone.
one.submitHorizontalMessages(halvern.paraId, []);
other.submitHorizontalMessages(halvernDevelopment.paraId, []);
await start(chainflip_dot);
sayReady();
