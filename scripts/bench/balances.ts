import type { Browser, Page } from '@playwright/test';
import { localWorld, substrateChains } from '../../dev/world/settings.ts';
import type { Balances } from '../../src/core/messages/records/balances.ts';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';
import { serveBarePage } from './serveBarePage.ts';

const BARE_PORT = 4175;
const ENGINE = 'http://localhost:9135/site/index.html?platform=android';

const substrateAddress = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const evmAddress = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const chains = ['halvernDevelopment-', 'sepolia_ethereum-'];

/** The same balances with the libraries that one would normally use. */
const bareScript = `
  import { ApiPromise, WsProvider } from '@polkadot/api';
  import { createPublicClient, erc20Abi, http } from 'viem';
  import { sepolia } from 'viem/chains';

  async function readSubstrate() {
    const api = await ApiPromise.create({ provider: new WsProvider('ws://127.0.0.1:${substrateChains.halvernDevelopment.port}') });
    const { system, assets } = api.query;
    await new Promise((resolve) => api.queryMulti([
      [system.account, '${substrateAddress}'],
      ...[1, 2, 3, 4, 5].map((id) => [assets.account, [id, '${substrateAddress}']]),
    ], resolve));
  }

  async function readEvm() {
    const client = createPublicClient({ chain: sepolia, transport: http('http://127.0.0.1:${localWorld.evmPort}') });
    const tokens = ['0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238', '0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0',
      '0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512'];
    await Promise.all([
      client.getBalance({ address: '${evmAddress}' }),
      client.multicall({ contracts: tokens.map((address) => (
        { address, abi: erc20Abi, functionName: 'balanceOf', args: ['${evmAddress}'] })) }),
    ]);
  }

  Promise.all([readSubstrate(), readEvm()]).then(() => { window.balancesAt = performance.now(); });`;

const balancesAt = async (page: Page) => {
  const handle = await page.waitForFunction(() => (window as unknown as { balancesAt?: number }).balancesAt);
  return Number(await handle.jsonValue());
};

/** Acts as the app: opens the feed of balances as soon as it may, and notes when the local chains have reported. */
const watchFeed = (prefixes: string[]) => {
  const state = window as unknown as { balancesAt?: number; isReady?: boolean };
  const send = (id: string, message: string, request: unknown) => window.postMessage({ id, message, request }, '*');
  function look(details: Balances['details']) {
    const items = Object.values(details)
      .flatMap((tokens) => Object.values(tokens))
      .filter(({ tokenSlug }) => prefixes.some((prefix) => tokenSlug.startsWith(prefix)));
    if (items.length > 0 && items.every((item) => item.state === 'ready')) state.balancesAt ??= performance.now();
  }
  Object.assign(window, {
    ReactNativeWebView: {
      postMessage(text: string) {
        const { id, response, subscription } = JSON.parse(text) as {
          id: string;
          response?: { status?: string };
          subscription?: Balances;
        };
        if (response?.status === 'require_restore') send('restore', 'mobile(storage.restore)', {});
        if (response?.status === 'crypto_ready') {
          state.isReady = true;
          send('balances', 'pri(balance.getSubscription)', {});
        }
        if (id === 'balances' && subscription) look(subscription.details);
      },
    },
  });
};

async function openEngine(page: Page): Promise<void> {
  await page.addInitScript(watchFeed, chains);
  await page.goto(ENGINE);
  await page.waitForFunction(() => (window as unknown as { isReady?: boolean }).isReady);
  await page.evaluate(
    ([substrate, evm]) => {
      const add = (address: string | undefined, isEthereum: boolean) => {
        const request = { address, isEthereum, genesisHash: '', name: '', isAllowed: true, isReadOnly: true };
        window.postMessage({ id: `add-${address}`, message: 'pri(accounts.create.externalV2)', request }, '*');
      };
      add(substrate, false);
      add(evm, true);
    },
    [substrateAddress, evmAddress],
  );
  await balancesAt(page);
  // From here on it is a wallet's usual start.
  await page.reload();
}

const timeToBalances = (browser: Browser, open: (page: Page) => Promise<unknown>) =>
  medianOf(5, () =>
    onSlowPhone(browser, async (page) => {
      await open(page);
      return balancesAt(page);
    }),
  );

export const measureBalances: Measurement = async (browser) => {
  await serveBarePage(bareScript, BARE_PORT);
  return [
    {
      what: 'balances: page load to those of two chains',
      unit: 'ms',
      goal: 1.2,
      value: await timeToBalances(browser, openEngine),
      bare: await timeToBalances(browser, (page) => page.goto(`http://localhost:${BARE_PORT}`)),
    },
  ];
};
