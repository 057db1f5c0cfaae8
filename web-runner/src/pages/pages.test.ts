import { signatureVerify } from '@polkadot/util-crypto';
import { type Address, createWalletClient, custom, verifyMessage } from 'viem';
import { siteLimits } from '@/base/siteLimits';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import { createWalletDevice, openWallet } from '../testing/openWallet';
import type { TestPage } from '../testing/testPage';

const SHOP = 'https://shop.example/cart?item=1';
const SHOP_BY_HTTP = 'http://shop.example';
const OTHER = 'https://other.example';

const payload: SignerPayloadJSON = {
  address: '',
  blockHash: `0x${'b1'.repeat(32)}`,
  blockNumber: '0x00000c00',
  era: '0x0500',
  genesisHash: `0x${'9e'.repeat(32)}`,
  method: '0x00000c616263',
  nonce: '0x0000002a',
  signedExtensions: ['CheckSpecVersion', 'CheckTxVersion', 'CheckGenesis', 'CheckMortality', 'CheckNonce'],
  specVersion: '0x000f4240',
  tip: '0x00',
  transactionVersion: '0x0000001a',
  version: 4,
};

/** A wallet with an account of each kind that the app makes. */
async function openAccounts(device = createWalletDevice()) {
  const page = await openWallet(device);
  await page.ask('pri(accounts.create.substrate.silent)', { name: 'One', isAllowed: true, types: ['sr25519'] });
  await page.ask('pri(accounts.create.substrate.silent)', { name: 'Two', isAllowed: true, types: ['sr25519'] });
  await page.ask('pri(accounts.create.substrate.silent)', { name: 'Evm', isAllowed: true, types: ['ethereum'] });
  const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
  const [, one = '', two = '', evm = ''] = accounts.map(({ address }) => address);
  return { page, one, two, evm };
}

/** The first value that is there, as soon as it is. */
async function waitFor<Value>(find: () => Promise<Value | undefined>): Promise<Value> {
  for (let count = 0; count < 400; count++) {
    const found = await find();
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  throw new Error('It has not come');
}

const nextConnection = (page: TestPage) => waitFor(async () => (await page.ask('pri(authorize.requestsV2)', {}))[0]);
const nextSigning = (page: TestPage) => waitFor(async () => (await page.ask('pri(signing.requests)', {}))[0]);
const nextEvm = (page: TestPage, kind: 'evmSignatureRequest' | 'addNetworkRequest') =>
  waitFor(async () => Object.values((await page.ask('pri(confirmations.subscribe)', {}))[kind])[0]);

const connect = (page: TestPage, kind: 'substrate' | 'evm' = 'substrate', url = SHOP) =>
  page.ask('pub(site.authorize)', { name: 'Shop', accountAuthType: kind }, url);

async function approveConnection(page: TestPage, accounts: string[]) {
  const { id } = await nextConnection(page);
  await page.ask('pri(authorize.approveV2)', { id, accounts });
}

const providerOf = (page: TestPage, origin = SHOP) => ({
  async request({ method, params }: { method: string; params?: unknown }) {
    const { result, error } = (await page.ask('evm(request)', { method, params }, origin)) as {
      result?: unknown;
      error?: { code: number; message: string };
    };
    if (error) throw Object.assign(new Error(error.message), error);
    return result;
  },
});

test('a site gets the accounts that the user gives it, with one question for all who ask, also after a restart', async () => {
  const device = createWalletDevice();
  const { page, one, two, evm } = await openAccounts(device);
  const answers = Promise.all([connect(page), connect(page)]);
  await approveConnection(page, [one]);
  expect(await answers).toEqual([true, true]);
  expect(await page.ask('pri(authorize.requestsV2)', {})).toEqual([]);

  const reopened = await openWallet(device);
  expect(await connect(reopened)).toBe(true);
  expect((await reopened.ask('pub(accounts.list)', {}, SHOP)).map(({ address }) => address)).toEqual([one]);
  expect(await reopened.ask('pub(accounts.list)', {}, OTHER)).toEqual([]);

  // Another kind of accounts is another question, and takes none of the first ones away.
  const more = connect(reopened, 'evm');
  expect(await nextConnection(reopened)).toMatchObject({
    url: SHOP,
    request: { allowedAccounts: [one] },
  });
  await approveConnection(reopened, [evm]);
  expect(await more).toBe(true);
  expect(await reopened.ask('pri(authorize.subscribe)', {})).toMatchObject({
    'shop.example': {
      accountAuthType: 'both',
      isAllowed: true,
      isAllowedMap: { [one]: true, [two]: false, [evm]: true },
    },
  });
  await reopened.ask('pri(accounts.forget)', { address: one, lockAfter: false });
  expect(await reopened.ask('pub(accounts.list)', {}, SHOP)).toMatchObject([{ address: evm }]);
});

test('the pages that a site has by http and by https know nothing of each other’s accounts', async () => {
  const { page, one, two } = await openAccounts();
  const addressesFor = async (url: string) =>
    (await page.ask('pub(accounts.list)', {}, url)).map(({ address }) => address);
  for (const [url, other, address] of [
    [SHOP, SHOP_BY_HTTP, one],
    [SHOP_BY_HTTP, SHOP, two],
    [SHOP, SHOP_BY_HTTP, one],
  ] as const) {
    const connected = connect(page, 'substrate', url);
    await approveConnection(page, [address]);
    await connected;
    expect([await addressesFor(url), await addressesFor(other)]).toEqual([[address], []]);
  }
});

test('endless names are cut, also those that are stored already', async () => {
  const device = createWalletDevice();
  const { page, one } = await openAccounts(device);
  const connected = page.ask('pub(site.authorize)', { name: 'x'.repeat(1_000_000) }, SHOP);
  await approveConnection(page, [one]);
  await connected;
  const readName = async (from: TestPage) => (await from.ask('pri(authorize.subscribe)', {}))['shop.example']?.origin;
  expect(await readName(page)).toHaveLength(siteLimits.name);

  const sites = device.local.get('sites')!;
  device.local.set('sites', sites.replace('xxx', 'x'.repeat(1_000_000)));
  device.copy.latest = null;
  expect(await readName(await openWallet(device))).toHaveLength(siteLimits.name);
  expect(device.local.get('sites')).toHaveLength(sites.length);
});

test('a blocked site hears so at once, and nothing of it waits any longer', async () => {
  const { page, one } = await openAccounts();
  const answers = [connect(page), connect(page, 'evm')].map((answer) => answer.catch((error: Error) => error.message));
  const { id } = await nextConnection(page);
  await page.ask('pri(authorize.rejectV2)', { id });
  expect(await Promise.all(answers)).toEqual(['Rejected by user', 'Site is blocked']);
  for (const url of [SHOP, SHOP_BY_HTTP]) await expect(connect(page, 'evm', url)).rejects.toThrow('Site is blocked');
  await expect(page.ask('pub(sign.raw)', { address: one, data: 'a', type: 'bytes' }, SHOP)).rejects.toThrow('blocked');
  expect(await page.ask('pri(authorize.requestsV2)', {})).toEqual([]);
});

test('a page that leaves takes its question along, unless another one waits for the same answer', async () => {
  const { page } = await openAccounts();
  const message = { message: 'pub(site.authorize)', request: { name: '', accountAuthType: 'evm' }, origin: SHOP };
  await page.send({ id: 'first', ...message });
  await page.send({ id: 'second', ...message });
  await page.ask('pri(subscription.cancel)', 'first');
  expect(await page.ask('pri(authorize.requestsV2)', {})).toHaveLength(1);
  await page.ask('pri(subscription.cancel)', 'second');
  expect(await page.ask('pri(authorize.requestsV2)', {})).toEqual([]);
});

test('a Substrate account signs what the user has read, and only for a site that may use it', async () => {
  const { page, one, two, evm } = await openAccounts();
  const connected = page.ask('pub(site.authorize)', { name: '' }, SHOP);
  await approveConnection(page, [one, evm]);
  await connected;

  const disguised = { ...payload, address: one, data: 'Log in' };
  const signed = page.ask('pub(sign.payload)', disguised, SHOP);
  const request = await nextSigning(page);
  expect(request.request.payload).not.toHaveProperty('data');
  await page.ask('pri(keyring.lock)', {});
  await expect(page.ask('pri(signing.approve.passwordV2)', { id: request.id })).rejects.toThrow('Unlock');
  await page.ask('pri(signing.approve.password)', { id: request.id, password: ' Correct horse ', savePass: true });
  expect((await signed).signature).toMatch(/^0x01[\da-f]{128}$/);

  const text = page.ask('pub(sign.raw)', { address: one, data: 'Log in', type: 'payload' }, SHOP);
  const { id } = await nextSigning(page);
  await page.ask('pri(signing.approve.passwordV2)', { id });
  expect(signatureVerify('<Bytes>Log in</Bytes>', (await text).signature, one).isValid).toBe(true);

  // An EVM account would sign what a site can shape into a payment.
  for (const address of [two, evm, 'nobody'])
    await expect(page.ask('pub(sign.payload)', { ...payload, address }, SHOP)).rejects.toThrow('not connected');
  const assetId = JSON.parse('['.repeat(60) + ']'.repeat(60)) as object;
  await expect(page.ask('pub(sign.payload)', { ...payload, address: one, assetId }, SHOP)).rejects.toThrow('nested');
});

test('an EVM site connects, signs and hears the codes that its library looks for', async () => {
  const { page, evm } = await openAccounts();
  const client = createWalletClient({ transport: custom(providerOf(page), { retryCount: 0 }) });
  expect(await client.getAddresses()).toEqual([]);
  expect(await client.getChainId()).toBe(11155111);

  const asked = client.requestAddresses();
  await approveConnection(page, [evm]);
  expect(await asked).toEqual([evm]);

  const account = evm as Address;
  const message = 'Log in\nwith ✓';
  const answer = client.signMessage({ account, message });
  const { id, payload: shown } = await nextEvm(page, 'evmSignatureRequest');
  expect(shown).toMatchObject({ type: 'personal_sign', canSign: true });
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id, isApproved: true, payload: '' } });
  expect(await verifyMessage({ address: account, message, signature: await answer })).toBe(true);

  // As a screen answers that has neither.
  const again = client.signMessage({ account, message });
  const { id: secondId } = await nextEvm(page, 'evmSignatureRequest');
  const none = { id: secondId, isApproved: true, payload: true, password: '', signature: '0x' };
  await expect(page.ask('pri(confirmations.complete)', { evmSignatureRequestExternal: none })).rejects.toThrow('fit');
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: none });
  expect(await again).toBe(await answer);

  const refused = client.signMessage({ account, message: { raw: account } }); // bytes that look like an address
  const third = await nextEvm(page, 'evmSignatureRequest');
  expect(third.payload).toMatchObject({ payload: evm });
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id: third.id, isApproved: false } });
  await expect(refused).rejects.toMatchObject({ cause: { code: 4001 } });

  await expect(client.switchChain({ id: 987654 })).rejects.toMatchObject({ code: 4902 });
  await expect(providerOf(page).request({ method: 'eth_sendRawTransaction' })).rejects.toMatchObject({ code: 4200 });
  await expect(
    providerOf(page, OTHER).request({ method: 'personal_sign', params: ['0x00', evm] }),
  ).rejects.toMatchObject({ code: 4100 });
});

test('what the user changes in the settings counts at once, and open pages hear of it', async () => {
  const { page, one, two, evm } = await openAccounts();
  const connected = page.ask('pub(site.authorize)', { name: '', accountAuthType: 'both' }, SHOP);
  await approveConnection(page, [one, two, evm]);
  await connected;
  const follow = (id: string, message: string) =>
    page.send({ id, message, request: { accountAuthType: 'substrate' }, origin: SHOP });
  await follow('accounts', 'pub(accounts.subscribe)');
  await follow('events', 'evm(events.subscribe)');
  const lastOf = (id: string) => page.answersTo(id).at(-1)?.subscription;
  const lastAccounts = () => (lastOf('accounts') as { address: string }[]).map(({ address }) => address);

  await page.ask('pri(authorize.changeSitePerSite)', { id: 'shop.example', values: { [one]: false, gone: true } });
  expect(lastAccounts()).toEqual([two]);
  await page.ask('pri(authorize.changeSitePerAccount)', { url: 'shop.example', address: evm, connectValue: false });
  expect(lastOf('events')).toEqual({ accounts: [], chainId: '0xaa36a7' });
  expect(page.answersTo('accounts')).toHaveLength(3); // the answer, its echo and the one change
  await page.ask('pri(authorize.changeSiteAll)', { connectValue: true });
  expect([lastAccounts(), lastOf('events')]).toEqual([[one, two], { accounts: [evm], chainId: '0xaa36a7' }]);

  const waiting = page.ask('pub(sign.raw)', { address: one, data: 'a', type: 'bytes' }, SHOP);
  await nextSigning(page);
  const { list } = await page.ask('pri(authorize.toggle)', 'shop.example');
  await expect(waiting).rejects.toThrow('blocked');
  expect([list['shop.example']?.isAllowed, lastAccounts()]).toEqual([false, []]);
  await page.ask('pri(authorize.changeSiteBlock)', { id: 'shop.example', connectedValue: true });
  expect(lastAccounts()).toEqual([one, two]);
  await page.ask('pri(authorize.forgetSite)', { url: 'shop.example' });
  expect([lastAccounts(), await page.ask('pri(authorize.subscribe)', {})]).toEqual([[], {}]);
});

test('a phishing site is known while the wallet is locked, and without the service by the last list', async () => {
  const device = createWalletDevice();
  const list = { allow: ['good.scam.example'], deny: ['scam.example'] };
  const service = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json(list));
  const isDenied = (page: TestPage, url: string) => page.ask('pub(phishing.redirectIfDenied)', null, url);
  const page = await openWallet(device);
  await page.ask('pri(keyring.lock)', {});
  expect(await isDenied(page, 'https://www.scam.example/?a=b')).toBe(true);
  await page.ask('mobile(storage.backup)', {}); // by then the list is on disk

  service.mockRejectedValue(new Error('offline'));
  const reopened = await openWallet(device);
  expect(await isDenied(reopened, 'http://SCAM.example.:8080')).toBe(true);
  for (const url of ['https://good.scam.example', 'https://notscam.example', 'https://shop.example/?scam.example'])
    expect(await isDenied(reopened, url)).toBe(false);
  expect(await isDenied(await openWallet(createWalletDevice()), 'https://scam.example')).toBe(false);
  service.mockRestore();
});

test('the user takes newer metadata from a site, but not the site’s word on amounts', async () => {
  const { page } = await openAccounts();
  const offered = {
    chain: 'Polkadot',
    genesisHash: '0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3',
    icon: 'polkadot',
    ss58Format: 42,
    specVersion: 1002005,
    tokenDecimals: 2,
    tokenSymbol: 'DOT',
    types: {},
  };
  for (const isTaken of [false, true]) {
    const answer = page.ask('pub(metadata.provide)', offered, SHOP);
    const { id } = await waitFor(async () => (await page.ask('pri(metadata.requests)', {}))[0]);
    await page.ask(isTaken ? 'pri(metadata.approve)' : 'pri(metadata.reject)', { id });
    expect(await answer).toBe(isTaken);
    expect(await page.ask('pub(metadata.list)', {}, SHOP)).toHaveLength(isTaken ? 1 : 0);
  }
  const known = { specVersion: 1002005, tokenDecimals: 10, ss58Format: 0 };
  expect(await page.ask('pri(metadata.get)', offered.genesisHash)).toMatchObject(known);
  const broken = { ...offered, tokenDecimals: 1.5 };
  await expect(page.ask('pub(metadata.provide)', broken, SHOP)).rejects.toThrow('in full');
});

test('a site switches on three known networks without a question, and no more', async () => {
  const { page, evm } = await openAccounts();
  const connected = connect(page, 'evm');
  await approveConnection(page, [evm]);
  await connected;
  const maps = await page.ask('pri(chainService.subscribeChainInfoMap)', {});
  const states = await page.ask('pri(chainService.subscribeChainStateMap)', {});
  const off = Object.values(maps).filter(({ slug, evmInfo }) => evmInfo && !states[slug]?.active);
  const add = (index: number) => {
    const chainId = `0x${off[index]?.evmInfo?.evmChainId.toString(16)}`;
    return providerOf(page).request({ method: 'wallet_addEthereumChain', params: [{ chainId }] });
  };
  for (const index of [0, 1, 2, 0]) expect(await add(index)).toBeNull();
  await expect(add(3)).rejects.toMatchObject({ code: 4001 });
});

test('a new network is added only when its address leads to it, and under the coin that it really has', async () => {
  const { page, evm } = await openAccounts();
  let chainId = 7;
  const node = async (_address: string, { body }: { body: string }) => {
    const { id } = JSON.parse(body) as { id: number };
    return new Response(JSON.stringify({ id, jsonrpc: '2.0', result: `0x${chainId.toString(16)}` }));
  };
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(node as typeof fetch);
  const add = (asked: number, decimals = 18) => {
    const nativeCurrency = { name: 'Play', symbol: 'PLAY', decimals };
    const offer = { chainId: asked, chainName: 'Game', rpcUrls: ['https://rpc.example'], nativeCurrency };
    return providerOf(page).request({ method: 'wallet_addEthereumChain', params: [offer] });
  };
  await expect(add(987654)).rejects.toMatchObject({ code: 4100 });
  const connected = connect(page, 'evm');
  await approveConnection(page, [evm]);
  await connected;
  await expect(add(987654)).rejects.toThrow('another network');
  await expect(add(987654, 22)).rejects.toThrow('18 decimals');

  for (const [asked, decimals, name, symbol] of [
    [987654, 18, 'Game', 'PLAY'],
    [143, 22, 'Monad', 'MON'], // as everybody knows it
  ] as const) {
    chainId = asked;
    const added = add(asked, decimals);
    const { id, payload: shown } = await nextEvm(page, 'addNetworkRequest');
    expect(shown).toMatchObject({ chainEditInfo: { name, symbol }, chainSpec: { decimals: 18 } });
    await page.ask('pri(confirmations.complete)', { addNetworkRequest: { id, isApproved: true } });
    expect(await added).toBeNull();
    expect(await providerOf(page).request({ method: 'eth_chainId' })).toBe(`0x${asked.toString(16)}`);
  }
  expect(await providerOf(page, OTHER).request({ method: 'eth_chainId' })).toBe('0xaa36a7');
  fetched.mockRestore();
});
