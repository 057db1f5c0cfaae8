import type { SwapStepRequest } from '@/core/messages/records/swap';
import { createNetworks } from '../chains/networks';
import type { StoredAccount } from '../keyring/account';
import { openRecords } from '../storage/records';
import type { OwnTransaction } from '../transactions/ownTransactions';
import type { Sources } from '../transactions/sources';
import type { Order, Transactions } from '../transactions/transactions';
import { createTransfers } from '../transfers/transfers';
import { createCrossing } from './crossing';
import type { GivenQuote } from './quotes';

const BOB = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const FRIEND = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const [DOT, DOT_HERE, HDX] = ['polkadot-NATIVE-DOT', 'hydradx_main-LOCAL-DOT', 'hydradx_main-NATIVE-HDX'] as const;
const ONE_DOT = 10n ** 10n;

/** An account with this much of each token, which would like to swap 10 DOT on HydraDX. */
async function createWorld(holds: Record<string, bigint>, alternativeAsset: string | undefined = DOT) {
  const copy = { read: async () => null, write: async () => undefined };
  const storage = {
    length: 0,
    key: () => null,
    getItem: () => null,
    setItem: () => undefined,
    removeItem: () => undefined,
  };
  const networks = createNetworks(await openRecords(storage, copy, () => undefined));
  const { assetRegistry, chainInfoMap } = networks.maps.get();
  const find: Sources['find'] = (_, chain, token) => ({
    account: { address: BOB } as StoredAccount,
    chain: chainInfoMap[chain]!,
    asset: assetRegistry[token ?? '']!,
    coin: assetRegistry[chain === 'polkadot' ? DOT : HDX]!,
  });
  const sources = {
    find,
    async readFunds({ asset, coin }) {
      const inCoin = { free: holds[coin.slug] ?? 0n, locked: 0n };
      const token = asset === coin ? inCoin : { free: holds[asset.slug] ?? 0n, locked: 0n };
      return { coin: inCoin, token, coinMinimum: ONE_DOT, tokenMinimum: ONE_DOT, needsAccount: false };
    },
  } as Partial<Sources> as Sources;
  const orders: Order[] = [];
  const own: OwnTransaction[] = [];
  const transactions = {
    own: { get: () => own, watch: () => () => undefined },
    readFee: async () => ONE_DOT / 10n,
    async submit(_id: string, order: Order) {
      orders.push(order);
      return { id: '1', errors: [], warnings: [] };
    },
  } as Partial<Transactions> as Transactions;
  const transfers = createTransfers({ networks: () => networks, sources, transactions });
  const [from, to] = [assetRegistry[DOT_HERE]!, assetRegistry[HDX]!];
  const given = {
    wish: { from, to, amount: 10n * ONE_DOT },
    quote: { pair: { slug: '', from: DOT_HERE, to: HDX, metadata: { alternativeAsset } }, fromAmount: '100000000000' },
  } as GivenQuote;
  return {
    orders,
    own,
    given,
    source: find(BOB, 'hydradx_main', DOT_HERE),
    crossing: createCrossing({ sources, transactions, transfers }),
  };
}

const SPARE = 20n * 17_540_000n;

test.each([
  [
    'what lacks, and something for the way',
    { [HDX]: 1n, [DOT_HERE]: 4n * ONE_DOT, [DOT]: 8n * ONE_DOT },
    6n * ONE_DOT + SPARE,
  ],
  ['nothing when enough is there', { [HDX]: 1n, [DOT_HERE]: 10n * ONE_DOT, [DOT]: 20n * ONE_DOT }, undefined],
  ['nothing that would not suffice', { [HDX]: 1n, [DOT_HERE]: 4n * ONE_DOT, [DOT]: 7n * ONE_DOT }, undefined],
  ['nothing that could not be swapped then', { [DOT_HERE]: 4n * ONE_DOT, [DOT]: 20n * ONE_DOT }, undefined],
])('brings in %s', async (_, holds, amount) => {
  const { crossing, source, given } = await createWorld(holds);
  expect((await crossing.plan(source, given))?.amount).toBe(amount);
});

test('the transfer is a swap to the popup, and what it is to the history', async () => {
  const { crossing, source, given, orders } = await createWorld({ [HDX]: 1n, [DOT]: 20n * ONE_DOT });
  const request = { address: BOB, slippage: 0.01, process: { steps: [], totalFee: [] } } as Partial<SwapStepRequest>;
  await crossing.bringIn('1', source, given, request as SwapStepRequest);
  expect(orders).toMatchObject([
    {
      chain: 'polkadot',
      extrinsicType: 'swap',
      historyType: 'transfer.xcm',
      info: { originalChain: 'polkadot', destinationChain: 'hydradx_main' },
      spends: { token: DOT, amount: 10n * ONE_DOT + SPARE },
      to: BOB,
    },
  ]);
});

test('tokens that are on their way are not sent again, and the swap goes on with them', async () => {
  const { crossing, source, given, orders, own } = await createWorld({ [HDX]: 1n, [DOT]: 30n * ONE_DOT });
  const request = { address: BOB, slippage: 0.01, process: { steps: [], totalFee: [] } } as Partial<SwapStepRequest>;
  const bringIn = () => crossing.bringIn('1', source, given, request as SwapStepRequest);
  await bringIn();
  const item = {
    transactionId: 'sent',
    type: orders[0]!.historyType,
    chain: 'polkadot',
    address: BOB,
    amount: { value: orders[0]!.spends!.amount.toString() },
    additionalInfo: orders[0]!.info,
    status: 'success',
    time: Date.now(),
  } as OwnTransaction['item'];
  own.push({ item } as OwnTransaction);
  expect((await bringIn()).id).toBe('sent');
  expect(orders).toHaveLength(1);

  for (const change of [{ status: 'fail' }, { time: Date.now() - 5 * 60_000 }, { address: FRIEND }]) {
    own.splice(0, 1, { item: { ...item, ...change } } as OwnTransaction);
    expect((await bringIn()).id).toBe('1');
  }
  // An earlier swap has taken them, unless it was somebody else's.
  for (const [address, id] of [
    [BOB, '1'],
    [FRIEND, 'sent'],
  ]) {
    const swap = { item: { type: 'swap', chain: 'hydradx_main', address } } as OwnTransaction;
    own.splice(0, 2, { item } as OwnTransaction, swap);
    expect((await bringIn()).id).toBe(id);
  }
});
