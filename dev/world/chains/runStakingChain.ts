import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Block, GenesisProvider, inherentProviders, setStorage, setupWithServer } from '@acala-network/chopsticks';
import { Keyring } from '@polkadot/keyring';
import { GenericExtrinsic } from '@polkadot/types';
import { listen, ok, serve } from '../http.ts';
import { stakingChain, validators } from '../settings.ts';
import { changeStorage } from './changeStorage.ts';
import { createQueue } from './createQueue.ts';
import { coins } from './halvernTokens.ts';
import { BEHIND } from './startOnFirstCall.ts';
import { sayReady } from './startProgram.ts';
import { writeWhole } from './writeWhole.ts';

// "polkadot": the network's first runtime from its own first block, with real elections, payouts and unbonding.
// Transfers are switched off in it. Each message to this program is a newcomer's address.

interface Description {
  lightSyncState: unknown;
  genesis: { raw: { top: Record<string, string> } };
}
const source = createRequire(import.meta.url).resolve('genesis-states/dist/specs/polkadot.json');
const { lightSyncState: _, ...description } = JSON.parse(readFileSync(source, 'utf8')) as Description;
const { top } = description.genesis.raw;
const claims = '0x9c5d795d0297be56027a4b2464e33397'; // 10,000 of them, which only cost time
for (const key of Object.keys(top)) if (key.startsWith(claims)) delete top[key];
const file = '.cache/polkadot.json';
await writeWhole(file, JSON.stringify({ ...description, bootNodes: [] }));

Object.defineProperty(GenesisProvider.prototype, 'blockHash', { get: () => stakingChain.genesisHash });
// Old runtimes want this in every block; others would refuse it. So this chain has a program of its own.
const setHeads = {
  async createInherents(block: Block) {
    const { registry, tx } = await (await block.parentBlock)!.meta;
    return [new GenericExtrinsic(registry, tx.parachains!.setHeads!([])).toHex()];
  },
};
(inherentProviders as (typeof setHeads)[]).push(setHeads);

const port = stakingChain.port + BEHIND;
const { chain, addr } = await setupWithServer({
  'chain-spec': file,
  genesis: file,
  host: '127.0.0.1',
  port,
  'build-block-mode': 'Instant',
} as unknown as Parameters<typeof setupWithServer>[0]);
if (!addr.endsWith(`:${port}`)) throw new Error(`Port ${port} is busy`);

// Otherwise the runtime accepts no signature: it looks up the block from which each is valid.
const begin = ({ number, hash }: { number: number; hash: string }) =>
  setStorage(chain, { System: { Number: number, BlockHash: [[[number], hash]] } });
await begin(chain.head);
chain.headState.subscribeHead((block) => void begin(block));

const payer = new Keyring({ type: 'sr25519' }).addFromUri('//Payer');
let nonce = 0;
const ownStake = '100000000000000'; // 10,000 DOT
const ledgerOf = (stash: string) => ({ stash, total: ownStake, active: ownStake, unlocking: [], claimedRewards: [] });
await setStorage(chain, {
  // The share of all coins that is staked decides what stakers earn: half of them gives 10 % a year.
  Balances: { TotalIssuance: `${2 * validators.length}00000000000000` },
  ...coins([...validators, payer.address], `${ownStake}0`),
  Staking: {
    ValidatorCount: validators.length,
    MinimumValidatorCount: 1,
    ForceEra: 'NotForcing',
    Bonded: validators.map((address) => [[address], address]),
    Ledger: validators.map((address) => [[address], ledgerOf(address)]),
    Validators: validators.map((address, index) => [[address], { commission: index * 30_000_000 }]),
  },
});
await chain.newBlock();

/** The newest value of something in the chain's storage; none when nobody has written it. */
async function read<Type extends string>(type: Type, pallet: string, item: string) {
  const { query } = await chain.head.meta;
  return chain.head.read(type, query[pallet]![item]!);
}

/** Pays validators and those behind them what an era has earned; anybody may ask for it. */
async function payOut(era: number) {
  const { genesisHash } = stakingChain;
  for (const validator of validators) {
    const { registry, tx } = await chain.head.meta;
    const runtimeVersion = registry.createType('RuntimeVersion', await chain.head.runtimeVersion);
    const extrinsic = new GenericExtrinsic(registry, tx.staking!.payoutStakers!(validator, era));
    extrinsic.sign(payer, { blockHash: genesisHash, genesisHash, nonce: nonce++, runtimeVersion });
    await chain.submitExtrinsic(extrinsic.toHex());
  }
  await chain.newBlock();
}

const SESSION = 4 * 60 * 60 * 1000;
/** Six sessions of four hours, in which all validators do their work, and then everybody's payment. */
async function passEra() {
  const era = (await read('ActiveEraInfo', 'staking', 'activeEra'))?.index.toNumber() ?? 0;
  const active = (await read('Vec<AccountId>', 'session', 'validators'))?.map(String) ?? [];
  await setStorage(chain, {
    Staking: {
      ErasRewardPoints: [
        [[era], { total: active.length * 20, individual: Object.fromEntries(active.map((each) => [each, 20])) }],
      ],
    },
  });
  for (let session = 0; session < 6; session += 1) {
    const index = (await read('u32', 'session', 'currentIndex'))?.toNumber() ?? 0;
    const working = (await read('Vec<AccountId>', 'session', 'validators'))?.map(String) ?? [];
    const now = (await read('u64', 'timestamp', 'now'))?.toNumber() ?? 0;
    await setStorage(chain, {
      Timestamp: { Now: now + SESSION },
      // A validator that is silent for a session loses its place.
      ImOnline: { AuthoredBlocks: working.map((each) => [[index, each], 1]) },
    });
    await chain.newBlock();
  }
  await payOut(era);
}

/** What an account has taken out of its stake can be withdrawn from now on. */
async function ripen(address: string) {
  // Wallets treat a request as ripe one era later than the chain does.
  if (((await read('u32', 'staking', 'currentEra'))?.toNumber() ?? 0) === 0) await passEra();
  const { query } = await chain.head.meta;
  const ledger = await chain.head.read('StakingLedger', query.staking!.ledger!, address);
  const { unlocking, ...rest } = ledger!.toJSON() as { unlocking: { value: number }[] };
  const ripe = unlocking.map(({ value }) => ({ value, era: 0 }));
  await changeStorage(chain, { Staking: { Ledger: [[[address], { ...rest, unlocking: ripe }]] } });
}

// Journeys ask side by side, and an era takes some blocks.
const inTurn = createQueue();
await listen(
  serve([
    async ({ path, body }) => {
      if (path === '/control/era') await inTurn(passEra);
      else if (path === '/control/ripen') await inTurn(() => ripen((body as { address: string }).address));
      else return null;
      return ok({});
    },
  ]),
  stakingChain.controlPort + BEHIND,
  '127.0.0.1',
);

process.on('message', (address: string) => {
  void inTurn(() => changeStorage(chain, coins([address], '400000000000')));
});
sayReady();
