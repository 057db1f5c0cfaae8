import { SignClient } from '@walletconnect/sign-client';
import { verifyMessage } from 'viem';
import { startRelay } from '../../../dev/world/relay.ts';
import { openWallet } from '../testing/openWallet';
import type { TestPage } from '../testing/testPage';
import { createSilentLogger } from './silentLogger';

const PORT = 4192;

// The clients never stop by themselves: their timers must not keep the test's process alive.
for (const name of ['setTimeout', 'setInterval'] as const) {
  const begin = globalThis[name] as unknown as (...args: unknown[]) => NodeJS.Timeout;
  globalThis[name] = ((...args: unknown[]) => begin(...args).unref()) as never;
}

jest.mock('@/base/settings', () => ({
  ...jest.requireActual('@/base/settings'),
  WALLET_CONNECT_RELAY_URL: 'ws://localhost:4192',
  WALLET_CONNECT_PROJECT_ID: '0123456789abcdef0123456789abcdef',
}));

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

test('a dApp elsewhere gets in by its link, asks for signatures, and leaves', async () => {
  const relay = await startRelay(PORT);
  const dApp = await SignClient.init({
    relayUrl: `ws://localhost:${PORT}`,
    projectId: '0123456789abcdef0123456789abcdef',
    metadata: { name: 'Lamp club', description: '', url: 'https://club.example', icons: [] },
    customStoragePrefix: 'dapp',
    logger: createSilentLogger() as unknown as 'error',
    telemetryEnabled: false,
  });
  const page = await openWallet();
  await page.ask('pri(accounts.create.substrate.silent)', { name: 'One', isAllowed: true, types: ['ethereum'] });
  const { accounts } = await page.ask('pri(accounts.subscribeWithCurrentAddress)', {});
  const address = accounts.at(-1)?.address as `0x${string}`;

  const refused = await dApp.connect({ optionalNamespaces: { eip155: ethereum } });
  const refusal = refused.approval().catch((error: { code: number }) => error.code);
  await page.ask('pri(walletConnect.connect)', { uri: refused.uri! });
  await expect(page.ask('pri(walletConnect.connect)', { uri: refused.uri! })).rejects.toThrow('Pairing already exists');
  await page.ask('pri(walletConnect.session.reject)', { id: (await nextProposal(page)).id });
  expect(await refusal).toBe(5000);

  const { uri = '', approval } = await dApp.connect({ optionalNamespaces: { eip155: ethereum } });
  await page.ask('pri(walletConnect.connect)', { uri });
  const { id } = await nextProposal(page);
  await expect(page.ask('pri(walletConnect.session.approve)', { id, accounts: [] })).rejects.toThrow('account');
  await page.ask('pri(walletConnect.session.approve)', { id, accounts: [address] });
  const { topic, namespaces } = await approval();
  expect(namespaces).toMatchObject({ eip155: { accounts: [`eip155:1:${address}`], methods: ['personal_sign'] } });
  expect(await sessionsOf(page)).toMatchObject([{ topic, peer: { metadata: { name: 'Lamp club' } } }]);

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
  const declined = sign(address).catch((error: { code: number }) => error.code);
  const { id: secondId } = await nextMessage(page);
  await page.ask('pri(confirmations.complete)', { evmSignatureRequest: { id: secondId, isApproved: false } });
  expect(await declined).toBe(5000);

  const isGone = new Promise((resolve) => dApp.on('session_delete', resolve));
  await page.ask('pri(walletConnect.session.disconnect)', { topic });
  expect(await sessionsOf(page)).toEqual([]);
  await isGone;
  await relay.close();
});
