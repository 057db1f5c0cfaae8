import { isDeepStrictEqual } from 'node:util';
import { type RequestOf, storageUse } from '@/core/messages/contract';
import { createWalletDevice, openWallet, PASSWORD } from './testing/openWallet';
import { createDevice, openPage, type TestPage } from './testing/testPage';

// Real passwords take long to check, which is their strength.
jest.mock('./keyring/vault', () => {
  const vault = jest.requireActual<typeof import('./keyring/vault')>('./keyring/vault');
  return { ...vault, createVault: (password: string) => vault.createVault(password, { N: 2, r: 1, p: 1 }) };
});

/** The same numbers at every run, so that a failure can be looked into. */
function createRandom(seed: number) {
  let state = seed;
  return (below: number) => {
    state = (state * 48271) % 2147483647;
    return state % below;
  };
}

interface Wallet {
  /** By address, as the user sees them. */
  names: Record<string, string>;
  /** The current password; none in an erased wallet. */
  password?: string;
}

/** Every password that the wallet has had, the newest first. */
const passwords = [PASSWORD];

async function readWallet(page: TestPage): Promise<Wallet> {
  const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
  const names = Object.fromEntries(accounts.slice(1).map(({ address, name }) => [address, name!]));
  const { hasMasterPassword } = await page.ask('pri(keyring.subscribe)', {});
  if (!hasMasterPassword) return { names };
  for (const password of passwords) {
    if ((await page.ask('pri(keyring.unlock)', { password })).status) return { names, password };
  }
  throw new Error('No password opens the wallet');
}

type ChangeType =
  | 'accounts.create.substrate.silent'
  | 'accounts.edit'
  | 'accounts.forget'
  | 'keyring.change'
  | 'keyring.reset';

interface Change {
  type: `pri(${ChangeType})`;
  run(page: TestPage): Promise<unknown>;
  /** Returns whether the second wallet is the first one with the whole change. */
  isBetween(before: Wallet, after: Wallet): boolean;
}

function ask<Type extends Change['type']>(
  type: Type,
  request: RequestOf<Type>,
  isBetween: Change['isBetween'],
): Change {
  return { type, run: (page) => page.ask(type, request), isBetween };
}

const isEqual: (one: Wallet, other: Wallet) => boolean = isDeepStrictEqual;

function createTwo(name: string): Change {
  const request = { name, isAllowed: true, types: ['sr25519' as const, 'ecdsa' as const] };
  return ask('pri(accounts.create.substrate.silent)', request, (before, after) => {
    const added = Object.keys(after.names).filter((address) => !(address in before.names));
    const names = { ...before.names, ...Object.fromEntries(added.map((address) => [address, name])) };
    return added.length === 2 && isEqual(after, { ...before, names });
  });
}

function rename(address: string, name: string): Change {
  return ask('pri(accounts.edit)', { address, name }, (before, after) =>
    isEqual(after, { ...before, names: { ...before.names, [address]: name } }),
  );
}

function forget(address: string): Change {
  return ask('pri(accounts.forget)', { address, lockAfter: false }, ({ names, password }, after) => {
    const { [address]: _, ...others } = names;
    return address in names && isEqual(after, { names: others, password });
  });
}

function setPassword(oldPassword: string | undefined, newPassword: string): Change {
  passwords.unshift(newPassword);
  const request =
    oldPassword === undefined
      ? { createNew: true as const, newPassword }
      : { createNew: false as const, oldPassword, newPassword };
  return ask('pri(keyring.change)', request, ({ names }, after) => isEqual(after, { names, password: newPassword }));
}

const erase = ask('pri(keyring.reset)', {}, (_, after) => isEqual(after, { names: {} }));

function chooseChange({ names, password }: Wallet, name: string, random: (below: number) => number): Change {
  if (password === undefined || random(8) === 0) return setPassword(password, name);
  if (random(15) === 0) return erase;
  const addresses = Object.keys(names);
  const address = addresses[random(addresses.length || 1)];
  if (!address || random(3) === 0) return createTwo(name);
  return random(2) ? rename(address, name) : forget(address);
}

jest.setTimeout(60_000);

/** Each account's key is encrypted with the password. */
async function expectKeys(page: TestPage, { names, password = '' }: Wallet): Promise<void> {
  for (const address of Object.keys(names)) {
    const { result } = await page.ask('pri(keyring.export.mnemonic)', { address, password });
    expect(result.split(' ')).toHaveLength(12);
  }
}

const revisionOf = (backup: string) => Number((JSON.parse(backup) as { revision?: string }).revision ?? 0);

test('a page that dies at any moment loses nothing and leaves nothing half-made', async () => {
  const random = createRandom(4711);
  const device = createWalletDevice();
  let wallet: Wallet = { names: {}, password: PASSWORD };
  /** Of the wallet as it was last seen. Each of them may have been made after all. */
  let unanswered: Change[] = [];
  let cutChanges = 0;
  /** What the app keeps of the storage. */
  let backup = '{}';
  let isBackedUp = false;
  let lastChange: Change['type'] | undefined;
  let restores = 0;
  let deletions = 0;

  /** As the app does it: with its backup at hand. */
  function open(writesLeft?: number): TestPage {
    const page = openPage(device, writesLeft, revisionOf(backup));
    void page.status('require_restore').then(() => {
      restores += 1;
      return page.ask('mobile(storage.restore)', { storage: backup });
    });
    return page;
  }

  for (let life = 0; life < 120; life++) {
    // The copy on disk may be too slow for a start.
    const isSlow = random(2) === 0;
    device.isSlow = isSlow;
    const page = open(4 + random(40));
    device.isSlow = false;
    const onDisk = new Map(device.local);
    const backUp = async () => {
      backup = (await page.ask('mobile(storage.backup)', {})).storage!;
      isBackedUp = true;
    };
    const isDead = page.death.then(() => true);
    const lives = (work: Promise<unknown>) => Promise.race([work.then(() => false), isDead]);

    if (await lives(page.status('crypto_ready'))) continue;
    // This may be an older wallet, then, without the last new name. It must not take the place of the newer one.
    if (isSlow && !isBackedUp && lastChange === 'pri(accounts.edit)') continue;
    const found = await readWallet(page);
    const isWhole = isEqual(found, wallet) || unanswered.some((change) => change.isBetween(wallet, found));
    expect(isWhole).toBe(true);
    if (!isEqual(found, wallet)) {
      cutChanges += 1;
      unanswered = [];
    }
    wallet = found;
    await backUp();
    await expectKeys(page, found);

    const hasAppTime = random(2) === 0;
    for (let step = 0; page.isAlive(); step++) {
      const change = chooseChange(wallet, `${life}-${step}`, random);
      if (await lives(change.run(page))) {
        unanswered.push(change);
        break;
      }
      const after = await readWallet(page);
      expect(change.isBetween(wallet, after)).toBe(true);
      wallet = after;
      unanswered = [];
      isBackedUp = false;
      lastChange = change.type;
      // The app copies the keys at once, and all else if it lives on.
      if (storageUse[change.type] === 'keys') backup = JSON.stringify(Object.fromEntries(device.local));
      if (hasAppTime) await backUp();
      // WebKit deletes what it takes for the data of a site that nobody uses.
      if (isBackedUp && random(4) === 0) {
        for (const store of [device.local, onDisk]) store.clear();
        device.copy.latest = null;
        deletions += 1;
      }
    }
    // A browser writes its local storage late: what it had not written yet is gone with the process.
    if (random(2)) device.local = onDisk;
  }

  const page = open();
  await page.status('crypto_ready');
  expect(cutChanges).toBeGreaterThan(2);
  expect(restores).toBeGreaterThan(2);
  expect(deletions).toBeGreaterThan(2);
  await expectKeys(page, await readWallet(page));
});

describe('with three accounts', () => {
  async function openThree() {
    const device = createWalletDevice();
    const page = await openWallet(device);
    for (const name of ['One', 'Two', 'Three']) await createTwo(name).run(page);
    return { device, page, wallet: await readWallet(page) };
  }
  const select = (page: TestPage, address: string) => page.ask('pri(currentAccount.saveAddress)', { address });

  test('of two pages on one storage the one that knows less changes nothing, and is reloaded', async () => {
    const { device, page, wallet } = await openThree();
    const other = openPage(device);
    await other.status('crypto_ready');
    await setPassword(PASSWORD, 'New password').run(page);
    await expect(select(other, Object.keys(wallet.names)[1]!)).rejects.toThrow('changed in another window');
    await other.death;

    const next = openPage(device);
    await next.status('crypto_ready');
    await expectKeys(next, { ...wallet, password: 'New password' });
    // Opening a page is no change.
    await select(page, Object.keys(wallet.names)[1]!);
  });

  test('a storage that is deleted under the page is back with the next change, and with the next backup', async () => {
    const { device, page, wallet } = await openThree();
    const deleteAll = () => {
      device.local.clear();
      device.copy.latest = null;
    };
    deleteAll();
    await select(page, Object.keys(wallet.names)[1]!);
    device.isSlow = true;
    const next = openPage(device);
    await next.status('crypto_ready');
    await expectKeys(next, wallet);

    deleteAll();
    const { storage } = await next.ask('mobile(storage.backup)', {});
    const restored = openPage(createDevice());
    await restored.ask('mobile(storage.restore)', { storage });
    expect(await readWallet(restored)).toEqual(wallet);
    await expectKeys(restored, wallet);
  });
});
