import { substrateChains } from '../settings.ts';
import { startProgram } from './startProgram.ts';

type Name = keyof typeof substrateChains;

async function call(chain: Name, method: string, params: unknown[]): Promise<unknown> {
  const response = await fetch(`http://127.0.0.1:${substrateChains[chain].port}`, {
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

/** The Halvern networks and Chainflip's test chain; the tokens are on "halvernDevelopment" alone. */
export async function startSubstrateChains() {
  await startProgram('node', ['dev/world/chains/runSubstrateChains.ts']).ready;
  await call('halvernDevelopment', 'dev_setStorage', [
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

const coins = (address: string, free: string) => ({ Account: [[[address], { providers: 1, data: { free } }]] });

/** Coins for a newcomer: 1,000 HAL with all tokens, and 100 pDOT. "halvern" is where he sends some himself. */
export async function fundSubstrateAccount(address: string) {
  const holding = (balance: string) => ({ balance, isFrozen: false, reason: 'Sufficient', extra: null });
  await Promise.all([
    call('halvernDevelopment', 'dev_setStorage', [
      {
        System: coins(address, '1000000000000000'),
        Assets: { Account: tokens.map(({ id, gift }) => [[id, address], holding(gift)]) },
      },
    ]),
    call('chainflip_dot', 'dev_setStorage', [{ System: coins(address, '1000000000000') }]),
  ]);
  // A block, so that whoever watches the account hears of it.
  await Promise.all(
    (['halvernDevelopment', 'chainflip_dot'] as const).map((chain) => call(chain, 'dev_newBlock', [{ count: 1 }])),
  );
}
