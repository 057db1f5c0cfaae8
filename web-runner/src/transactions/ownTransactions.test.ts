import { ExtrinsicStatus } from '@/base/enums/transaction';
import { openRecords } from '../storage/records';
import { createOwnTransactions, type OwnTransaction } from './ownTransactions';

const entry = (index: number, fields: Partial<OwnTransaction> = {}) =>
  ({
    item: { transactionId: `${index}`, status: 'success', additionalInfo: 'x'.repeat(800) },
    trace: { hash: `${index}` },
    marks: [],
    isOpen: false,
    ...fields,
  }) as unknown as OwnTransaction;
const swap = entry(1, { outcome: ExtrinsicStatus.PROCESSING });
Object.assign(swap.item, { status: 'processing', blockNumber: 7 });

const idsOf = (transactions: readonly OwnTransaction[]) => transactions.map(({ item }) => Number(item.transactionId));
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index);

/** A wallet with as many payments as its storage can take. */
async function openFull(archive: (transactions: readonly OwnTransaction[]) => Promise<void>) {
  const before = [entry(0, { isOpen: true }), swap, ...range(2, 1000).map((index) => entry(index))];
  const payments = JSON.stringify(before);
  const content = new Map([['transactions', payments]]);
  // A change needs its room twice.
  const room = payments.length + JSON.stringify({ transactions: payments }).length;
  const storage = {
    get length() {
      return content.size;
    },
    key: (index: number) => [...content.keys()][index] ?? null,
    getItem: (key: string) => content.get(key) ?? null,
    removeItem: (key: string) => void content.delete(key),
    setItem(key: string, text: string) {
      const others = [...content].filter(([other]) => other !== key);
      if (text.length + others.flat().join('').length > room) throw new Error('QuotaExceededError');
      content.set(key, text);
    },
  };
  const copy = { read: async () => null, write: async () => undefined };
  return createOwnTransactions(await openRecords(storage, copy, () => {}), archive);
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

test('what is finished and old goes into the archive, and leaves the records only once it is there', async () => {
  let finish = () => {};
  const archived: OwnTransaction[] = [];
  const own = await openFull(async (old) => {
    archived.push(...old);
    if (idsOf(old).includes(699)) await new Promise<void>((resolve) => (finish = resolve));
  });
  await new Promise(setImmediate);
  expect(own.list.get()).toHaveLength(1000);
  finish();
  await new Promise(setImmediate);
  expect(idsOf(archived)).toEqual(range(2, 700));
  expect(idsOf(own.list.get())).toEqual([0, 1, ...range(700, 1000)]);
  await own.add(entry(1000));
  expect(archived).toHaveLength(698);
});

test('a wallet whose database fails forgets the oldest payments when nothing else lets it pay', async () => {
  const own = await openFull(() => Promise.reject(new Error('The database failed')));
  await own.add(entry(1000));
  expect(idsOf(own.list.get())).toEqual([0, 1, ...range(102, 1001)]);
});

test('the same bytes, signed once more after a refusal, take the place of the refused ones', async () => {
  const own = await openFull(async () => undefined);
  await own.add(entry(1000, { trace: { hash: '0' } }));
  expect(idsOf(own.list.get())).not.toContain(0);
});
