import type { Page } from '@playwright/test';
import { localWorld, substrateChains } from '../../dev/world/settings.ts';
import { reportNewcomer } from '../../journeys/newcomer.ts';
import { openEngine, readyAt } from './engine.ts';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';
import { serveBarePage } from './serveBarePage.ts';

const BARE_PORT = 4177;
const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

const transfers = [
  {
    family: 'Substrate',
    chain: 'halvernDevelopment',
    token: 'halvernDevelopment-NATIVE-HAL',
    to: '5DAAnrj7VHTznn2AWBemMuyBwZWs6FNFjdyVXUeYum3PTXFy',
    value: 1_000_000_000_000,
  },
  {
    family: 'EVM',
    chain: 'sepolia_ethereum',
    token: 'sepolia_ethereum-NATIVE-ETH',
    to: '0x00000000000000000000000000000000DeaDBeef',
    value: 1_000_000_000_000,
  },
  {
    family: 'Bitcoin',
    chain: 'btc_test',
    token: 'btc_test-NATIVE-tBTC',
    to: 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx',
    value: 20_000,
  },
] as const;

interface Account {
  substrate: string;
  evm: string;
  bitcoin: string[];
}

/** What nobody can do without who wants to show a payment: the fee, the balance, and what is to be signed. */
const bareScript = `
  import { ApiPromise, WsProvider } from '@polkadot/api';
  import { createPublicClient, http } from 'viem';
  import { sepolia } from 'viem/chains';
  import { selectUTXO, TEST_NETWORK, Address, OutScript } from '@scure/btc-signer';

  const esplora = 'http://127.0.0.1:${localWorld.bitcoinPort}';
  const get = async (path) => (await fetch(esplora + path)).json();
  const client = createPublicClient({ chain: sepolia, transport: http('http://127.0.0.1:${localWorld.evmPort}') });

  ApiPromise.create({ provider: new WsProvider('ws://127.0.0.1:${substrateChains.halvernDevelopment.port}') }).then((api) => {
    window.pay = {
      async Substrate({ substrate }, { to, value }) {
        const transfer = api.tx.balances.transferKeepAlive(to, value);
        await Promise.all([transfer.paymentInfo(substrate), api.query.system.account(substrate)]);
        await transfer.signAsync(substrate, { signer: { signPayload: async () => ({ id: 1, signature: '0x01' + '00'.repeat(64) }) } });
      },
      async EVM({ evm }, { to, value }) {
        await Promise.all([
          client.prepareTransactionRequest({ account: evm, to, value: BigInt(value) }),
          client.getBalance({ address: evm }),
        ]);
      },
      async Bitcoin({ bitcoin }, { to, value }) {
        const [rates, ...lists] = await Promise.all([
          get('/fee-estimates'), ...bitcoin.map((address) => get('/address/' + address + '/utxo'))]);
        const inputs = lists.flatMap((coins, index) => coins.map(({ txid, vout, value: amount }) => {
          const script = OutScript.encode(Address(TEST_NETWORK).decode(bitcoin[index]));
          return { txid, index: vout, witnessUtxo: { script, amount: BigInt(amount) },
            ...(bitcoin[index].startsWith('tb1p') && { tapInternalKey: script.slice(2) }) };
        }));
        selectUTXO(inputs, [{ address: to, amount: BigInt(value) }], 'default', { changeAddress: bitcoin[1],
          feePerByte: BigInt(rates[3]), createTx: false, network: TEST_NETWORK, disableScriptCheck: true, allowLegacyWitnessUtxo: true });
      },
    };
    window.readyAt = performance.now();
  });`;

interface BarePage {
  pay: Record<string, (account: Account, transfer: object) => Promise<void>>;
}

const payBare = (page: Page, account: Account, transfer: (typeof transfers)[number]) =>
  page.evaluate(
    async ([payer, wanted]) => {
      const start = performance.now();
      await (window as unknown as BarePage).pay[wanted.family]?.(payer, wanted);
      return performance.now() - start;
    },
    [account, transfer] as const,
  );

interface EnginePage {
  ask: (message: string, request: unknown) => Promise<unknown>;
  /** Settles with the id of the next question that waits for the user. */
  nextQuestion: () => Promise<string>;
}

/** Lets the page ask the engine, and hear of the questions in its three queues. */
const listen = () => {
  const channel = (window as unknown as { ReactNativeWebView: { postMessage: (text: string) => void } })
    .ReactNativeWebView;
  const pass = channel.postMessage;
  const answers = new Map<string, { resolve: (value: unknown) => void; reject: (error: Error) => void }>();
  let report: ((id: string) => void) | undefined;
  channel.postMessage = (text) => {
    pass(text);
    const { id, response, error } = JSON.parse(text) as { id: string; response?: unknown; error?: string };
    const question = id.startsWith('queue') && /"id":"(\d+\.\d+)"/.exec(text)?.[1];
    if (question) report?.(question);
    if (error) answers.get(id)?.reject(new Error(error));
    else if (response !== undefined) answers.get(id)?.resolve(response);
  };
  const feeds = ['pri(signing.requests)', 'pri(confirmations.subscribe)', 'pri(confirmationsBitcoin.subscribe)'];
  for (const message of feeds) window.postMessage({ id: `queue ${message}`, message, request: {} }, '*');
  const page: EnginePage = {
    ask: (message, request) =>
      new Promise((resolve, reject) => {
        const id = `bench-${Math.random()}`;
        answers.set(id, { resolve, reject });
        window.postMessage({ id, message, request }, '*');
      }),
    nextQuestion: () => new Promise((resolve) => (report = resolve)),
  };
  Object.assign(window, page);
};

const ask = async <Answer>(page: Page, message: string, request: unknown) =>
  (await page.evaluate(async ([type, data]) => (window as unknown as EnginePage).ask(type, data), [
    message,
    request,
  ] as const)) as Answer;

/** From the request to the question in the popup's queue. The user then says no. */
const payWithEngine = (page: Page, from: string, { chain, token, to, value }: (typeof transfers)[number]) =>
  page.evaluate(
    async (request) => {
      const { ask: send, nextQuestion } = window as unknown as EnginePage;
      const start = performance.now();
      const answer = send('pri(accounts.transfer)', request);
      const failure = answer.then((early) => Promise.reject(new Error(JSON.stringify(early))));
      const id = await Promise.race([nextQuestion(), failure]);
      const time = performance.now() - start;
      const no = { id, isApproved: false };
      failure.catch(() => undefined);
      await Promise.any([
        send('pri(signing.cancel)', { id }),
        send('pri(confirmations.complete)', { evmSendTransactionRequest: no }),
        send('pri(confirmationsBitcoin.complete)', { bitcoinSendTransactionRequest: no }),
      ]);
      await answer;
      return time;
    },
    { from, to, networkKey: chain, chain, tokenSlug: token, value: String(value), transferAll: false },
  );

async function createAccount(page: Page): Promise<Account> {
  await ask(page, 'pri(keyring.change)', { createNew: true, newPassword: 'correct horse' });
  const types = ['sr25519', 'ethereum'];
  const own = { name: 'Ada', suri: PHRASE, isAllowed: true, types };
  const made = await ask<{ sr25519: string; ethereum: string }>(page, 'pri(accounts.create.suriV2)', own);
  const { addressMap } = await ask<{ addressMap: Record<'btc_legacy' | 'btc_segwit' | 'btc_taproot', string> }>(
    page,
    'pri(accounts.create.btc)',
    { name: 'Ada', seed: PHRASE },
  );
  const bitcoin = [addressMap.btc_legacy, addressMap.btc_segwit, addressMap.btc_taproot];
  await reportNewcomer(made.sr25519, made.ethereum, bitcoin);
  return { substrate: made.sr25519, evm: made.ethereum, bitcoin };
}

export const measureTransfers: Measurement = async (browser) => {
  await serveBarePage(bareScript, BARE_PORT);
  return onSlowPhone(browser, async (page) => {
    await openEngine(page);
    await readyAt(page);
    await page.evaluate(listen);
    const account = await createAccount(page);
    const bare = await page.context().newPage();
    await bare.goto(`http://localhost:${BARE_PORT}`);
    const session = await page.context().newCDPSession(bare);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await readyAt(bare);

    const rows = [];
    for (const transfer of transfers) {
      const from = { Substrate: account.substrate, EVM: account.evm, Bitcoin: account.bitcoin[1]! }[transfer.family];
      const destChain = transfer.chain;
      const most = { address: from, networkKey: destChain, token: transfer.token, isXcmTransfer: false, destChain };
      // As the screen does it: by then chain and metadata are there.
      await ask(page, 'pri(transfer.getMaxTransferable)', most);
      await payBare(bare, account, transfer);
      rows.push({
        what: `transfer: request to the question in the queue, ${transfer.family}`,
        unit: 'ms' as const,
        goal: 1.3,
        value: await medianOf(9, () => payWithEngine(page, from, transfer)),
        bare: await medianOf(9, () => payBare(bare, account, transfer)),
      });
    }
    return rows;
  });
};
