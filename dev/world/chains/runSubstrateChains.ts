import { type Blockchain, compactHex, GenesisProvider, setupWithServer } from '@acala-network/chopsticks';
import { rococo_v2_2_asset_hub as chainDescription } from '@substrate/connect-known-chains';
import { indexChain, startChainServices } from '../chain-services/startChainServices.ts';
import { substrateChains, swapVault, type SubstrateChain } from '../settings.ts';
import { changeStorage } from './changeStorage.ts';
import { createQueue } from './createQueue.ts';
import { coins, newcomerTokens, tokenRecords } from './halvernTokens.ts';
import { BEHIND, startOnFirstCall } from './startOnFirstCall.ts';
import { sayReady } from './startProgram.ts';
import { writeWhole } from './writeWhole.ts';

// A program of its own: the chains of one real runtime (balances, assets, uniques, cross-chain messages) that the
// local world needs under different names. "halvernDevelopment" starts at once, the others when somebody calls them.
// Each message to this program is a newcomer's address. The services that follow the chains live here, too: what they
// need of libraries is loaded already, and takes seconds.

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

/** Never two at a time. */
async function start({ genesisHash, paraId }: SubstrateChain, port: number, storage: object): Promise<Blockchain> {
  nextFirstBlock = genesisHash;
  const options = { 'chain-spec': description, host: '127.0.0.1', port, 'build-block-mode': 'Instant' };
  const { chain, addr } = await setupWithServer({
    ...options,
    'import-storage': { ParachainInfo: { ParachainId: paraId }, ...storage },
  } as unknown as Parameters<typeof setupWithServer>[0]);
  // When this port is busy, it silently takes the next free one.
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
      // Among neighbours the first byte names the format; a relay chain's messages have none.
      if (recipient === neighbour) to.submitDownwardMessages([{ sentAt: head.number, msg: `0x${data.slice(4)}` }]);
  });
}

const { halvernDevelopment, halvern, chainflip_dot, unlisted } = substrateChains;
const home = await start(halvernDevelopment, halvernDevelopment.port, tokenRecords);

const inTurn = createQueue();

await startOnFirstCall(halvern.port, () =>
  inTurn(async () => {
    const chain = await start(halvern, halvern.port + BEHIND, {});
    await carry(home, chain, halvern.paraId);
    await carry(chain, home, halvernDevelopment.paraId);
    // Without an open channel a transfer succeeds and its coins are gone.
    home.submitHorizontalMessages(halvern.paraId, []);
    chain.submitHorizontalMessages(halvernDevelopment.paraId, []);
    void indexChain('halvern');
  }),
);

// Chains without neighbours. Their newcomers find 100 coins of ten decimals.
const newcomers: string[] = [];
const vault = coins([swapVault.polkadot], '10000000000000000').System.Account;
const gift = (addresses: string[]) => coins(addresses, '1000000000000');
const running: Blockchain[] = [];
for (const settings of [chainflip_dot, unlisted])
  await startOnFirstCall(settings.port, () =>
    inTurn(async () => {
      running.push(
        await start(settings, settings.port + BEHIND, {
          System: { Account: [...gift(newcomers).System.Account, ...vault] },
        }),
      );
    }),
  );

process.on('message', (address: string) => {
  newcomers.push(address);
  void inTurn(async () => {
    await changeStorage(home, newcomerTokens(address));
    for (const chain of running) await changeStorage(chain, gift([address]));
  });
});
sayReady();
await startChainServices();
