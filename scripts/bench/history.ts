import type { Page } from '@playwright/test';
import { askEngine, engineFrame, openLocked, unlock } from '../../journeys/engineFrame.ts';
import { median, onSlowPhone, repeat, timeOf, type Measurement } from './measure.ts';

const ENTRIES = 1000;

/** The wallet's own transactions, as the engine keeps them. */
function makeTransactions(address: string) {
  const amount = { value: '1500000', decimals: 6, symbol: 'HUSDT' };
  return Array.from({ length: ENTRIES }, (_, index) => ({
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
      blockNumber: ENTRIES - index,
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

/** In ms: for how long at most the page's thread does nothing else. */
const findLongestTask = (page: Page, time: number) =>
  page.evaluate(
    (duration) =>
      new Promise<number>((resolve) => {
        const { port1, port2 } = new MessageChannel();
        const start = performance.now();
        let last = start;
        let longest = 0;
        port1.onmessage = () => {
          const now = performance.now();
          longest = Math.max(longest, now - last);
          last = now;
          if (now - start > duration) resolve(longest);
          else port2.postMessage(null);
        };
        port2.postMessage(null);
      }),
    time,
  );

async function measureOnce(page: Page) {
  await openLocked(page);
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const address = accounts.find((account) => account.type === 'sr25519')?.address ?? '';
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address });
  await engineFrame(page).evaluate(
    (transactions) => localStorage.setItem('transactions', transactions),
    JSON.stringify(makeTransactions(address)),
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
  return { opening, busy: await findLongestTask(page, 11_000) };
}

export const measureHistory: Measurement = async (browser) => {
  const runs = await repeat(3, () => onSlowPhone(browser, measureOnce));
  return [
    {
      what: `history: from the tap to the list of ${ENTRIES} entries, the screen's own start included`,
      unit: 'ms',
      value: median(runs.map(({ opening }) => opening)),
    },
    {
      what: 'history: longest task while the same list comes anew every 5 s',
      unit: 'ms',
      goal: 16,
      value: median(runs.map(({ busy }) => busy)),
    },
  ];
};
