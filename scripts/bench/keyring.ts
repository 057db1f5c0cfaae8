/*
 * Measures how long the engine takes to unlock its keyring and to list 100 accounts after a page
 * load, each beside the bare cryptography doing the least that is needed. The bare page and the
 * engine each get a phone of their own, and each sample is taken seven times on the same page.
 * Requests go to the engine as window messages, and their answers come back through the reply slot
 * that openEngine sets up.
 */
import type { Page } from '@playwright/test';
import { encodeAddress } from '@polkadot/util-crypto';
import { openBarePage, openEngine, readyAt } from './engine.ts';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';

const PASSWORD = 'correct horse';
const ACCOUNTS = 100;

interface EnginePage {
  onReply?: (id: string) => void;
}

interface BarePage {
  keyring: { addFromAddress: (address: string, meta: object) => unknown };
  scryptEncode: (password: string, salt: Uint8Array, params: object) => unknown;
}

/** Sends a request to the engine and gives the ms until its answer. */
const ask = (page: Page, message: string, request: object) =>
  page.evaluate(
    async (envelope) => {
      const start = performance.now();
      await new Promise<void>((resolve) => {
        // Replies to other requests are passed over. The slot holds one function, so requests have
        // to be sent one at a time.
        (window as unknown as EnginePage).onReply = (id) => id === envelope.id && resolve();
        window.postMessage(envelope, '*');
      });
      return performance.now() - start;
    },
    { id: `bench-${Math.random()}`, message, request },
  );

async function unlock(page: Page) {
  // The lock comes first so that there is something to unlock; its own time is not counted.
  await ask(page, 'pri(keyring.lock)', {});
  return ask(page, 'pri(keyring.unlock)', { password: PASSWORD });
}

/** The one thing that an unlock cannot do without: making the key of the password. */
const makeKey = (page: Page) =>
  page.evaluate(() => {
    const start = performance.now();
    // The password is written out because this function runs in the page, where PASSWORD does not
    // exist. N is 32,768.
    (window as unknown as BarePage).scryptEncode('correct horse', new Uint8Array(32), { N: 2 ** 15, r: 8, p: 3 });
    return performance.now() - start;
  });

/**
 * Index 0 gives 32 bytes of 1, index 99 gives 32 bytes of 100. A byte wraps at 256, so more than
 * 256 accounts would bring the same addresses again.
 */
const addressOf = (index: number) => encodeAddress(new Uint8Array(32).fill(index + 1));

/** Page load until the app has the list of accounts. */
async function timeToList(page: Page) {
  // The reload sets the page's clock back to zero, so the time read at the end is the whole load.
  await page.reload();
  await readyAt(page);
  await ask(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  return page.evaluate(() => performance.now());
}

/** Page load until the bare keyring holds as many accounts. */
async function timeToBareList(page: Page, addresses: string[]) {
  await page.reload();
  await readyAt(page);
  return page.evaluate((list) => {
    for (const address of list) (window as unknown as BarePage).keyring.addFromAddress(address, { name: 'Account' });
    return performance.now();
  }, addresses);
}

export const measureKeyring: Measurement = async (browser) => {
  const addresses = Array.from({ length: ACCOUNTS }, (_, index) => addressOf(index));
  const [bareKey, bareList] = await onSlowPhone(browser, async (page) => {
    await openBarePage(page);
    await readyAt(page);
    return [await medianOf(7, () => makeKey(page)), await medianOf(7, () => timeToBareList(page, addresses))] as const;
  });
  const [opened, listed] = await onSlowPhone(browser, async (page) => {
    await openEngine(page);
    await readyAt(page);
    // The master password has to exist before the unlocks below can use it.
    await ask(page, 'pri(keyring.change)', { createNew: true, newPassword: PASSWORD });
    for (const address of addresses) {
      const account = {
        name: 'Account',
        address,
        genesisHash: '',
        isEthereum: false,
        isAllowed: true,
        isReadOnly: true,
      };
      await ask(page, 'pri(accounts.create.externalV2)', account);
    }
    return [await medianOf(7, () => unlock(page)), await medianOf(7, () => timeToList(page))] as const;
  });
  return [
    { what: 'keyring: master password to open keyring', value: opened, unit: 'ms', bare: bareKey, goal: 1.2 },
    { what: `keyring: page load to ${ACCOUNTS} accounts`, value: listed, unit: 'ms', bare: bareList, goal: 1.2 },
  ];
};
