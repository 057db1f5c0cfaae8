/*
 * Fills a wallet with made-up transactions, then times how the history opens and how long the page
 * is blocked while it stays open. The newest 300 go to the engine's localStorage and the rest to
 * its IndexedDB, both written from inside the engine's frame because storage belongs to an origin.
 * The app is reloaded after that, so that it starts with these records. The whole is done with
 * 1,000 and with 10,000 entries, on three phones each.
 */
import type { Browser, Page } from '@playwright/test';
import { askEngine, engineFrame, openLocked, unlock } from '../../journeys/engineFrame.ts';
import { median, onSlowPhone, repeat, timeOf, type Measurement, type Row } from './measure.ts';

/** This many of the wallet's own transactions are in the engine's records, the others in its database. */
const NEWEST = 300;

/** As the engine keeps them, the newest first. */
function makeTransactions(address: string, entries: number) {
  const amount = { value: '1500000', decimals: 6, symbol: 'HUSDT' };
  // Entries lie an hour apart: of 1,000, the one at index 2 is two hours old and has block number
  // 998.
  return Array.from({ length: entries }, (_, index) => ({
    item: {
      chain: 'halvernDevelopment',
      address,
      direction: 'send',
      type: 'transfer.token',
      status: 'success',
      from: address,
      to: address,
      time: Date.now() - index * 3_600_000,
      transactionId: `transaction-${index}`,
      extrinsicHash: `0x${String(index).padStart(64, '0')}`,
      blockNumber: entries - index,
      origin: 'app',
      amount,
      fee: amount,
    },
    family: 'substrate',
    trace: { hash: '' },
    marks: [],
    isOpen: false,
  }));
}

async function addToDatabase(page: Page, transactions: ReturnType<typeof makeTransactions>): Promise<void> {
  // Subtracting the time makes keys sort with the newest first: 1,700,000,000,000 becomes
  // 8,299,999,999,999, and an hour later the smaller 8,299,996,399,999. Both have 13 digits, so
  // their order as text is their order as numbers.
  const entries = transactions.map(({ item }): [string, typeof item] => [
    `history:${item.address}:${item.chain}:${9_999_999_999_999 - item.time}:${item.transactionId}`,
    item,
  ]);
  await engineFrame(page).evaluate(
    (values) =>
      new Promise<void>((resolve) => {
        // Without a version the database opens as it is, so the engine must have created it and
        // its store before.
        const opening = indexedDB.open('engine');
        opening.onsuccess = () => {
          const database = opening.result;
          const transaction = database.transaction('values', 'readwrite');
          for (const [key, value] of values) transaction.objectStore('values').put(value, key);
          // Only a completed transaction has all the entries in place; a single put that succeeds
          // does not show that.
          transaction.oncomplete = () => {
            database.close();
            resolve();
          };
        };
      }),
    entries,
  );
}

/** In ms: the longest time for which the page's thread does nothing else. */
const findLongestTask = (page: Page, time: number) =>
  page.evaluate(
    (duration) =>
      new Promise<number>((resolve) => {
        // The page sends itself one message after another. Nested timers would not do, as browsers
        // hold them back by some ms.
        const { port1, port2 } = new MessageChannel();
        const start = performance.now();
        let last = start;
        let longest = 0;
        port1.onmessage = () => {
          const now = performance.now();
          // A gap between two messages is time taken by other work: messages at 100, 101 and 130
          // ms give 29.
          longest = Math.max(longest, now - last);
          last = now;
          if (now - start > duration) resolve(longest);
          else port2.postMessage(null);
        };
        port2.postMessage(null);
      }),
    time,
  );

async function measureOnce(page: Page, entries: number) {
  await openLocked(page);
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const address = accounts.find((account) => account.type === 'sr25519')?.address ?? '';
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address });
  const transactions = makeTransactions(address, entries);
  // With 1,000 entries, 700 go to the database and 300 to localStorage.
  await addToDatabase(page, transactions.slice(NEWEST));
  // Stored in reverse, the newest last.
  await engineFrame(page).evaluate(
    (newest) => localStorage.setItem('transactions', newest),
    JSON.stringify(transactions.slice(0, NEWEST).toReversed()),
  );
  await page.reload();
  await unlock(page);
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(5000);
  const opening = await timeOf(async () => {
    await page.getByRole('button', { name: 'History', exact: true }).last().tap();
    await page
      .getByRole('button')
      .filter({ hasText: /^.*Send - / })
      .first()
      .waitFor();
  });
  await page.waitForTimeout(3000);
  // Eleven seconds hold at least two of the list's returns, which come every 5 s.
  return { opening, busy: await findLongestTask(page, 11_000) };
}

async function measureWith(browser: Browser, entries: number): Promise<Row[]> {
  const runs = await repeat(3, () => onSlowPhone(browser, (page) => measureOnce(page, entries)));
  return [
    {
      what: `history: from the tap to the list of ${entries} entries, the screen's own start included`,
      unit: 'ms',
      value: median(runs.map(({ opening }) => opening)),
    },
    {
      what: `history: longest task while the same list of ${entries} comes again every 5 s`,
      unit: 'ms',
      goal: 16,
      value: median(runs.map(({ busy }) => busy)),
    },
  ];
}

export const measureHistory: Measurement = async (browser) => [
  ...(await measureWith(browser, 1000)),
  ...(await measureWith(browser, 10_000)),
];
