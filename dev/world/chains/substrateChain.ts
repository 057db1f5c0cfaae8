import { mkdir, rename, writeFile } from 'node:fs/promises';
import { rococo_v2_2_asset_hub as chainDescription } from '@substrate/connect-known-chains';
import { localWorld } from '../settings.ts';
import { startProgram, whenReady } from './startProgram.ts';

const endpoint = `http://127.0.0.1:${localWorld.substratePort}`;
const description = '.cache/halvern.json';

async function call(method: string, params: unknown[]): Promise<unknown> {
  const response = await fetch(endpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ jsonrpc: '2.0', id: 1, method, params }),
  });
  const { result, error } = (await response.json()) as { result?: unknown; error?: { message: string } };
  if (error) throw new Error(error.message);
  return result;
}

/** The Halvern network's tokens by their ids on the chain, each with what a newcomer gets. */
const tokens = [
  { id: 1, name: 'Halvern BTC', symbol: 'HBTC', decimals: 8, gift: '2000000' },
  { id: 2, name: 'Halvern ETH', symbol: 'HETH', decimals: 18, gift: '500000000000000000' },
  { id: 3, name: 'Halvern USDC', symbol: 'HUSDC', decimals: 6, gift: '120000000' },
  { id: 4, name: 'Halvern USDT', symbol: 'HUSDT', decimals: 6, gift: '80000000' },
  { id: 5, name: 'Halvern ORVA', symbol: 'HORVA', decimals: 18, gift: '1000000000000000000000' },
];

/** Any known account; it only owns the tokens. */
const owner = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

const details = {
  owner,
  issuer: owner,
  admin: owner,
  freezer: owner,
  supply: '1000000000000000000000000',
  deposit: 0,
  minBalance: 1,
  isSufficient: true,
  accounts: 1000,
  sufficients: 1000,
  approvals: 0,
  isFrozen: false,
};

/** A chain with a real runtime (balances, assets, uniques, cross-chain messages) in place of the Halvern network. */
export async function startSubstrateChain() {
  await mkdir('.cache', { recursive: true });
  // Without boot nodes nobody is asked for the chain's newer blocks: it starts at its first one.
  // Whole at once: another local world may be reading it.
  const unfinished = `${description}.${process.pid}`;
  await writeFile(unfinished, JSON.stringify({ ...(JSON.parse(chainDescription) as object), bootNodes: [] }));
  await rename(unfinished, description);
  const options = `--chain-spec ${description} --build-block-mode Instant --host 127.0.0.1`;
  const { ended } = startProgram('chopsticks', [...options.split(' '), '--port', String(localWorld.substratePort)]);
  await whenReady(ended, () => call('system_chain', []));
  await call('dev_setStorage', [
    {
      Assets: {
        Asset: tokens.map(({ id }) => [[id], details]),
        Metadata: tokens.map(({ id, name, symbol, decimals }) => [
          [id],
          { deposit: 0, name, symbol, decimals, isFrozen: false },
        ]),
      },
    },
  ]);
}

/** Coins for a newcomer. */
export async function fundSubstrateAccount(address: string) {
  const holding = (balance: string) => ({ balance, isFrozen: false, reason: 'Sufficient', extra: null });
  await call('dev_setStorage', [
    {
      System: { Account: [[[address], { providers: 1, data: { free: '1000000000000000' } }]] },
      Assets: { Account: tokens.map(({ id, gift }) => [[id, address], holding(gift)]) },
    },
  ]);
  // A block, so that whoever watches the account hears of it.
  await call('dev_newBlock', [{ count: 1 }]);
}
