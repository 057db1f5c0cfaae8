import { isDeepStrictEqual } from 'node:util';
import { createWalletDevice, PASSWORD } from './testing/openWallet';
import { openPage, type TestPage } from './testing/testPage';

/** The same numbers at every run, so that a failure can be looked into. */
function createRandom(seed: number) {
  let state = seed;
  return (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
}

/** Address → name: the accounts as the user sees them. */
type Wallet = Record<string, string>;

async function readWallet(page: TestPage): Promise<Wallet> {
  const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
  return Object.fromEntries(accounts.slice(1).map(({ address, name }) => [address, name!]));
}

interface Change {
  run(page: TestPage): Promise<unknown>;
  /** Tells whether the second wallet is the first one with the whole change. */
  isBetween(before: Wallet, after: Wallet): boolean;
}

const isEqual: (one: Wallet, other: Wallet) => boolean = isDeepStrictEqual;

function createTwo(name: string): Change {
  return {
    run: (page) =>
      page.ask('pri(accounts.create.substrate.silent)', { name, isAllowed: true, types: ['sr25519', 'ecdsa'] }),
    isBetween(before, after) {
      const added = Object.entries(after).filter(([address]) => !(address in before));
      return (
        added.length === 2 && isEqual(after, { ...before, ...Object.fromEntries(added.map(([key]) => [key, name])) })
      );
    },
  };
}

function rename(address: string, name: string): Change {
  return {
    run: (page) => page.ask('pri(accounts.edit)', { address, name }),
    isBetween: (before, after) => isEqual(after, { ...before, [address]: name }),
  };
}

function forget(address: string): Change {
  return {
    run: (page) => page.ask('pri(accounts.forget)', { address, lockAfter: false }),
    isBetween: (before, after) => isEqual(before, { ...after, [address]: before[address]! }) && !(address in after),
  };
}

jest.setTimeout(60_000);

const revisionOf = (backup: string) => Number((JSON.parse(backup) as { revision?: string }).revision ?? 0);

test('a page that dies at any moment loses nothing and leaves nothing half-made', async () => {
  const random = createRandom(4711);
  const device = createWalletDevice();
  let wallet: Wallet = {};
  /** Of the wallet as it was last seen. Each of them may have been made after all. */
  let unanswered: Change[] = [];
  let cutChanges = 0;
  /** What the app keeps of the storage. */
  let backup = '{}';
  let isBackedUp = false;
  let restores = 0;

  for (let life = 0; life < 120; life++) {
    // The copy on disk may be too slow for a start.
    const { copy } = device;
    const isSlow = random(2) === 0;
    if (isSlow) device.copy = { latest: null };
    const page = openPage(device, 4 + random(40), revisionOf(backup));
    device.copy = copy;
    const onDisk = new Map(device.local);
    const backUp = async () => {
      backup = (await page.ask('mobile(storage.backup)', {})).storage!;
      isBackedUp = true;
    };
    void page.status('require_restore').then(() => {
      restores += 1;
      return page.ask('mobile(storage.restore)', { storage: backup });
    });
    const isDead = page.death.then(() => true);
    const lives = (work: Promise<unknown>) => Promise.race([work.then(() => false), isDead]);

    if (await lives(page.status('crypto_ready'))) continue;
    // This may be an older wallet, then. It must not take the place of the newer one.
    if (isSlow && !isBackedUp) continue;
    const found = await readWallet(page);
    const isWhole = isEqual(found, wallet) || unanswered.some((change) => change.isBetween(wallet, found));
    expect(isWhole).toBe(true);
    if (!isEqual(found, wallet)) {
      cutChanges += 1;
      unanswered = [];
    }
    wallet = found;
    await backUp();
    await page.ask('pri(keyring.unlock)', { password: PASSWORD });

    const hasAppTime = random(2) === 0;
    for (let step = 0; page.isAlive(); step++) {
      const addresses = Object.keys(wallet);
      const address = addresses[random(addresses.length || 1)];
      const name = `${life}-${step}`;
      const change =
        !address || random(3) === 0 ? createTwo(name) : random(2) ? rename(address, name) : forget(address);
      if (await lives(change.run(page))) {
        unanswered.push(change);
        break;
      }
      const after = await readWallet(page);
      expect(change.isBetween(wallet, after)).toBe(true);
      wallet = after;
      unanswered = [];
      isBackedUp = false;
      if (hasAppTime) await backUp();
    }
    // A browser writes its local storage late: what it had not written yet is gone with the process.
    if (random(2)) device.local = onDisk;
  }

  const page = openPage(device);
  await page.status('crypto_ready');
  const accounts = Object.keys(await readWallet(page));
  expect(accounts.length).toBeGreaterThan(2);
  expect(cutChanges).toBeGreaterThan(2);
  expect(restores).toBeGreaterThan(2);
  for (const address of accounts) {
    const { result } = await page.ask('pri(keyring.export.mnemonic)', { address, password: PASSWORD });
    expect(result.split(' ')).toHaveLength(12);
  }
});
