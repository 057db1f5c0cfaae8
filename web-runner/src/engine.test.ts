/*
 * Drives the engine from outside, as the app or a web page would: messages go in under an id, and
 * the tests compare what comes back under that id. Pages are opened on a device that holds the
 * storage, so opening a second page on the same device plays a restart. The groups cover the
 * handling of requests, the start with lost, damaged or outdated storage, and the auto-lock, where
 * the tests move the clock themselves.
 */
import { NOT_SUPPORTED } from '@/core/messages/contract';
import { createWalletDevice, openWallet, PASSWORD } from './testing/openWallet';
import { createDevice, openPage, type TestPage } from './testing/testPage';

/**
 * What a new wallet reports. Balances start hidden, so the first `changeBalancesVisibility` turns
 * `isShowBalance` to true.
 */
const SETTINGS = { language: 'en', isShowBalance: false, accountAllLogo: '', browserConfirmationType: 'extension' };
const NOT_ALLOWED = 'This request is not allowed';

describe('requests', () => {
  test('a feed answers, pushes the same at once, and each change before the reply of its cause', async () => {
    const page = await openWallet();
    await page.send({ id: 'feed', message: 'pri(settings.subscribe)', request: {} });
    await page.send({ id: 'change', message: 'pri(settings.changeBalancesVisibility)', request: {} });
    // The request names the id of the feed to end, not its own.
    await page.send({ id: 'cancel', message: 'pri(subscription.cancel)', request: 'feed' });
    // This turns the setting back to false, but the feed is cancelled by now and must not report
    // it.
    await page.send({ id: 'unseen', message: 'pri(settings.changeBalancesVisibility)', request: {} });
    expect(page.answersTo('feed', 'change', 'cancel', 'unseen')).toEqual([
      { id: 'feed', response: SETTINGS },
      { id: 'feed', subscription: SETTINGS },
      { id: 'feed', subscription: { ...SETTINGS, isShowBalance: true } },
      { id: 'change', response: true },
      { id: 'cancel', response: true },
      { id: 'unseen', response: true },
    ]);
  });

  test('a second request under an id that is served takes the place of the first', async () => {
    const page = await openWallet();
    await page.send({ id: 'feed', message: 'pri(settings.subscribe)', request: {} });
    await page.send({ id: 'feed', message: 'pri(settings.subscribe)', request: {} });
    await page.send({ id: 'change', message: 'pri(settings.changeBalancesVisibility)', request: {} });
    const pushes = page.answersTo('feed').filter(({ subscription }) => subscription !== undefined);
    // Were the first feed still running beside the second, the change would be pushed twice and
    // the count would be 4.
    expect(pushes).toHaveLength(3); // one for each request, one for the change
  });

  // An undefined origin stands for the app itself, while an empty one already counts as foreign.
  // `constructor` is there because a plain object inherits a property of that name, so a careless
  // lookup of handlers would find something.
  test.each([
    ['pri(keyring.lock)', 'https://site.example', NOT_ALLOWED],
    ['pri(keyring.lock)', '', NOT_ALLOWED],
    ['mobile(storage.backup)', 'https://site.example', NOT_ALLOWED],
    ['pub(accounts.list)', undefined, NOT_ALLOWED],
    ['pri(keyring.unheardOf)', undefined, NOT_SUPPORTED],
    ['constructor', undefined, NOT_SUPPORTED],
    ['pri(window.open)', undefined, NOT_SUPPORTED],
  ])('%s from %p is refused without effect', async (message, origin, error) => {
    const page = await openWallet();
    // The key is left out when there is no origin, so that an empty string remains a case of its
    // own.
    await page.send({ id: 'x', message, request: {}, ...(origin === undefined ? {} : { origin }) });
    expect(page.answersTo('x')).toEqual([{ id: 'x', error }]);
    // Two of the rows try to lock the wallet; still being unlocked shows that the refusal came
    // before the action.
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: false });
  });

  test('a page cannot speak under the id of one of the feeds', async () => {
    const page = await openWallet();
    await page.send({ id: 'feed', message: 'pri(settings.subscribe)', request: {} });
    const before = page.answersTo('feed').length;
    await page.send({ id: 'feed', message: 'pub(accounts.list)', request: {}, origin: 'https://site.example' });
    // Not even an error may come back under this id, since the app would take it for an answer of
    // its feed. The next change then proves that the feed itself was not displaced.
    expect(page.answersTo('feed')).toHaveLength(before);
    await page.send({ id: 'change', message: 'pri(settings.changeBalancesVisibility)', request: {} });
    expect(page.answersTo('feed')).toHaveLength(before + 1);
  });

  test.each(['0', '-1', '-2', 'heartbeat'])('nor under %j, by which the engine reports', async (id) => {
    const page = await openWallet();
    const before = page.answersTo(id);
    await page.send({ id, message: 'pub(accounts.list)', request: {}, origin: 'https://site.example' });
    // A refusal sent under such an id would look like a report of the engine, so the page gets no
    // answer at all.
    expect(page.answersTo(id)).toEqual(before);
  });
});

describe('start', () => {
  test('without storage the engine asks for the backup, answers pings meanwhile and keeps other requests', async () => {
    const page = openPage(createDevice());
    await page.status('require_restore');
    // This is sent before there is any storage to answer from. It has to be held until the restore
    // and then answered, not refused or dropped.
    await page.send({ id: 'early', message: 'pri(keyring.subscribe)', request: {} });
    expect(await page.ask('mobile(ping)', {})).toBe('mobile:ping');
    expect(page.answersTo('early')).toEqual([]);
    // A restore without content says that the app has no backup either, so the engine begins with
    // an empty wallet.
    await page.ask('mobile(storage.restore)', {});
    await page.status('crypto_ready');
    // A second restore would overwrite a wallet in use, so it is accepted only while the engine
    // waits for one.
    await expect(page.ask('mobile(storage.restore)', {})).rejects.toThrow('The wallet already has its storage');
    const state = { isReady: true, hasMasterPassword: false, isLocked: false };
    // Only the first answer is compared, because a feed also pushes its state after the response.
    expect(page.answersTo('early')[0]).toEqual({ id: 'early', response: state });
    // From now on the storage counts as there.
    expect(JSON.parse((await page.ask('mobile(storage.backup)', {})).storage!)).toHaveProperty('keyring:quillet');
  });

  test('a backup brings everything back on another device', async () => {
    const page = await openWallet();
    await page.ask('pri(accounts.create.substrate.silent)', { name: 'One', isAllowed: true, types: ['sr25519'] });
    await page.ask('pri(settings.saveLanguage)', { language: 'ja' });
    await page.ask('pri(accounts.editContact)', {
      address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
      meta: { name: 'Friend' },
    });
    const backup = await page.ask('mobile(storage.backup)', {});
    // The three feeds cover accounts, settings and contacts, so comparing both devices needs no
    // knowledge of how the records are stored.
    const read = async (from: typeof page) => [
      await from.ask('pri(accounts.subscribeWithCurrentAddress)', {}),
      await from.ask('pri(settings.subscribe)', {}),
      await from.ask('pri(accounts.subscribeAddresses)', {}),
    ];

    const restored = openPage(createDevice());
    await restored.status('require_restore');
    await restored.ask('mobile(storage.restore)', { storage: backup.storage }); // also without the database
    await restored.status('crypto_ready');
    expect(await read(restored)).toEqual(await read(page));
    // The spaces around the password belong to it. Trimming it anywhere on the way would make the
    // first attempt succeed or the second fail.
    expect(await restored.ask('pri(keyring.unlock)', { password: 'Correct horse' })).toMatchObject({ status: false });
    expect(await restored.ask('pri(keyring.unlock)', { password: ' Correct horse ' })).toMatchObject({ status: true });
  });

  test('a storage that is older than the backup of the app gives way to it', async () => {
    const device = createWalletDevice();
    const page = await openWallet(device);
    const add = (name: string) =>
      page.ask('pri(accounts.create.substrate.silent)', { name, isAllowed: true, types: ['sr25519'] });
    await add('One');
    // The browser had no room for what came later.
    const older = { ...device, local: new Map(device.local) };
    await add('Two');
    // Without a copy on disk the engine can't help itself and has to turn to the app.
    older.copy = { latest: null };
    const { storage = '' } = await page.ask('mobile(storage.backup)', {});
    // The backup carries its revision as text. The app hands it over as a number at the next
    // start, and the engine can tell from it that its own storage, which ends with the first
    // account, is behind.
    const { revision } = JSON.parse(storage) as { revision: string };

    const next = openPage(older, Infinity, Number(revision));
    await next.status('require_restore');
    await next.ask('mobile(storage.restore)', { storage });
    const { accounts } = await next.ask('pri(accounts.subscribeWithCurrentAddress)', {});
    // The list opens with an entry for all accounts together, so the first real account has index
    // 1. `readPhrase` below relies on this too.
    expect(accounts.map(({ name }) => name)).toEqual(['ALL', 'One', 'Two']);
    // The app goes on with the address of its start.
    await openPage(older, Infinity, Number(revision)).status('crypto_ready');
  });

  describe('a damaged keyring record does not pass for an empty one', () => {
    const phrase = 'test test test test test test test test test test test junk';
    const enter = (page: TestPage) =>
      page.ask('pri(accounts.create.suriV2)', { name: 'One', suri: phrase, isAllowed: true, types: ['sr25519'] });

    // Forty characters end in the middle of the record, so what is left is no longer valid JSON.
    const cutOff = (record: string) => record.slice(0, 40);

    async function openDamaged(copy: 'with its copy on disk' | 'without', damage = cutOff) {
      const device = createWalletDevice();
      const page = await openWallet(device);
      await enter(page);
      // The backup has to be taken before the damage, or it would carry the broken record along.
      const { storage } = await page.ask('mobile(storage.backup)', {});
      device.local.set('keyring:quillet', damage(device.local.get('keyring:quillet')!));
      // Opening the wallet has left a copy on disk, which would repair the record before the app
      // is asked.
      if (copy === 'without') device.copy.latest = null;
      return { storage, next: openPage(device) };
    }
    // Exporting the phrase needs the stored key to be decrypted with the password. It therefore
    // proves more than a look at the accounts, which are listed even when their keys are lost.
    const readPhrase = async (page: TestPage) => {
      const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
      const { result } = await page.ask('pri(keyring.export.mnemonic)', {
        address: accounts[1]!.address,
        password: PASSWORD,
      });
      return result;
    };

    // The three kinds of damage get ever harder to notice: the first does not parse, the second
    // parses but holds nothing, and the third is complete in form, with only its salt altered.
    test.each([
      ['cut off', cutOff],
      ['empty', () => '{}'],
      ['with another salt', (record: string) => record.replace('"salt":"', '"salt":"AAAA')],
    ])('%s: the copy on disk takes its place', async (_, damage) => {
      const { next } = await openDamaged('with its copy on disk', damage);
      await next.status('crypto_ready');
      expect(await readPhrase(next)).toBe(phrase);
    });

    test('else the backup of the app', async () => {
      const { next, storage } = await openDamaged('without');
      await next.status('require_restore');
      // The app's backup is the last source left, and it brings the keys back along with the
      // accounts.
      await next.ask('mobile(storage.restore)', { storage });
      await next.status('crypto_ready');
      expect(await readPhrase(next)).toBe(phrase);
    });

    test('without any of them the accounts stay, and entering a phrase again brings its key back', async () => {
      const { next } = await openDamaged('without');
      await next.status('require_restore');
      await next.ask('mobile(storage.restore)', {});
      // The old master password went with the keyring record, so one has to be created anew before
      // a key can be stored.
      await next.ask('pri(keyring.change)', { createNew: true, newPassword: PASSWORD });
      // The account is still listed but has no usable key, and the export has to say so instead of
      // returning something empty.
      await expect(readPhrase(next)).rejects.toThrow('The stored key is damaged');
      await enter(next);
      expect(await readPhrase(next)).toBe(phrase);
      // One entry for all accounts and one for the account itself: entering the phrase again has
      // renewed the existing account and not added a second.
      expect((await next.ask('pri(accounts.subscribeWithCurrentAddress)', {})).accounts).toHaveLength(2);
    });
  });

  test('an unreadable backup makes an empty wallet', async () => {
    const page = openPage(createDevice());
    await page.status('require_restore');
    // The text breaks off inside its first key and can't be parsed. Waiting on would leave the
    // user stuck, as the app has nothing better to offer.
    await page.ask('mobile(storage.restore)', { storage: '{"account:', indexedDB: '' });
    await page.status('crypto_ready');
    expect(await page.ask('pri(accounts.subscribeWithCurrentAddress)', {})).toEqual({
      accounts: [],
      currentAddress: '',
    });
  });

  test('a backup that does not fit makes no empty wallet: the engine goes on waiting for it', async () => {
    const device = { ...createDevice(), isFull: true };
    const page = openPage(device);
    await page.status('require_restore');
    await expect(page.ask('mobile(storage.restore)', {})).rejects.toThrow('The storage is full');
    // Still a single report under this id, so the engine has not announced that it is ready.
    expect(page.answersTo('0')).toHaveLength(1);
    // The page works on this same object, so the change reaches the running engine and the restore
    // can simply be repeated.
    device.isFull = false;
    await page.ask('mobile(storage.restore)', {});
    await page.status('crypto_ready');
  });

  test('an engine that cannot start gives no sign of life, so that the app reloads it', async () => {
    const device = createDevice();
    // The very first read fails, which is worse than an empty storage: the engine can't tell
    // whether there is a wallet, so it must not ask for a restore.
    device.local.get = () => {
      throw new Error('The storage is broken');
    };
    const page = openPage(device);
    await expect(page.ask('pri(keyring.subscribe)', {})).rejects.toThrow('The storage is broken');
    await expect(page.ask('mobile(ping)', {})).rejects.toThrow('could not be started');
    // A tick would normally bring a heartbeat.
    page.tick();
    expect(page.answersTo('heartbeat')).toEqual([]);
  });

  test('an erased wallet stays erased', async () => {
    const device = createWalletDevice();
    const page = await openWallet(device);
    await page.ask('pri(accounts.create.substrate.silent)', { name: 'One', isAllowed: true, types: ['sr25519'] });
    await page.ask('pri(keyring.reset)', {});
    // Emptying the local storage leaves the next start with whatever else the device holds. A copy
    // from before the reset would bring the account back, and no copy at all would end in
    // `require_restore`.
    device.local.clear();
    const next = openPage(device);
    await next.status('crypto_ready');
    expect(await next.ask('pri(keyring.subscribe)', {})).toMatchObject({ hasMasterPassword: false, isLocked: false });
    expect([...device.local.keys()].filter((key) => key.startsWith('account:'))).toEqual([]);
  });
});

describe('auto-lock', () => {
  // The clock is faked, but the functions that carry asynchronous work forward stay real;
  // otherwise awaiting an answer would hang.
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['setTimeout', 'nextTick', 'queueMicrotask'] }));
  afterEach(() => jest.useRealTimers());
  // Moves the clock without firing timers, so a test has to call `page.tick()` where the engine
  // should notice the time.
  const minutes = (count: number) => jest.setSystemTime(Date.now() + count * 60_000);

  test('pings and feeds do not keep the wallet open, the user does', async () => {
    const page = await openWallet();
    const isLocked = async () => (await page.ask('pri(keyring.subscribe)', {})).isLocked;
    minutes(10);
    // This counts as a sign of the user and starts the time anew. At the first check 20 minutes
    // have gone by, but only 10 since this request.
    await page.ask('pri(settings.changeBalancesVisibility)', {});
    minutes(10);
    await page.ask('mobile(ping)', {});
    expect(await isLocked()).toBe(false);
    minutes(6);
    page.tick();
    // Now 16 minutes have passed since the user's last request. Had the ping or the feed counted,
    // it would be only 6 and the wallet would still be open.
    expect(await isLocked()).toBe(true);
  });

  test('a request after a long sleep finds the wallet locked, though no clock has ticked', async () => {
    const page = await openWallet();
    minutes(20);
    const request = { name: 'One', isAllowed: true, types: ['sr25519' as const] };
    // The request has to check the time itself before it runs. Waiting for the next tick would let
    // it through after 20 minutes.
    await expect(page.ask('pri(accounts.create.substrate.silent)', request)).rejects.toThrow('Unlock the wallet first');
  });

  test('a clock that is put back does not keep the wallet open, one that is corrected does not lock it', async () => {
    const page = await openWallet();
    // Six seconds back is what an ordinary correction of the clock looks like. A whole hour, as
    // below, would add that hour to the time the wallet stays open, so it locks at once.
    minutes(-0.1);
    page.tick();
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: false });
    minutes(-60);
    page.tick();
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: true });
  });

  test('it can be switched off', async () => {
    const page = await openWallet();
    await page.ask('pri(settings.saveAutoLockTime)', { autoLockTime: -1 });
    // Almost seven days, far beyond the time that locks the wallet in the tests above.
    minutes(10_000);
    page.tick();
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: false });
  });
});
