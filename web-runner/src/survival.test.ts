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

jest.setTimeout(30_000);

test('a page that dies at any moment loses nothing and leaves nothing half-made', async () => {
  const random = createRandom(4711);
  const device = createWalletDevice();
  let wallet: Wallet = {};
  let unanswered: Change | undefined;
  let cutChanges = 0;

  for (let life = 0; life < 60; life++) {
    const page = openPage(device, 4 + random(40));
    const onDisk = new Map(device.local);
    const isDead = page.death.then(() => true);
    const lives = (work: Promise<unknown>) => Promise.race([work.then(() => false), isDead]);

    if (await lives(page.status('crypto_ready'))) continue;
    const found = await readWallet(page);
    const isWhole = isEqual(found, wallet) || unanswered?.isBetween(wallet, found);
    expect(isWhole).toBe(true);
    if (!isEqual(found, wallet)) cutChanges += 1;
    wallet = found;
    unanswered = undefined;
    await page.ask('pri(keyring.unlock)', { password: PASSWORD });

    for (let step = 0; page.isAlive(); step++) {
      const addresses = Object.keys(wallet);
      const address = addresses[random(addresses.length || 1)];
      const name = `${life}-${step}`;
      const change =
        !address || random(3) === 0 ? createTwo(name) : random(2) ? rename(address, name) : forget(address);
      if (await lives(change.run(page))) {
        unanswered = change;
        break;
      }
      const after = await readWallet(page);
      expect(change.isBetween(wallet, after)).toBe(true);
      wallet = after;
    }
    // A browser writes its local storage late: what it had not written yet is gone with the process.
    if (random(2)) device.local = onDisk;
  }

  const page = openPage(device);
  await page.status('crypto_ready');
  const accounts = Object.keys(await readWallet(page));
  expect(accounts.length).toBeGreaterThan(2);
  expect(cutChanges).toBeGreaterThan(2);
  for (const address of accounts) {
    const { result } = await page.ask('pri(keyring.export.mnemonic)', { address, password: PASSWORD });
    expect(result.split(' ')).toHaveLength(12);
  }
});
