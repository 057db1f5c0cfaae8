/*
 * Drives the wallet's accounts and master password through the named requests of a page, then
 * checks the answers, the errors and the list of accounts. The group on keys shares one page,
 * while the other tests open wallets of their own, so that nothing carries over. A backup is
 * proved by bringing it into a second wallet or into the keyring of the polkadot library. Accounts
 * from before the master password have to lie in the device's storage before the page opens,
 * because the keyring reads its records once, when it is created.
 */
import { Keyring as OtherWallet } from '@polkadot/keyring';
import { stringToU8a, u8aToHex } from '@polkadot/util';
import { cryptoWaitReady, encodeAddress, sr25519PairFromSeed } from '@polkadot/util-crypto';
import type { KeyType, WalletAccount } from '@/base/records/accounts';
import { openWallet, PASSWORD } from '../testing/openWallet';
import { createDevice, openPage, type TestPage } from '../testing/testPage';
import { encipher, writeBackupFile } from './backupFile';
import { accountFromPhrase } from './newAccounts';
import { splitSeedPhrase } from './seedPhrase';

const TEST_PHRASE = 'test test test test test test test test test test test junk';
const DEV_PHRASE = 'bottom drive obey lake curtain smoke basket hold race lonely fit walk';
/**
 * Eleven times "abandon" and then "about" make a valid phrase of twelve words, the common example
 * of the Bitcoin standards.
 */
const ABANDON = `${'abandon '.repeat(11)}about`;
const ALICE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The first Ethereum account of TEST_PHRASE, at m/44'/60'/0'/0/0. Its mixed case is the checksum,
 * so changing the case of one letter makes it invalid.
 */
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/**
 * The answer maps each requested key type to its new address, as in { ethereum: EVM }, so callers
 * pick their address by type.
 */
const fromPhrase = (page: TestPage, suri: string, ...types: KeyType[]) =>
  page.ask('pri(accounts.create.suriV2)', { name: 'New', suri, isAllowed: true, types });

/**
 * Resolves to a list of errors: an empty list means that the account was added. A refusal does not
 * reject the promise, so tests must look at the answer.
 */
const watch = (page: TestPage, address: string) =>
  page.ask('pri(accounts.create.externalV2)', {
    name: 'Watched',
    address,
    genesisHash: '',
    isEthereum: address.startsWith('0x'),
    isAllowed: true,
    isReadOnly: true,
  });

const list = (page: TestPage) => page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
/**
 * The cast hides that an address missing from the list gives undefined. The comparison is exact,
 * so pass the address in the spelling the list uses.
 */
const find = async (page: TestPage, address: string) =>
  (await list(page)).accounts.find((account) => account.address === address) as WalletAccount;

/** The backup file of an sr25519 account, as it also lay in storage before there was a master password. */
async function exportAccount(suri: string, password: string) {
  // This can run before a page is opened, so it waits by itself for the WebAssembly that sr25519
  // needs.
  await cryptoWaitReady();
  const { secret, address } = await accountFromPhrase('Old', 'sr25519', splitSeedPhrase(suri));
  return writeBackupFile('sr25519', secret, password, { address, meta: { name: 'Old' } });
}

// The passwords' checks are slow on purpose, and slower on a busy machine.
jest.setTimeout(30_000);

describe('keys', () => {
  let page: TestPage;
  // The accounts pile up in this one wallet. Adding the same one again is no error, which the rows
  // with the same address rely on.
  beforeAll(async () => {
    page = await openWallet();
  });

  // The phrase alone, without a path, must give the same Ethereum address as the bare private key
  // in the third row. The last three rows share one secret, and only the key type makes their
  // addresses differ.
  test.each<[KeyType, string, string]>([
    ['ethereum', TEST_PHRASE, EVM],
    ['ethereum', `${TEST_PHRASE}/m/44'/60'/0'/0/1`, '0x70997970C51812dc3A010C7d01b50e0d17dc79C8'],
    ['ethereum', '0xac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80', EVM],
    ['sr25519', `${DEV_PHRASE}//Alice`, ALICE],
    ['ed25519', `${DEV_PHRASE}//Alice`, '5FA9nQDVg267DEd8m1ZypXLBnvN7SFxYwV7ndqSYGiN9TTpu'],
    ['ecdsa', `${DEV_PHRASE}//Alice`, '5C7C2Z5sWbytvHpuLTvzKunnnRwQxft1jiqrLD5rhucQ5S9X'],
  ])('%s of a published secret', async (type, suri, address) => {
    expect(await fromPhrase(page, suri, type)).toEqual({ [type]: address });
  });

  test('Bitcoin addresses of BIP-44, BIP-84 and BIP-86', async () => {
    expect(await page.ask('pri(accounts.create.btc)', { name: 'Bitcoin', seed: ABANDON })).toEqual({
      addressMap: {
        btc_legacy: '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA',
        btc_segwit: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
        btc_taproot: 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
      },
    });
  });

  // Capitals, extra spaces and line breaks are tolerated. A path has to suit every requested type:
  // //Alice does for sr25519 but not for Ethereum, so asking for both fails as a whole, and
  // ed25519 knows no soft steps. The last two rows stand on either side of a limit: 2147483647 is
  // 2^31 - 1, the highest index that is not hardened.
  test.each<[string, KeyType[], boolean]>([
    [TEST_PHRASE, ['sr25519', 'ethereum', 'bitcoin'], true],
    [`  ${TEST_PHRASE.toUpperCase().replaceAll(' ', ' \n ')} `, ['sr25519'], true],
    [TEST_PHRASE.replace('junk', 'test'), ['sr25519'], false], // wrong checksum
    [TEST_PHRASE.slice(5), ['sr25519'], false],
    [TEST_PHRASE, [], false],
    ['//Alice', ['sr25519'], false], // would be everybody's account
    [`${DEV_PHRASE}//Alice`, ['sr25519'], true],
    [`${DEV_PHRASE}//Alice`, ['sr25519', 'ethereum'], false],
    [`${DEV_PHRASE}/soft`, ['ed25519'], false],
    [`${DEV_PHRASE}/m/44'/60'/0'/0/2147483647`, ['ethereum'], true],
    [`${DEV_PHRASE}/m/44'/60'/0'/0/2147483648`, ['ethereum'], false],
  ])('the phrase %j for %j: %p', async (suri, types, isGood) => {
    const check = page.ask('pri(seed.validateV2)', { suri, types });
    // A rejected request and a falsy answer both count as a refusal; this table checks the verdict
    // and not the message.
    expect(await check.then(Boolean, () => false)).toBe(isGood);
  });

  // In turn: too short, zero, above the order of the secp256k1 group, and not hexadecimal. A valid
  // key has 32 bytes and lies between 1 and that order minus 1.
  test.each(['0x00', `0x${'0'.repeat(64)}`, `0x${'f'.repeat(64)}`, `0x${'g'.repeat(64)}`])(
    '%s is no private key',
    async (suri) => {
      await expect(page.ask('pri(privateKey.validateV2)', { suri, types: ['ethereum'] })).rejects.toThrow(
        'This is not a valid private key',
      );
      // The same check again: a failure must leave the cryptography usable.
      expect(await fromPhrase(page, TEST_PHRASE, 'ethereum')).toEqual({ ethereum: EVM });
    },
  );
});

describe('backups of accounts', () => {
  const types: KeyType[] = ['sr25519', 'ed25519', 'ecdsa', 'ethereum', 'bitcoin'];

  test.each(types)('%s: file and keys come back in another wallet', async (type) => {
    const page = await openWallet();
    const address = (await fromPhrase(page, TEST_PHRASE, type))[type]!;
    // The same proof is used again on the second wallet below, since openWallet gives each wallet
    // the same master password.
    const proof = { address, password: PASSWORD };
    const { exportedJson } = await page.ask('pri(accounts.export)', proof);
    const keys = await page.ask('pri(accounts.exportPrivateKey)', proof);
    await expect(page.ask('pri(accounts.export)', { address, password: 'wrong' })).rejects.toThrow('Wrong password');

    const byFile = await openWallet();
    // The name can be read from the file before any password is given.
    expect(await byFile.ask('pri(json.account.info)', exportedJson)).toMatchObject({ name: 'New', genesisHash: '' });
    const restore = { file: exportedJson, password: PASSWORD, address: '', isAllowed: true, withMasterPassword: true };
    await byFile.ask('pri(json.restoreV2)', restore);
    // Unlike an account made from a phrase, a restored one is no master account. It is under the
    // master password at once, whatever password the file had.
    expect(await find(byFile, address)).toMatchObject({
      type,
      name: 'New',
      isMasterAccount: false,
      isMasterPassword: true,
    });
    // Equal keys show that the secret survived both encryptions, the one of the file and the one
    // of the second wallet.
    expect(await byFile.ask('pri(accounts.exportPrivateKey)', proof)).toEqual(keys);

    const { privateKey: secretKey, publicKey } = keys;
    const byKeys = await openWallet();
    const isEthereum = type === 'ethereum';
    expect(await byKeys.ask('pri(accounts.checkPublicAndSecretKey)', { publicKey, secretKey })).toEqual({
      isValid: true,
      isEthereum,
    });
    // The request says only whether the keys are Ethereum's. The wallet has to tell the other four
    // types apart by the keys themselves, which the check of the type below proves.
    await byKeys.ask('pri(accounts.create.withSecret)', {
      name: 'Key',
      isAllow: true,
      secretKey,
      publicKey,
      isEthereum,
    });
    expect(await find(byKeys, address)).toMatchObject({ type, name: 'Key' });
  });

  test.each<[KeyType, string]>([
    ['sr25519', ALICE],
    ['ethereum', EVM],
  ])('%s files go to and come from other wallets', async (type, address) => {
    const page = await openWallet();
    // The cast only satisfies the compiler: at run time the type is also 'ethereum'.
    const other = new OtherWallet({ type: type as 'sr25519' });
    // The other library gets the full Ethereum path, because EVM lies at m/44'/60'/0'/0/0 and not
    // at the root of the phrase.
    const suri = type === 'sr25519' ? `${DEV_PHRASE}//Alice` : `${TEST_PHRASE}/m/44'/60'/0'/0/0`;
    const theirs = { ...other.createFromUri(suri, { name: 'Theirs' }).toJson('their password') };
    const restore = { address, isAllowed: true, withMasterPassword: true, file: theirs };
    await expect(page.ask('pri(json.restoreV2)', { ...restore, password: 'wrong' })).rejects.toThrow('Wrong password');
    // The same request with the right password must work after the failed one, so a wrong password
    // may leave nothing behind.
    await page.ask('pri(json.restoreV2)', { ...restore, password: 'their password' });
    expect(await find(page, address)).toMatchObject({ name: 'Theirs' });

    const { exportedJson } = await page.ask('pri(accounts.export)', { address, password: PASSWORD });
    const opened = other.createFromJson(exportedJson as unknown as Parameters<typeof other.createFromJson>[0]);
    // An account read from a file starts locked, and unlock throws if the password does not fit.
    // The file is now under this wallet's password, no longer under 'their password'.
    opened.unlock(PASSWORD);
    expect(opened.address).toBe(address);
  });

  test('a file never brings another account than the one it names', async () => {
    const file = await exportAccount(`${DEV_PHRASE}//Alice`, 'old password');
    // Only the readable label of the key type changes, so the password still opens the file. The
    // mismatch shows when the key, taken as ed25519, does not lead to the named address.
    const changed = { ...file, encoding: { ...file.encoding, content: ['pkcs8', 'ed25519'] } };
    const request = { address: ALICE, password: 'old password', isAllowed: true, withMasterPassword: true };
    const page = await openWallet();
    await expect(page.ask('pri(json.restoreV2)', { ...request, file: changed })).rejects.toThrow('damaged');
    expect((await list(page)).accounts).toEqual([]);
  });

  test('a file with a foreign key never takes the place of an account that has the true one', async () => {
    const old = await exportAccount(`${DEV_PHRASE}//Alice`, 'old password');
    // The stored account has no `key` field, so it is read as a backup file with its own password.
    // The empty keyring record stands for a wallet without a master password.
    const page = openPage(createDevice({ 'keyring:quillet': '{}', 'account:0x01': JSON.stringify(old) }));
    await page.status('crypto_ready');
    // A new master password leaves accounts with their own password as they are, so Alice stays
    // under 'old password'.
    await page.ask('pri(keyring.change)', { createNew: true, newPassword: 'new' });

    const alice = (await accountFromPhrase('', 'sr25519', splitSeedPhrase(`${DEV_PHRASE}//Alice`))).secret;
    const bob = (await accountFromPhrase('', 'sr25519', splitSeedPhrase(`${DEV_PHRASE}//Bob`))).secret;
    // The public half matches the address, so comparing addresses alone would let this file
    // through. Only checking the secret half against the public one reveals Bob's key.
    const mixed = { publicKey: alice.publicKey, secretKey: bob.secretKey };
    const file = writeBackupFile('sr25519', mixed, 'known', { address: ALICE, meta: {} });
    const request = { file, address: ALICE, password: 'known', isAllowed: true, withMasterPassword: true };
    await expect(page.ask('pri(json.restoreV2)', request)).rejects.toThrow('damaged');
    // Still false means that the old entry is in place: a restored one would be under the master
    // password.
    expect(await find(page, ALICE)).toMatchObject({ isMasterPassword: false });
  });

  test('an old file that holds the seed in place of the key brings the key', async () => {
    await cryptoWaitReady();
    const seed = new Uint8Array(32).fill(1);
    const pair = sr25519PairFromSeed(seed);
    const address = encodeAddress(pair.publicKey);
    // The file holds the 32 bytes of the seed where an sr25519 secret key has 64, so the wallet
    // must expand them to the pair's key.
    const file = writeBackupFile('sr25519', { ...pair, secretKey: seed }, 'old', { address, meta: {} });
    const page = await openWallet();
    await page.ask('pri(json.restoreV2)', {
      file,
      address,
      password: 'old',
      isAllowed: true,
      withMasterPassword: true,
    });
    const { privateKey } = await page.ask('pri(accounts.exportPrivateKey)', { address, password: PASSWORD });
    expect(privateKey).toBe(u8aToHex(pair.secretKey));
  });

  test('a name that is no text does not get into the list of accounts', async () => {
    // Turning this object into text would throw, since its toString is no function.
    const meta = { name: { toString: 'x' } as unknown as string };
    const file = { ...(await exportAccount(`${DEV_PHRASE}//Alice`, 'x')), meta };
    const page = await openWallet();
    const request = { file, address: ALICE, password: 'x', isAllowed: true, withMasterPassword: true };
    await page.ask('pri(json.restoreV2)', request);
    expect(await find(page, ALICE)).toMatchObject({ name: '' });
  });

  test('a file of several accounts brings all of them or none', async () => {
    const one = await exportAccount(`${DEV_PHRASE}//Alice`, 'batch');
    const two = await exportAccount(`${DEV_PHRASE}//Bob`, 'batch');
    const damaged = { ...two, encoded: one.encoded.slice(0, 40) };
    // The list of files is encrypted once more as a whole, while each file inside keeps its own
    // encryption. Both layers use the password 'batch' here.
    const pack = (files: object[]) => ({
      ...encipher(stringToU8a(JSON.stringify(files)), ['batch-pkcs8'], 'batch'),
      accounts: files,
    });
    // Names Alice only, so Bob keeps the name 'Old' from his file.
    const accountsInfo = [{ address: ALICE, name: 'Renamed', genesisHash: '' }];
    const request = { password: 'batch', isAllowed: true, accountsInfo };
    const page = await openWallet();
    const restore = (files: object[]) => page.ask('pri(json.batchRestoreV2)', { ...request, file: pack(files) });
    // The good file comes first on purpose: had it been saved before the second one was opened,
    // Alice would be in the list.
    await expect(restore([one, damaged])).rejects.toThrow('Wrong password');
    expect((await list(page)).accounts).toEqual([]);
    await restore([one, two]);
    expect((await list(page)).accounts.map(({ name }) => name)).toEqual(['ALL', 'Renamed', 'Old']);
  });
});

describe('master password', () => {
  test('it can be changed, and every account follows', async () => {
    const page = await openWallet();
    const { sr25519: address = '' } = await fromPhrase(page, TEST_PHRASE, 'sr25519');
    const change = (oldPassword: string) =>
      page.ask('pri(keyring.change)', { createNew: false, oldPassword, newPassword: 'next' });
    expect(await change('wrong')).toEqual({ status: false, errors: ['Wrong password'] });
    expect(await change(PASSWORD)).toEqual({ status: true, errors: [] });
    // Once more, as after a reload that took the first answer with it.
    expect(await change(PASSWORD)).toEqual({ status: true, errors: [] });
    const create = (newPassword: string) => page.ask('pri(keyring.change)', { createNew: true, newPassword });
    // Creating a password that is already the master password just opens the keyring. Any other is
    // refused while a vault exists, as the last line of this test shows.
    expect(await create('next')).toEqual({ status: true, errors: [] });
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: false });
    expect(await page.ask('pri(keyring.export.mnemonic)', { address, password: 'next' })).toEqual({
      result: TEST_PHRASE,
    });
    await expect(page.ask('pri(keyring.export.mnemonic)', { address, password: PASSWORD })).rejects.toThrow(
      'Wrong password',
    );
    expect(await create('thief')).toMatchObject({ status: false });
  });

  test('a wrong password leaves an open wallet open; a locked one adds no keys', async () => {
    const page = await openWallet();
    // The key is looked up before the current one is replaced, so the failure comes before
    // anything changes.
    expect(await page.ask('pri(keyring.unlock)', { password: '' })).toEqual({
      status: false,
      errors: ['Wrong password'],
    });
    expect(await page.ask('pri(keyring.subscribe)', {})).toMatchObject({ isLocked: false });
    await page.ask('pri(keyring.lock)', {});
    await expect(fromPhrase(page, TEST_PHRASE, 'sr25519')).rejects.toThrow('Unlock the wallet first');
    // A watched account has no secret to seal, so adding it needs no open keyring. The list then
    // has two entries, this account and "ALL".
    expect(await watch(page, ALICE)).toEqual([]);
    expect((await list(page)).accounts).toHaveLength(2);
  });

  test('accounts older than the master password are listed and can be encrypted with it', async () => {
    const file = await exportAccount(`${DEV_PHRASE}//Alice`, 'old password');
    const page = openPage(createDevice({ 'keyring:quillet': '{}', 'account:0x01': JSON.stringify(file) }));
    await page.status('crypto_ready');
    expect(await find(page, ALICE)).toMatchObject({ name: 'Old', isMasterPassword: false, isExternal: false });
    await page.ask('pri(keyring.change)', { createNew: true, newPassword: 'new' });
    // The password here is the account's own. The master password is not asked for, but the
    // keyring must be open, as it is after the step before.
    const migrate = (password: string) => page.ask('pri(keyring.migrate)', { address: ALICE, password });
    expect(await migrate('wrong')).toEqual({ status: false, errors: ['Wrong password'] });
    expect(await migrate('old password')).toEqual({ status: true, errors: [] });
    expect(await find(page, ALICE)).toMatchObject({ name: 'Old', isMasterPassword: true });
    expect(await page.ask('pri(accounts.exportPrivateKey)', { address: ALICE, password: 'new' })).toBeTruthy();
  });
});

describe('the list', () => {
  test('new accounts become the current one; "ALL" is there only beside real accounts', async () => {
    const page = await openWallet();
    await fromPhrase(page, TEST_PHRASE, 'sr25519', 'ethereum');
    const { accounts, currentAddress } = await list(page);
    // The entry without a type is "ALL", which comes first.
    expect(accounts.map(({ type }) => type)).toEqual([undefined, 'sr25519', 'ethereum']);
    expect(currentAddress).toBe(accounts[1]!.address);
    // Selecting finds the account despite the lower case and stores the address in the account's
    // own spelling.
    await page.ask('pri(currentAccount.saveAddress)', { address: EVM.toLowerCase() });
    expect((await list(page)).currentAddress).toBe(EVM);
    await page.ask('pri(currentAccount.saveAddress)', { address: 'ALL' });
    await page.ask('pri(accounts.forget)', { address: EVM, lockAfter: false });
    // Of one account there is no sum.
    expect((await list(page)).currentAddress).toBe(accounts[1]!.address);
    await page.ask('pri(accounts.forget)', { address: accounts[1]!.address, lockAfter: false });
    expect(await list(page)).toEqual({ accounts: [], currentAddress: '' });
  });

  test('an account is never there twice and keeps the most that is known of it', async () => {
    const page = await openWallet();
    expect(await watch(page, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5')).toEqual([]); // Alice on Polkadot
    expect(await find(page, ALICE)).toMatchObject({ isExternal: true, isReadOnly: true });
    expect(await watch(page, ALICE)).toMatchObject([{ message: 'The wallet already has this account' }]);
    // The key joins the watched entry instead of making a second one. The name 'Watched' stays,
    // though this request says 'New'.
    await fromPhrase(page, `${DEV_PHRASE}//Alice`, 'sr25519');
    await fromPhrase(page, `${DEV_PHRASE}//Alice`, 'sr25519');
    expect((await list(page)).accounts).toHaveLength(2);
    expect(await find(page, ALICE)).toMatchObject({ isExternal: false, isMasterAccount: true, name: 'Watched' });
  });

  // In turn: empty, too short, last digit changed from 6 to 7, one capital made small, and one
  // character too many. The third and fourth have the right length and fail only by their
  // checksum.
  test.each(['', '0x12', `${EVM.slice(0, -1)}7`, EVM.replace('F', 'f'), `${ALICE}x`])(
    '%j is no address',
    async (address) => {
      expect(await watch(await openWallet(), address)).toMatchObject([{ code: 'invalidToAccount' }]);
    },
  );

  test('a long text is refused as an address without reading it', async () => {
    const page = await openWallet();
    const start = performance.now();
    // Decoding base58 takes time that grows with the square of the length, so the length has to be
    // checked first.
    expect(await watch(page, '5'.repeat(60_000))).toMatchObject([{ code: 'invalidToAccount' }]);
    expect(performance.now() - start).toBeLessThan(2000); // reading it would take five times as long
  });

  test.each<[KeyType, string, string]>([
    ['ethereum', '0x70997970C51812dc3A010C7d01b50e0d17dc79C8', '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC'],
    ['sr25519', '5D34dL5prEUaGNQtPPZ3yN5Y6BnkfXunKXXz6fo7ZJbLwRRH', '5GBNeWRhZc2jXu7D55rBimKYDk8PGk8itRYFTPfC8RJLKG5o'],
  ])('%s: each derivation gives the next free account', async (type, first, second) => {
    const page = await openWallet();
    const address = (await fromPhrase(page, type === 'ethereum' ? TEST_PHRASE : DEV_PHRASE, type))[type]!;
    await page.ask('pri(derivation.createV3)', { address });
    // The request names only the parent. The wallet picks the path, and must pass over the account
    // that the first request made.
    await page.ask('pri(derivation.createV3)', { address });
    // Leaves out "ALL" and the parent.
    const [one, two] = (await list(page)).accounts.slice(2);
    expect([one!.address, two!.address]).toEqual([first, second]);
    expect(two).toMatchObject({ parentAddress: address, isMasterAccount: false, name: `New ${two!.suri}` });
  });
});
