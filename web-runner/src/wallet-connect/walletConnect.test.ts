import { SignClient } from '@walletconnect/sign-client';
import { verifyMessage } from 'viem';
import { startRelay } from '../../../dev/world/relay.ts';
import { createWalletDevice, openWallet } from '../testing/openWallet';
import type { TestPage } from '../testing/testPage';
import { createSilentLogger } from './silentLogger';

const PORT = 4192;

// The clients never stop by themselves. Their timers must neither keep the test's process alive nor go on after the tests:
// clients that look for a relay that is gone would take all the time of a processor.
let areTestsOver = false;
for (const name of ['setTimeout', 'setInterval'] as const) {
  const begin = globalThis[name] as unknown as (run: () => void, ...rest: unknown[]) => NodeJS.Timeout;
  globalThis[name] = ((run: () => void, ...rest: unknown[]) =>
    begin(() => areTestsOver || run(), ...rest).unref()) as never;
}

jest.mock('@/base/settings', () => ({
  ...jest.requireActual('@/base/settings'),
  WALLET_CONNECT_RELAY_URL: 'ws://localhost:4192',
  WALLET_CONNECT_PROJECT_ID: '0123456789abcdef0123456789abcdef',
}));

// The wallet's time limits, a twentieth as long.
jest.mock('@/base/within', () => {
  const { within } = jest.requireActual<typeof import('@/base/within')>('@/base/within');
  return { within: (limit: number, promise: Promise<unknown>) => within(limit / 20, promise) };
});

const ethereum = { chains: ['eip155:1', 'eip155:424242'], methods: ['personal_sign', 'eth_sign'], events: [] };

async function waitFor<Value>(find: () => Promise<Value | undefined>): Promise<Value> {
  for (let count = 0; count < 1000; count++) {
    const found = await find();
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  throw new Error('It has not come');
}

const proposalsOf = (page: TestPage) => page.ask('pri(walletConnect.requests.connect.subscribe)', {});
const sessionsOf = (page: TestPage) => page.ask('pri(walletConnect.session.subscribe)', {});
const nextProposal = (page: TestPage) => waitFor(async () => (await proposalsOf(page))[0]);
const nextMessage = (page: TestPage) =>
  waitFor(async () => Object.values((await page.ask('pri(confirmations.subscribe)', {})).evmSignatureRequest)[0]);

const openDApp = (name: string, url = `https://${name}.example`) =>
  SignClient.init({
    relayUrl: `ws://localhost:${PORT}`,
    projectId: '0123456789abcdef0123456789abcdef',
    metadata: { name, description: '', url, icons: [] },
    customStoragePrefix: name,
    logger: createSilentLogger() as unknown as 'error',
    telemetryEnabled: false,
  });
type DApp = Awaited<ReturnType<typeof openDApp>>;

async function createAccount(page: TestPage): Promise<`0x${string}`> {
  await page.ask('pri(accounts.create.substrate.silent)', { name: 'One', isAllowed: true, types: ['ethereum'] });
  const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
  return accounts.at(-1)?.address as `0x${string}`;
}

/** The dApp's way in; `outcome` is the session, or the wallet's refusal. */
async function propose(dApp: DApp, page: TestPage, more: object = {}) {
  const { uri = '', approval } = await dApp.connect({ optionalNamespaces: { eip155: ethereum }, ...more });
  const outcome = approval().catch((error: unknown) => error);
  await page.ask('pri(walletConnect.connect)', { uri });
  return { uri, outcome: outcome as Promise<{ topic: string; namespaces: object }> };
}

/** Where the client of a wallet keeps itself. */
const walletsClient = globalThis as { _walletConnectCore_?: DApp['core']; _walletConnectCore__count?: number };

/** A page takes its client along; here it would live on, and serve the next page, too. */
async function endClient(): Promise<void> {
  const { relayer } = walletsClient._walletConnectCore_!;
  relayer.transportOpen = async () => undefined;
  await relayer.transportClose();
  delete walletsClient._walletConnectCore_;
  delete walletsClient._walletConnectCore__count;
}

let relay: Awaited<ReturnType<typeof startRelay>>;
beforeAll(async () => {
  relay = await startRelay(PORT);
});
afterEach(endClient);
afterAll(() => {
  areTestsOver = true;
  return relay.close();
});

test('a dApp elsewhere gets in by its link, asks for signatures, and leaves', async () => {
  const dApp = await openDApp('club');
  const page = await openWallet();
  const address = await createAccount(page);

  const refused = await propose(dApp, page);
  await expect(page.ask('pri(walletConnect.connect)', { uri: refused.uri })).rejects.toThrow('Pairing already exists');
  const endless = `${refused.uri}&methods=[${'x'.repeat(2000)}]`;
  await expect(page.ask('pri(walletConnect.connect)', { uri: endless })).rejects.toThrow('not a WalletConnect link');
  await page.ask('pri(walletConnect.session.reject)', { id: (await nextProposal(page)).id });
  expect(await refused.outcome).toMatchObject({ code: 5000 });

  const { outcome } = await propose(dApp, page);
  const { id } = await nextProposal(page);
  await expect(page.ask('pri(walletConnect.session.approve)', { id, accounts: [] })).rejects.toThrow('account');
  await page.ask('pri(walletConnect.session.approve)', { id, accounts: [address] });
  const { topic, namespaces } = await outcome;
  expect(namespaces).toMatchObject({ eip155: { accounts: [`eip155:1:${address}`], methods: ['personal_sign'] } });
  expect(await sessionsOf(page)).toMatchObject([{ topic, peer: { metadata: { name: 'club' } } }]);

  const sign = (account: string) =>
    dApp.request<`0x${string}`>({
      topic,
      chainId: 'eip155:1',
      request: { method: 'personal_sign', params: ['0x6c616d70', account] },
    });
  const signature = sign(address);
  const question = await nextMessage(page);
  expect(question.id).toMatch(/^wallet-connect\.\d+\.\d+$/);
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id: question.id, isApproved: true } });
  expect(await verifyMessage({ address, message: 'lamp', signature: await signature })).toBe(true);
  await expect(sign(`0x${'12'.repeat(20)}`)).rejects.toMatchObject({ code: 5103 });
  const { crypto } = dApp.core;
  const encode = crypto.encode.bind(crypto);
  crypto.encode = (to, payload, options) =>
    encode(to, JSON.parse(JSON.stringify(payload).replace(/(?<="expiryTimestamp":)\d+/, '1')), options);
  await expect(sign(address)).rejects.toMatchObject({ code: 8000 });
  crypto.encode = encode;
  const declined = sign(address).catch((error: { code: number }) => error.code);
  const { id: secondId } = await nextMessage(page);
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id: secondId, isApproved: false } });
  expect(await declined).toBe(5000);

  const isGone = new Promise((resolve) => dApp.on('session_delete', resolve));
  await page.ask('pri(walletConnect.session.disconnect)', { topic });
  expect(await sessionsOf(page)).toEqual([]);
  await isGone;
});

test.each([
  ['no web address', {}, 'quillet://home'],
  ['too much to say', { sessionProperties: { junk: 'x'.repeat(20_000) } }, undefined],
])('nobody is asked about a dApp with %s', async (name, more, url) => {
  const page = await openWallet();
  const { outcome } = await propose(await openDApp(name, url), page, more);
  expect(await outcome).toHaveProperty('code');
  expect(await proposalsOf(page)).toEqual([]);
});

test('a session ends that was refused before the line was back', async () => {
  const page = await openWallet();
  const address = await createAccount(page);
  const dApp = await openDApp('slow');
  const { outcome } = await propose(dApp, page);
  const { id } = await nextProposal(page);
  const { relayer } = walletsClient._walletConnectCore_!;
  const request = relayer.request.bind(relayer);
  const line = Promise.withResolvers<void>();
  relayer.request = (call) => line.promise.then(() => request(call));
  await expect(page.ask('pri(walletConnect.session.approve)', { id, accounts: [address] })).rejects.toThrow('too long');
  await page.ask('pri(walletConnect.session.reject)', { id });
  const isGone = new Promise((resolve) => dApp.on('session_delete', resolve));
  line.resolve();
  expect(await outcome).toHaveProperty('topic');
  await isGone;
  expect(await sessionsOf(page)).toEqual([]);
});

test('nobody is asked again for what they have signed when the app ends right after it', async () => {
  const device = createWalletDevice();
  const page = await openWallet(device);
  const address = await createAccount(page);
  const dApp = await openDApp('once');
  const { outcome } = await propose(dApp, page);
  await page.ask('pri(walletConnect.session.approve)', { id: (await nextProposal(page)).id, accounts: [address] });
  const { topic } = await outcome;
  const sign = (message: string) =>
    dApp.request({ topic, chainId: 'eip155:1', request: { method: 'personal_sign', params: [message, address] } });

  const signature = sign('0x6f6e65');
  const { id } = await nextMessage(page);
  // Already there: the relay has delivered it, and will not do so again.
  expect([...device.large.values()].join()).toContain('0x6f6e65');
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id, isApproved: true } });
  await signature;
  await waitFor(async () => device.local.get('walletConnect')?.includes('"answers":[]'));
  const left = { ...device, local: new Map(device.local), large: new Map(device.large) };
  await endClient();

  const later = await openWallet(left);
  sign('0x74776f').catch(() => undefined);
  await nextMessage(later);
  const { evmSignatureRequest } = await later.ask('pri(confirmations.subscribe)', {});
  expect(Object.values(evmSignatureRequest)).toMatchObject([{ payload: { payload: '0x74776f' } }]);
});

const sizeOf = (texts: Iterable<unknown>) => [...texts].reduce<number>((sum, text) => sum + String(text).length, 0);

test('what a dApp sends fills neither the room of the keys nor the database, and ends no session', async () => {
  const device = createWalletDevice();
  const page = await openWallet(device);
  const address = await createAccount(page);
  const dApp = await openDApp('flood');
  const { outcome } = await propose(dApp, page);
  await page.ask('pri(walletConnect.session.approve)', { id: (await nextProposal(page)).id, accounts: [address] });
  const { topic } = await outcome;

  const junk = 'x'.repeat(30_000);
  const namespaces = { eip155: { accounts: [`eip155:1:${address}`], methods: [junk], events: [] } };
  const requests = [
    ['wc_sessionRequest', { chainId: 'eip155:1', request: { method: 'personal_sign', params: [junk] } }],
    ['wc_sessionUpdate', { namespaces }],
    ['wc_sessionAuthenticate', { requester: { publicKey: '12'.repeat(32) }, junk }],
    ['wc_sessionEvent', { chainId: 'eip155:1', event: { name: junk, data: 1 } }],
  ] as const;
  for (let count = 0; count < 60; count++) {
    const [method, params] = requests[count % requests.length]!;
    const message = await dApp.core.crypto.encode(topic, {
      id: Date.now() * 1000 + count,
      jsonrpc: '2.0',
      method,
      params,
    });
    await dApp.core.relayer.publish(topic, message, { ttl: 300, tag: 1108 });
  }
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(sizeOf(device.local.values())).toBeLessThan(20_000);
  expect(sizeOf(device.large.values())).toBeLessThan(1_000_000);

  // As wallets were that kept all of it in the records.
  await endClient();
  device.large.clear();
  device.local.set('walletConnect:wc@2:core:0.3//messages', JSON.stringify({ [topic]: { junk } }));
  const later = await openWallet(device);
  expect(sizeOf(device.local.values())).toBeLessThan(20_000);
  const signature = dApp.request({
    topic,
    chainId: 'eip155:1',
    request: { method: 'personal_sign', params: ['0x6c616d70', address] },
  });
  const { id } = await nextMessage(later);
  await later.ask('pri(confirmations.complete)', { evmSignatureRequest: { id, isApproved: true } });
  expect(await signature).toMatch(/^0x/);
}, 60_000);
