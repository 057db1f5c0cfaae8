import type { ExtrinsicStatus } from '@/base/enums/transaction';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { createNetworks } from '../chains/networks';
import type { Asker } from '../confirmations/askForSignature';
import { createQueue } from '../confirmations/queue';
import type { Connections } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import type { StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { constant } from '../state/observable';
import { openRecords } from '../storage/records';
import type { ChainSide, Claims, Submission, Trace } from './family';
import { nextNumber } from './nextNumber';
import { outdated } from './outdated';
import type { Sources } from './sources';
import { createTransactions, type Order } from './transactions';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const account = { address: ADA, type: 'ethereum', name: 'Ada' } as StoredAccount;
const keyring = {
  bitcoinNetwork: 'testnet',
  accounts: constant([account]),
  recordOf: () => ({ address: ADA }),
  find: () => account,
} as Partial<Keyring> as Keyring;

const coin = { slug: 'ethereum-NATIVE-ETH', symbol: 'ETH', decimals: 18 } as ChainAsset;
const order = (value = '5'): Order => ({
  chain: 'ethereum',
  from: ADA,
  extrinsicType: 'transfer.balance',
  data: { from: ADA, to: '0x1', value, tokenSlug: 'ethereum-NATIVE-ETH' },
  call: { family: 'evm', to: '0x1', value: BigInt(value) },
});

const rich = { free: 1000n, locked: 0n };
const sources = {
  find: () => ({ account, chain: {} as ChainInfo, asset: coin, coin }),
  readFunds: async () => ({ coin: rich, token: rich, coinMinimum: 0n, tokenMinimum: 0n, needsAccount: false }),
} as Partial<Sources> as Sources;

/** A chain that does what the test says, and a phone whose storage outlives the engine's page. */
function createWorld() {
  const local = new Map<string, string>();
  const onDisk: string[] = [];
  const chain = {
    sent: [] as string[],
    pool: new Set<string>(),
    blocks: new Set<string>(),
    blockHash: '0x7',
    isFinal: true,
    isSuccess: true,
    isLookedUp: true,
    replaced: [] as (readonly Trace[])[],
    answer: async (_hash: string): Promise<Submission> => ({ status: 'taken' }),
    /** The account's key is on another device, whose signature is the number that it has signed. */
    isCold: false,
  };
  const phone = { isFull: false };
  let signatures = 0;
  let requests = 0;

  const side: ChainSide = {
    async draft({ replaced, claims }, call) {
      chain.replaced.push(replaced);
      const next = (others: Claims) =>
        nextNumber({ used: chain.blocks.size, pending: chain.blocks.size }, replaced, others);
      const withNonce = (nonce: number) => {
        const hash = `${nonce}:${'to' in call ? call.value : ''}:${++signatures}`;
        return { bytes: `bytes of ${hash}`, trace: { hash, nonce } };
      };
      const shown = next(claims);
      return {
        fee: 21n,
        question: { kind: 'evmSendTransactionRequest', record: { payload: { hashPayload: `${shown}` } } as never },
        async sign(_findSecret, newClaims) {
          await Promise.resolve();
          return withNonce(next(newClaims));
        },
        ...(chain.isCold && {
          async join(signature: string, newClaims: Claims) {
            if (signature !== `${shown}`) throw new Error('The signature does not fit');
            if (next(newClaims) !== shown) throw outdated('Sign the new code');
            return withNonce(shown);
          },
        }),
      };
    },
    send(bytes) {
      chain.sent.push(bytes);
      return chain.answer(bytes.replace('bytes of ', ''));
    },
    isWaiting: async ({ hash }) => chain.pool.has(hash),
    async look({ hash }) {
      if (!chain.isLookedUp) throw new Error('fetch failed');
      return chain.blocks.has(hash)
        ? {
            status: 'inBlock',
            blockNumber: 7,
            blockHash: chain.blockHash,
            isFinal: chain.isFinal,
            isSuccess: chain.isSuccess,
          }
        : { status: 'nowhere' };
    },
  };

  /** Starts the engine's page; the one before is dead from then on. */
  async function start() {
    const now = Date.now();
    jest.clearAllTimers(); // puts the clock back
    jest.setSystemTime(now);
    const storage = {
      get length() {
        return local.size;
      },
      key: (index: number) => [...local.keys()][index] ?? null,
      getItem: (key: string) => local.get(key) ?? null,
      setItem(key: string, text: string) {
        if (phone.isFull) throw new Error('QuotaExceededError');
        local.set(key, text);
      },
      removeItem: (key: string) => void local.delete(key),
    };
    const copy = {
      read: async () => null,
      write: async ({ content }: { content: Record<string, string> }) =>
        void onDisk.push(content['transactions'] ?? ''),
    };
    const records = await openRecords(storage, copy, () => {});
    const queue = createQueue();
    const networks = createNetworks(records);
    const transactions = createTransactions({
      sources,
      records,
      archive: async () => undefined,
      queue,
      keyring,
      networks: () => networks,
      connections: () => ({ use: async () => ({}) as ChainLink }) as Partial<Connections> as Connections,
      openChain: async () => side,
    });
    const waiting = () => Object.keys(queue.confirmations.get().evmSendTransactionRequest);
    return {
      waiting,
      statuses: () => transactions.own.get().map(({ item }) => item.status),
      conclude: (outcome: ExtrinsicStatus) =>
        transactions.conclude(transactions.own.get()[0]!.item.transactionId, outcome, undefined),
      /** What another device is asked to sign, by request. */
      codes: () =>
        Object.values(queue.confirmations.get().evmSendTransactionRequest).map(({ payload }) => payload.hashPayload),
      approveOne: (id: string, signature?: string) => queue.approve('evmSendTransactionRequest', id, { signature }),
      refuse: () => queue.refuse('evmSendTransactionRequest', waiting()[0]!),
      /** The user says yes to all that waits. */
      approve: () => Promise.allSettled(waiting().map((id) => queue.approve('evmSendTransactionRequest', id))),
      async submitForSite(onCancel: (withdraw: () => void) => void, more: Partial<Asker> = {}): Promise<string> {
        const asker = { url: 'https://shop.example', requestId: `${++requests}`, onCancel, ...more };
        return transactions.findHash(asker) ?? transactions.submitForSite(order(), asker);
      },
      findAnswer: (requestId: string) => transactions.findAnswer(requestId),
      async submit(wanted = order(), requestId = '1'): Promise<{ answer: Promise<TransactionResponse> }> {
        const answer = transactions.submit(requestId, wanted);
        await jest.advanceTimersByTimeAsync(0);
        return { answer };
      },
    };
  }
  return { chain, phone, onDisk, start, countSignatures: () => signatures };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const SECOND = 1000;
const DUPLICATE = { errors: [{ message: 'Another transaction is in queue. Please try again later' }] };
const THROUGH = { errors: [{ message: 'The earlier transaction went through after all' }] };

/** A wallet whose payment has got into no block in time. */
async function openWithLate() {
  const { chain, start } = createWorld();
  const wallet = await start();
  await wallet.submit();
  await wallet.approve();
  await jest.advanceTimersByTimeAsync(31 * 60 * SECOND);
  return { chain, wallet };
}

test('what leaves is on disk before, and after a crash the same bytes go out until a node has them', async () => {
  const { chain, onDisk, start, countSignatures } = createWorld();
  const first = await start();
  let knownWhenSent = '';
  chain.answer = () => {
    knownWhenSent = onDisk.at(-1) ?? '';
    return new Promise(() => undefined); // the page dies
  };
  await first.submit();
  void first.approve();
  await jest.advanceTimersByTimeAsync(0);
  expect(knownWhenSent).toContain('"hash":"0:5:1"');

  chain.answer = async () => ({ status: 'taken' });
  const second = await start();
  await expect((await second.submit()).answer).resolves.toMatchObject(DUPLICATE);
  await jest.advanceTimersByTimeAsync(60 * SECOND);
  expect(second.statuses()).toEqual(['processing']);
  const third = await start();
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(0); // the user looks at once
  expect(third.statuses()).toEqual(['success']);
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 0:5:1']);
  expect(countSignatures()).toBe(1);
});

test('a restart swallows no answer: a request hears whether its transaction has left', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  const { answer } = await first.submit(order(), 'sent');
  await first.approve();
  chain.answer = async () => ({ status: 'refused', message: 'nonce too low' });
  await first.submit(order('6'), 'refused');
  await first.approve();
  await first.submit(order('7'), 'waiting');
  const { findAnswer } = await start();
  await expect(findAnswer('sent')).resolves.toEqual(await answer);
  for (const id of ['refused', 'waiting']) await expect(findAnswer(id)).rejects.toThrow('Nothing was sent');
});

test('a restart right before a refusal turns it into no success', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  chain.answer = () => new Promise(() => undefined); // the page dies
  await first.submit(order(), 'late');
  void first.approve();
  await jest.advanceTimersByTimeAsync(0);
  chain.answer = async () => ({ status: 'refused', message: 'insufficient funds' });
  const second = await start();
  const answer = second.findAnswer('late');
  await jest.advanceTimersByTimeAsync(5 * SECOND);
  await expect(answer).resolves.toMatchObject({ errors: [{ message: 'insufficient funds' }] });
  await second.submit();
  expect(second.waiting()).toHaveLength(1);
});

test('silence is no refusal: the same bytes go out again, and the request is answered with its id', async () => {
  const { chain, start, countSignatures } = createWorld();
  const wallet = await start();
  chain.answer = async () => {
    throw new Error('fetch failed');
  };
  const { answer } = await wallet.submit();
  await wallet.approve();
  await expect(answer).resolves.toEqual({ id: expect.any(String), errors: [], warnings: [] });
  await expect((await wallet.submit()).answer).resolves.toMatchObject(DUPLICATE);
  // A late refusal only means that the node has them already.
  chain.answer = async (hash) => {
    chain.pool.add(hash);
    return { status: 'refused', message: 'nonce too low' };
  };
  await jest.advanceTimersByTimeAsync(10 * SECOND);
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 0:5:1']);
  expect(wallet.statuses()).toEqual(['processing']);
  expect(countSignatures()).toBe(1);
});

const unclear = (message: string): Submission => ({ status: 'unclear', message });

test('an error of somebody on the way is no refusal when the node has the payment, or takes it the next time', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async (hash) => {
    chain.pool.add(hash);
    return unclear('upstream request failed');
  };
  const taken = await wallet.submit();
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  await expect(taken.answer).resolves.toMatchObject({ errors: [] });

  const answers: Submission[] = [unclear('no backends (request 1)'), { status: 'taken' }];
  chain.answer = async () => answers.shift()!;
  const late = await wallet.submit(order('6'));
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  await expect(late.answer).resolves.toMatchObject({ errors: [] });
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 1:6:2', 'bytes of 1:6:2']);
  expect(wallet.statuses()).toEqual(['processing', 'processing']);
});

test.each(['unclear', 'refused'] as const)(
  'who repeats what was answered "%s" again and again takes its number, so that only one can count',
  async (status) => {
    const { chain, start } = createWorld();
    const wallet = await start();
    let request = 0;
    chain.answer = async () => ({ status, message: `no backends (request ${++request})` });
    // As long as nobody says whether it is there, a refusal doesn't count.
    chain.isLookedUp = status === 'unclear';
    const lost = await wallet.submit();
    void wallet.approve();
    await jest.advanceTimersByTimeAsync(3 * SECOND);
    expect(wallet.statuses()).toEqual([status === 'unclear' ? 'timeout' : 'submitting']);
    chain.isLookedUp = true;
    await jest.advanceTimersByTimeAsync(3 * SECOND);
    await expect(lost.answer).resolves.toMatchObject({ errors: [{ message: expect.stringContaining('no backends') }] });
    expect(wallet.statuses()).toEqual(['timeout']);

    chain.answer = async () => ({ status: 'taken' });
    await wallet.submit();
    await wallet.approve();
    expect(chain.sent.at(-1)).toBe('bytes of 0:5:2');
  },
);

test('a site that repeats what has failed takes its number, too', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => unclear('no backends');
  const lost = wallet.submitForSite(() => {}).catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(0);
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(5 * SECOND);
  expect(await lost).toBe('no backends');
  chain.answer = async () => ({ status: 'taken' });
  const repeat = wallet.submitForSite(() => {});
  await jest.advanceTimersByTimeAsync(0);
  await wallet.approve();
  expect(await repeat).toBe('0:5:2');
});

test('who repeats a payment does not push out another one that has its number by now', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => unclear('no backends');
  await wallet.submit();
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(5 * SECOND);
  chain.answer = async () => ({ status: 'taken' });
  await wallet.submit();
  await wallet.submit(order('6'));
  const [repeat = '', other = ''] = wallet.waiting();
  await wallet.approveOne(other);
  expect(chain.sent.at(-1)).toBe('bytes of 0:6:2');
  await expect(wallet.approveOne(repeat)).rejects.toThrow('Another transaction is in queue');
  chain.blocks.add('0:6:2');
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  await wallet.approveOne(repeat);
  expect(chain.sent.at(-1)).toMatch(/^bytes of 1:5/);
});

test('a repeat that finds the number used waits until it is clear by whom: it may be the payment itself', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async (hash) => {
    chain.blocks.add(`${hash}, which cannot be looked up yet`);
    return { status: 'refused', message: 'nonce too low' };
  };
  const refused = await wallet.submit();
  await wallet.approve();
  await expect(refused.answer).resolves.toMatchObject({ errors: [{ message: 'nonce too low' }] });
  await wallet.submit();
  const [repeat = ''] = wallet.waiting();
  await expect(wallet.approveOne(repeat)).rejects.toThrow('Another transaction is in queue');
  chain.answer = async () => ({ status: 'taken' });
  await jest.advanceTimersByTimeAsync(10 * 60 * SECOND);
  await wallet.approveOne(repeat);
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 1:5:3']);
});

test('a payment that no node has yet goes out before the next one, and keeps its number', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => {
    throw new Error('fetch failed');
  };
  await wallet.submit();
  await wallet.approve();
  await jest.advanceTimersByTimeAsync(3 * 60 * SECOND);
  chain.sent.length = 0;
  await wallet.submit(order('6'));
  await wallet.approve();
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 1:6:2']);
});

test('of two codes that wait for another device, the second gets the next number when the first is sent', async () => {
  const { chain, start } = createWorld();
  chain.isCold = true;
  const wallet = await start();
  await wallet.submit();
  await wallet.submit(order('6'));
  expect(wallet.codes()).toEqual(['0', '0']);
  const [first = '', second = ''] = wallet.waiting();
  await wallet.approveOne(first, '0');
  await jest.advanceTimersByTimeAsync(0);
  expect(wallet.codes()).toEqual(['1']);
  // The device has read the code before, or somebody else has used the account.
  await expect(wallet.approveOne(second, '0')).rejects.toThrow('Sign the new code');
  chain.blocks.add('0:5:1').add('by another wallet');
  await expect(wallet.approveOne(second, '1')).rejects.toThrow('Sign the new code');
  expect(wallet.codes()).toEqual(['2']);
  await wallet.approveOne(second, '2');
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 2:6:2']);
});

test('what is seen in a block counts, whatever the node has said or not said', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = () => new Promise(() => undefined);
  const silent = await wallet.submit();
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(SECOND);
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(12 * SECOND);
  await expect(silent.answer).resolves.toMatchObject({ errors: [] });
  expect(wallet.statuses()).toEqual(['success']);

  chain.answer = async () => {
    chain.blocks.add('1:6:2');
    return { status: 'refused', message: 'nonce too low' };
  };
  const doubted = await wallet.submit(order('6'));
  await wallet.approve();
  await expect(doubted.answer).resolves.toMatchObject({ errors: [] });
  expect(wallet.statuses()).toEqual(['success', 'success']);
});

test('a storage that is full once the money has left makes no failure of it', async () => {
  const { chain, phone, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => {
    phone.isFull = true;
    return { status: 'taken' };
  };
  const { answer } = await wallet.submit();
  await wallet.approve();
  expect(wallet.waiting()).toEqual([]);
  await expect(answer).resolves.toMatchObject({ errors: [] });
});

test('a block can be taken back, until it is final', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  await wallet.submit();
  await wallet.approve();
  chain.isFinal = false;
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(wallet.statuses()).toEqual(['success']);
  chain.blocks.clear();
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(wallet.statuses()).toEqual(['processing']);
  await expect((await wallet.submit()).answer).resolves.toMatchObject(DUPLICATE);
});

test('a payment that was in a block a day ago stays there when the node has dropped the block', async () => {
  const { chain, start } = createWorld();
  chain.isFinal = false;
  const wallet = await start();
  await wallet.submit();
  await wallet.approve();
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(24 * 60 * 60 * SECOND);
  chain.blocks.clear();
  await jest.advanceTimersByTimeAsync(60 * 60 * SECOND);
  expect(wallet.statuses()).toEqual(['success']);
});

test('after three months of silence nobody knows what a payment became, and an equal one may be made', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  await first.submit();
  await first.approve();
  chain.isLookedUp = false;
  jest.setSystemTime(Date.now() + 91 * 24 * 60 * 60 * SECOND);
  const second = await start();
  await jest.advanceTimersByTimeAsync(10 * 60 * SECOND);
  expect(second.statuses()).toEqual(['unknown']);
  await second.submit();
  expect(second.waiting()).toHaveLength(1);

  Object.assign(chain, { isLookedUp: true }).blocks.add('0:5:1');
  const third = await start();
  await jest.advanceTimersByTimeAsync(0);
  expect(third.statuses()).toEqual(['success']);
});

test.each([
  ['unknown', 'while nobody was looking', 60],
  ['timeout', 'though somebody was looking', 31 * 60],
])('a payment is "%s" that no node knows after weeks, and that came into no block %s', async (status, _, seconds) => {
  const { start } = createWorld();
  const wallet = await start();
  await wallet.submit();
  await wallet.approve();
  await jest.advanceTimersByTimeAsync(seconds * SECOND);
  jest.setSystemTime(Date.now() + 20 * 24 * 60 * 60 * SECOND);
  const later = await start();
  await jest.advanceTimersByTimeAsync(0);
  expect(later.statuses()).toEqual([status]);
});

test('a node that gives a block an endless name takes no room from the next payments', async () => {
  const { chain, onDisk, start } = createWorld();
  chain.blockHash = 'x'.repeat(100_000);
  const wallet = await start();
  await wallet.submit();
  await wallet.approve();
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(5 * SECOND);
  expect(wallet.statuses()).toEqual(['success']);
  expect(onDisk.at(-1)!.length).toBeLessThan(5_000);
});

test('what goes on behind its block is done when its area says so, also after a restart', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  await first.submit({ ...order(), goesOn: true });
  await first.approve();
  chain.isFinal = false;
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(3 * SECOND);

  const second = await start();
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(second.statuses()).toEqual(['processing']);
  await second.conclude('fail');
  await jest.advanceTimersByTimeAsync(3 * SECOND); // it is looked up until its block is final
  expect(second.statuses()).toEqual(['fail']);
  await second.submit(); // the first half has got through: nothing stands in the way of another
  expect(second.waiting()).toHaveLength(1);
});

test('a no of the user or of the node ends it without a trace, and it may be tried again', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  const declined = await wallet.submit();
  wallet.refuse();
  await expect(declined.answer).resolves.toEqual({
    errors: [{ name: 'Error', message: 'Rejected by user' }],
    warnings: [],
  });
  expect(chain.sent).toEqual([]);

  chain.answer = async () => ({ status: 'refused', message: 'insufficient funds for gas' });
  const refused = await wallet.submit();
  await wallet.approve();
  await expect(refused.answer).resolves.toMatchObject({ errors: [{ message: 'insufficient funds for gas' }] });
  expect([wallet.statuses(), wallet.waiting()]).toEqual([[], []]);
  await wallet.submit();
  expect(wallet.waiting()).toHaveLength(1);
});

test.each([
  ['before he repeats it', 3 * SECOND],
  ['while he repeats it', 0],
])('a refused payment that got through all the same is not paid again: the user reads so %s', async (_case, pause) => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => ({ status: 'refused', message: 'nonce too low' });
  const refused = await wallet.submit();
  await wallet.approve();
  await expect(refused.answer).resolves.toMatchObject({ errors: [{ message: 'nonce too low' }] });
  if (pause > 0) chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(pause);
  const { answer } = await wallet.submit();
  chain.blocks.add('0:5:1');
  await wallet.approve();
  await expect(answer).resolves.toMatchObject(THROUGH);
  expect(wallet.statuses()).toEqual(['success']);
  expect(chain.sent).toHaveLength(1);
  await wallet.submit(); // now he knows, and wants another one
  expect(wallet.waiting()).toHaveLength(1);
});

test('a refused payment that has failed in a block all the same may be repeated', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => ({ status: 'refused', message: 'nonce too low' });
  const refused = await wallet.submit();
  await wallet.approve();
  await refused.answer;
  Object.assign(chain, { isFinal: false, isSuccess: false, answer: async () => ({ status: 'taken' }) });
  chain.blocks.add('0:5:1');
  const { answer } = await wallet.submit();
  await wallet.approve();
  await expect(answer).resolves.toMatchObject({ errors: [] });
  expect(wallet.statuses()).toEqual(['fail', 'processing']);
});

test('a refused payment is looked for before it is forgotten, and whoever repeats it reads that it got through', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  chain.answer = async () => ({ status: 'refused', message: 'nonce too low' });
  await first.submit();
  await first.approve();
  chain.blocks.add('0:5:1');
  jest.setSystemTime(Date.now() + 60 * 60 * SECOND); // the phone is off
  const second = await start();
  await jest.advanceTimersByTimeAsync(11 * 60 * SECOND);
  expect(second.statuses()).toEqual(['success']);
  await expect((await second.submit()).answer).resolves.toMatchObject(THROUGH);
});

test('a refused payment that waits for a block all the same keeps its number for the repeat', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = async () => ({ status: 'refused', message: 'underpriced' });
  await wallet.submit();
  await wallet.approve();
  chain.pool.add('0:5:1');
  await jest.advanceTimersByTimeAsync(60 * 60 * SECOND);
  await wallet.submit();
  expect(chain.replaced.at(-1)).toMatchObject([{ hash: '0:5:1' }]);
});

test('what comes into a block at last, and cannot be found there yet, is not paid again', async () => {
  const { chain, wallet } = await openWithLate();
  const { answer } = await wallet.submit();
  chain.blocks.add('the one that cannot be looked up yet');
  const [repeat = ''] = wallet.waiting();
  await expect(wallet.approveOne(repeat)).rejects.toThrow('Another transaction is in queue');
  await jest.advanceTimersByTimeAsync(20 * SECOND);
  chain.blocks.clear();
  chain.blocks.add('0:5:1');
  await wallet.approve();
  await expect(answer).resolves.toMatchObject(THROUGH);
  expect(chain.sent).toHaveLength(1);
});

test('a site gets the hash although the node is silent, may ask for the same again, and takes its question along', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  chain.answer = () => new Promise(() => undefined);
  let leave = () => {};
  const asked = [1, 2, 3].map(() => wallet.submitForSite((withdraw) => (leave = withdraw)));
  const left = asked[2]!.catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(0);
  expect(wallet.waiting()).toHaveLength(3);
  leave();
  expect(await left).toBe('Rejected by user');
  void wallet.approve();
  await jest.advanceTimersByTimeAsync(25 * SECOND);
  expect(await Promise.all(asked.slice(0, 2))).toEqual(['0:5:1', '1:5:2']);
});

test('a request that comes again, since the engine died before its answer left, is not paid twice', async () => {
  const { chain, start } = createWorld();
  const first = await start();
  chain.answer = () => new Promise(() => undefined); // the page dies
  void first.submitForSite(() => {}, { requestId: '77' });
  await jest.advanceTimersByTimeAsync(0);
  void first.approve();
  await jest.advanceTimersByTimeAsync(0);

  const second = await start();
  const again = second.submitForSite(() => {}, { requestId: '77' });
  await jest.advanceTimersByTimeAsync(0);
  expect(second.waiting()).toEqual([]);
  expect(await again).toBe('0:5:1');
  void second.submitForSite(() => {}, { id: 'another', requestId: '78' });
  await jest.advanceTimersByTimeAsync(0);
  expect(second.waiting()).toEqual(['another']);
});

test('a quote that has ended while the user was reading is not signed', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  const { answer } = await wallet.submit({ ...order(), aliveUntil: Date.now() + 30 * SECOND });
  await jest.advanceTimersByTimeAsync(30 * SECOND);
  await wallet.approve();
  await expect(answer).resolves.toMatchObject({ errors: [{ message: 'Quote timeout' }] });
  expect(chain.sent).toEqual([]);
});

test('impatience makes one request, and two different ones take different numbers', async () => {
  const { chain, start } = createWorld();
  const wallet = await start();
  await wallet.submit();
  await expect((await wallet.submit()).answer).resolves.toMatchObject(DUPLICATE);
  await wallet.submit(order('6'));
  await wallet.approve();
  expect(chain.sent).toEqual(['bytes of 0:5:1', 'bytes of 1:6:2']);
});

test('what got into no block in time is replaced, and whichever gets through says so', async () => {
  const { chain, wallet } = await openWithLate();
  expect(wallet.statuses()).toEqual(['timeout']);

  await wallet.submit();
  expect(chain.replaced.at(-1)).toEqual([{ hash: '0:5:1', nonce: 0 }]);
  await wallet.approve();
  expect(chain.sent.at(-1)).toBe('bytes of 0:5:2');
  chain.blocks.add('0:5:1');
  await jest.advanceTimersByTimeAsync(10 * 60 * SECOND);
  expect(wallet.statuses()).toEqual(['success', 'timeout']);
});

test('what gets through while the user reads the second try is not paid again', async () => {
  const { chain, wallet } = await openWithLate();
  const { answer } = await wallet.submit();
  chain.blocks.add('0:5:1');
  await wallet.approve();
  await expect(answer).resolves.toMatchObject(THROUGH);
  expect(chain.sent).toEqual(['bytes of 0:5:1']);
});
