import { COMMON_ASSETS } from '@/chain-registry/wellKnown';
import type { SwapRequest } from '@/core/messages/records/swap';
import { createNetworks } from '../chains/networks';
import type { Connections } from '../connections/connections';
import type { StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { constant } from '../state/observable';
import { openRecords } from '../storage/records';
import { createSources } from '../transactions/sources';
import type { Order, Transactions } from '../transactions/transactions';
import type { Transfers } from '../transfers/transfers';
import { createSwaps } from './swaps';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const BOB = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const DEPOSIT = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const { ETH_SEPOLIA: ETH, USDC_SEPOLIA: USDC, PDOT } = COMMON_ASSETS;

const request = (from: string = USDC, fromAmount = '60000000'): SwapRequest => ({
  address: ADA,
  pair: { slug: `${from}___${PDOT}`, from, to: PDOT },
  fromAmount,
  slippage: 0.01,
  recipient: BOB,
});

const quote = {
  type: 'REGULAR',
  srcAsset: { chain: 'Ethereum', asset: 'USDC' },
  destAsset: { chain: 'Polkadot', asset: 'DOT' },
  depositAmount: '60000000',
  egressAmount: '119680000000',
  includedFees: [{ type: 'EGRESS', chain: 'Polkadot', asset: 'DOT', amount: '200000000' }],
  estimatedPrice: '0.2',
};

/** The service as the test wants it, and an account with 1 ETH and 100 USDC. */
async function createWorld({ isReadOnly = false } = {}) {
  const service = {
    quote: { status: 200, body: [quote] as unknown },
    channel: { status: 201, body: { id: '7-Ethereum-1', depositAddress: DEPOSIT } as unknown },
    opened: [] as Record<string, unknown>[],
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    if (init?.method === 'POST') service.opened.push(JSON.parse(init.body as string) as Record<string, unknown>);
    const { status, body } = (address as string).includes('/v2/quote') ? service.quote : service.channel;
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });

  const copy = { read: async () => null, write: async () => undefined };
  const storage = {
    length: 0,
    key: () => null,
    getItem: () => null,
    setItem: () => undefined,
    removeItem: () => undefined,
  };
  const networks = createNetworks(await openRecords(storage, copy, () => undefined));
  const keyring = {
    find: () => ({ address: ADA, type: 'ethereum' }) as StoredAccount,
    recordOf: () => ({ address: ADA, name: '', isReadOnly }),
  } as Partial<Keyring> as Keyring;
  const areas = { keyring, networks: () => networks, connections: () => ({}) as Connections };
  const orders: Order[] = [];
  const swaps = createSwaps({
    ...areas,
    networkModes: { ethereum: 'testnet', bitcoin: 'testnet' },
    sources: {
      ...createSources(areas),
      readFunds: async ({ asset, coin }) => {
        const inCoin = { free: 10n ** 18n, locked: 0n };
        const token = asset === coin ? inCoin : { free: 100_000_000n, locked: 0n };
        return { coin: inCoin, token, coinMinimum: 0n, tokenMinimum: 0n, needsAccount: false };
      },
    },
    transfers: {} as Transfers,
    transactions: {
      own: constant([]),
      readFee: async () => 10n ** 15n,
      async submit(_id: string, order: Order) {
        orders.push(order);
        return { id: '1', errors: [], warnings: [] };
      },
    } as Partial<Transactions> as Transactions,
  });

  /** Goes as far as the popup. */
  async function swap(wanted = request(), later: () => void = () => undefined) {
    const { process, quote: answer } = await swaps.plan(wanted);
    const selected = answer.optimalQuote!;
    const { address, recipient = '' } = wanted;
    const reasons = await swaps.validate({ address, process, selectedQuote: selected, recipient });
    later();
    const step = { process, currentStep: 1, quote: selected, address, slippage: 0.01, recipient };
    return { reasons: reasons.map(({ message }) => message), step, answer: await swaps.step('1', step) };
  }
  return { service, swaps, orders, swap };
}

afterEach(() => jest.restoreAllMocks());

const errorsOf = ({ errors }: { errors: { message: string }[] }) => errors.map(({ message }) => message);
const NO_QUOTE = 'No swap quote found. Adjust your amount or try again later';

test('the deposit that was quoted goes to the address that was opened for it, and can only come back', async () => {
  const { service, orders, swap } = await createWorld();
  const { reasons, answer } = await swap();
  expect([reasons, errorsOf(answer)]).toEqual([[], []]);
  const [, token] = USDC.split('USDC-');
  expect(orders).toMatchObject([
    {
      chain: 'sepolia_ethereum',
      call: { to: token, value: 0n, data: expect.stringMatching(/^0xa9059cbb0+70997970.*3938700$/i) as string },
      spends: { token: USDC, amount: 60_000_000n },
      to: BOB,
      data: {
        slippage: 0,
        depositChannelId: '7-Ethereum-1',
        quote: { rate: expect.closeTo(11.968 / 60, 15) as number },
      },
    },
  ]);
  // 0.2 DOT for a dollar: 2,000 of its smallest units for one of the dollar's.
  const fillOrKillParams = { refundAddress: ADA, minPriceX128: (2000n << 128n).toString() };
  expect(service.opened).toMatchObject([{ destAddress: BOB, amount: '60000000', fillOrKillParams }]);
});

test.each([
  ['for another token', [{ ...quote, destAsset: { chain: 'Ethereum', asset: 'ETH' } }]],
  ['for another amount', [{ ...quote, depositAmount: '6000000' }]],
  ['that brings nothing', [{ ...quote, egressAmount: '0' }]],
  ['that is no whole number', [{ ...quote, egressAmount: '1.5' }]],
  ['without a price', [{ ...quote, estimatedPrice: null }]],
  ['with an endless price', [{ ...quote, estimatedPrice: '1e5000000' }]],
  ['with endless fees', [{ ...quote, includedFees: Array(100).fill(quote.includedFees[0]) }]],
  ['whose price would bring less', [{ ...quote, estimatedPrice: '0.19' }]],
  ['that is no quote', '<html>'],
  ['of another kind', [{ ...quote, type: 'DCA' }]],
])('an answer %s is none', async (_, body) => {
  const { service, swaps } = await createWorld();
  service.quote.body = body;
  const answer = await swaps.plan(request());
  expect(answer).toMatchObject({ quote: { quotes: [], error: { message: NO_QUOTE } } });
  expect(answer.process.steps.map(({ type }) => type)).toEqual(['DEFAULT', 'SWAP']);
  expect(answer.quote.aliveUntil).toBeGreaterThan(Date.now());
});

test.each([
  [
    'below minimum swap amount (1000000000000000)',
    'Amount too low. Increase your amount above 0.001 ETH and try again',
  ],
  ['above maximum swap amount (5000000000000000000)', 'Amount too high. Lower your amount below 5 ETH and try again'],
  ['invalid request', 'This swap pair is not supported'],
])('a refusal, "%s", is explained to the user', async (reason, message) => {
  const { service, swaps } = await createWorld();
  service.quote = { status: 400, body: { message: `expected amount is ${reason}` } };
  expect((await swaps.quote(request(ETH, '400000000000000'))).error?.message).toBe(message);
});

test('a service that is busy says nothing about the pair, and is asked again sooner than after a quote', async () => {
  const { service, swaps } = await createWorld();
  const { aliveUntil } = await swaps.quote(request());
  service.quote = { status: 429, body: { message: 'Too many requests' } };
  const answer = await swaps.quote(request());
  expect(answer.error?.message).toBe(NO_QUOTE);
  expect(answer.aliveUntil).toBeLessThan(aliveUntil);
});

test.each([
  ['an address of another chain', { id: '7', depositAddress: BOB }],
  ['no address', { id: '7' }],
  ['a place with an endless name', { id: '7'.repeat(1_000), depositAddress: DEPOSIT }],
])('nothing is paid to %s', async (_, body) => {
  const { service, orders, swap } = await createWorld();
  service.channel.body = body;
  expect(errorsOf((await swap()).answer)).toEqual([NO_QUOTE]);
  expect(orders).toEqual([]);
});

test('what has changed since the quote counts: no place for a deposit is opened that would be lost', async () => {
  const { service, orders, swap } = await createWorld();
  const { answer } = await swap(request(), () => {
    service.quote = { status: 400, body: { message: 'expected amount is below minimum swap amount (70000000)' } };
  });
  expect(errorsOf(answer)).toEqual(['Amount too low. Increase your amount above 70 USDC and try again']);
  expect([service.opened, orders]).toEqual([[], []]);
});

test('only quotes of this engine are carried out, each swap once at a time', async () => {
  const { step: older } = await (await createWorld()).swap(); // the page was reloaded
  const { service, swaps, orders, swap } = await createWorld();
  const { step } = await swap();
  const better = { ...step, quote: { ...step.quote, rate: 1 } };
  for (const unknown of [older, better]) expect(errorsOf(await swaps.step('1', unknown))).toEqual(['Quote timeout']);
  expect(errorsOf(await swaps.step('1', { ...step, currentStep: 2 }))).toHaveLength(1);

  const answers = await Promise.all([swaps.step('1', step), swaps.step('1', step), swaps.step('1', step)]);
  expect(answers.flatMap(errorsOf)).toHaveLength(2);
  expect([service.opened.length, orders.length]).toEqual([2, 2]);
});

test.each([
  ['more than there is', request(USDC, '100000001'), 'You must deposit more funds to swap'],
  [
    'all of the coin that pays the fee',
    request(ETH, `1${'0'.repeat(18)}`),
    'You cannot swap all your balance. Lower your amount and try again',
  ],
  ['to an address of the wrong kind', { ...request(), recipient: ADA }, 'Invalid recipient'],
])('refused before the user is asked: %s', async (_, wanted, message) => {
  const { service, orders, swap } = await createWorld();
  const [asset, estimatedPrice] = wanted.pair.from === ETH ? ['ETH', '500'] : ['USDC', '0.2'];
  const srcAsset = { chain: 'Ethereum', asset };
  service.quote.body = [{ ...quote, srcAsset, estimatedPrice, depositAmount: wanted.fromAmount }];
  const { reasons, answer } = await swap(wanted);
  expect([reasons, errorsOf(answer), orders]).toEqual([[message], [message], []]);
});

test('a watch-only account does not get as far as the popup', async () => {
  const { orders, swap } = await createWorld({ isReadOnly: true });
  const message = 'The account you are using is watch-only, you cannot send assets with it';
  expect((await swap()).reasons).toEqual([message]);
  expect(orders).toEqual([]);
});
