import { hexToU8a, nToU8a, u8aToHex } from '@polkadot/util';
import { Transaction } from '@scure/btc-signer';
import type { WalletAccount } from '@/base/records/accounts';
import { createBitcoinChain } from '../../../dev/world/chains/bitcoinChain';
import type { Reply } from '../../../dev/world/http';
import type { BitcoinLink } from '../connections/esplora';
import type { StoredAccount } from '../keyring/account';
import { noClaims, type Payer, type Trace } from '../transactions/family';
import { bitcoinAddresses } from './addresses';
import { createBitcoinSide } from './bitcoinTransactions';

const FRIEND = 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx';
const seed = hexToU8a(`0x${'07'.repeat(64)}`);
const bitcoin = bitcoinAddresses(seed);
const own = Object.values(bitcoin.testnet);
const findSecret = () => ({ publicKey: new Uint8Array(), secretKey: seed });
/** An amount as it stands in a transaction. */
const encode = (amount: bigint) => u8aToHex(nToU8a(amount, { bitLength: 64 }), -1, false);

/** An account with so many satoshi on each of its addresses, on a chain that checks every signature. */
function open(...amounts: bigint[]) {
  const chain = createBitcoinChain();
  amounts.forEach((amount, index) => chain.fund(own[index % own.length] ?? '', amount));
  const ask = (method: string, path: string, body?: string) =>
    chain.answer({ method, path, body, query: '', headers: {} }) as Reply;
  /** What the service tells falsely: of an amount another one. A forger changes the transactions, too. */
  const service = { lie: [0n, 0n], isForger: false };
  const link = {
    get: async (path: string) => {
      const { status, body } = ask('GET', path);
      if (status !== 200) throw new Error(String(body));
      if (!path.endsWith('/utxo')) return body;
      const [truth, told] = service.lie.map(Number);
      return (body as { value: number }[]).map((coin) => (coin.value === truth ? { ...coin, value: told } : coin));
    },
    getTransaction: async (txid: string) => {
      const text = String(ask('GET', `/tx/${txid}/hex`).body);
      const [truth = '', told = ''] = service.lie.map(encode);
      return service.isForger ? text.replace(truth, told) : text;
    },
    send: async (bytes: string) => {
      const { status, body } = ask('POST', '/tx', bytes);
      return { isTaken: status === 200, message: String(body) };
    },
  } as Partial<BitcoinLink> as BitcoinLink;
  const side = createBitcoinSide(link, 'testnet');
  const payer = (...replaced: Trace[]): Payer => ({
    account: { address: own[0]!, bitcoin } as StoredAccount,
    record: {} as WalletAccount,
    replaced,
    claims: noClaims,
  });
  const held = async (address: string) => {
    const coins = (await link.get(`/address/${address}/utxo`)) as { value: number }[];
    return coins.map(({ value }) => value);
  };
  return {
    chain,
    link,
    service,
    side,
    held,
    draft: (value: bigint | 'all', to = FRIEND, ...replaced: Trace[]) =>
      side.draft(payer(...replaced), { family: 'bitcoin', to, value }),
  };
}

test('three kinds of coins pay together, and the rest comes back to the segwit address', async () => {
  const { chain, side, held, draft } = open(150_000n, 150_000n, 150_000n);
  expect((await draft('all', '')).fee).toBe(450_000n - 449_019n);
  const { fee, sign } = await draft(310_000n);
  expect(fee).toBe(1038n);
  const { bytes, trace } = await sign(findSecret, noClaims);
  expect(await side.look(trace)).toEqual({ status: 'nowhere' });
  expect(await side.send(bytes)).toEqual({ status: 'taken' });
  expect(await side.send(bytes)).toEqual({ status: 'taken' });
  chain.mine();
  expect(await Promise.all([FRIEND, ...own].map(held))).toEqual([[310_000], [], [138_962], []]);
  expect(await side.look(trace)).toMatchObject({ status: 'inBlock', isFinal: false, isSuccess: true, fee: 1038n });
});

test('small payments pay what nodes ask for at least, and too large ones are refused', async () => {
  const { draft } = open(0n, 2_000n);
  expect((await draft(1_500n)).fee).toBeGreaterThanOrEqual(250n);
  await expect(draft(1_900n)).rejects.toThrow('Insufficient balance');
  // Nothing is left to send.
  expect((await open().draft('all', '')).fee).toBe(0n);
  expect((await open(300n).draft('all', '')).fee).toBe(300n);
  // A coin that is worth less than it costs stays.
  const { fee } = await open(0n, 60_000n, 0n, 0n, 100n).draft('all');
  expect((await open(0n, 60_000n, 0n, 0n, 100n).draft(60_100n - fee)).coins).toHaveLength(1);
  await expect((await draft('all')).sign(findSecret, noClaims)).rejects.toThrow('not a payment');
});

test('coins that were spent while the user was reading are made up for, though never at a higher fee', async () => {
  const { side, draft } = open(0n, 60_000n, 0n, 0n, 50_000n);
  const drafts = [await draft(45_000n), await draft(45_000n), await draft(105_000n)];
  const [first, second, both] = drafts.map(
    ({ sign }) =>
      () =>
        sign(findSecret, noClaims),
  );
  for (const sign of [first!, second!]) expect(await side.send((await sign()).bytes)).toEqual({ status: 'taken' });
  await expect(both!()).rejects.toThrow('coins have changed');
});

test('coins of a payment that has not arrived yet are left to it', async () => {
  const { draft } = open(0n, 60_000n, 0n, 0n, 50_000n);
  const first = await (await draft(45_000n)).sign(findSecret, noClaims);
  const claims = { ...noClaims, coins: first.trace.coins! };
  const second = await (await draft(45_000n)).sign(findSecret, claims);
  expect(second.trace.coins).not.toEqual(first.trace.coins);
  await expect((await draft(70_000n)).sign(findSecret, claims)).rejects.toThrow('Another transaction is in queue');
});

test('what takes the place of a lost payment spends one of its coins: only one of the two can count', async () => {
  const { side, draft } = open(0n, 60_000n, 0n, 0n, 50_000n);
  const lost = await (await draft(45_000n)).sign(findSecret, noClaims);
  const { bytes } = await (await draft(45_000n, FRIEND, lost.trace)).sign(findSecret, noClaims);
  expect(await side.send(bytes)).toEqual({ status: 'taken' });
  expect(await side.send(lost.bytes)).toMatchObject({ status: 'refused' });
});

test('a third try spends the coin of the second one, which has driven the first one out', async () => {
  const { side, draft } = open(0n, 60_000n, 0n, 0n, 50_000n);
  const first = await (await draft(45_000n)).sign(findSecret, noClaims);
  const second = await (await draft(45_000n, FRIEND, first.trace)).sign(findSecret, noClaims);
  expect(await side.send(second.bytes)).toEqual({ status: 'taken' });
  const third = await (await draft(45_000n, FRIEND, first.trace, second.trace)).sign(findSecret, noClaims);
  expect(third.trace.coins).toContain(second.trace.coins?.[0]);
  expect(Number(third.trace.price)).toBeGreaterThan(Number(second.trace.price));
});

test('what a busy service did not answer while the user was reading is asked for again', async () => {
  const { side, link, draft } = open(60_000n);
  jest.spyOn(link, 'getTransaction').mockRejectedValueOnce(new Error('Too many requests'));
  const { sign } = await draft(45_000n);
  expect(await side.send((await sign(findSecret, noClaims)).bytes)).toEqual({ status: 'taken' });
});

const FALSE = 'The Bitcoin service reports false amounts. Nothing was sent';
const VOID = 'mandatory-script-verify-flag-failed';
const [large, larger] = [200_000n, 210_000n];
// In each try another coin's amount is true, and the sum is the same.
const once = [[large, 10_000n]];
const twice = [...once, [larger, 20_000n]];

test.each([
  ['a legacy coin', [large], once, FALSE],
  ['a segwit coin', [0n, large], once, VOID],
  ['two segwit coins', [0n, large, 0n, 0n, larger], twice, FALSE],
  ['a segwit and a taproot coin', [0n, larger, large], twice, FALSE],
  ['two taproot coins', [0n, 0n, large, 0n, 0n, larger], twice, VOID],
])('a service that conceals most of %s can burn nothing', async (_, amounts, lies, refusal) => {
  /** Joins the signatures that were made for the true amounts of their coins. */
  async function steal(isForger: boolean) {
    const { service, side, draft } = open(...amounts);
    service.isForger = isForger;
    const tries: Transaction[] = [];
    for (const lie of lies) {
      service.lie = lie;
      const { sign } = await draft(lies === once ? 5_000n : 215_000n);
      tries.push(Transaction.fromRaw(hexToU8a((await sign(findSecret, noClaims)).bytes)));
    }
    const stolen = tries[0]!;
    tries.forEach((each, index) => stolen.updateInput(index, each.getInput(index), true));
    return side.send(stolen.hex);
  }
  for (const isForger of [false, true])
    expect(await steal(isForger).catch((error: unknown) => error)).toMatchObject({ message: refusal });
});
