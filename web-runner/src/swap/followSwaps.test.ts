import type { AssetRegistry } from '@/chain-registry/types';
import type { SwapTxData } from '@/core/messages/records/swap';
import { createState } from '../state/observable';
import type { OwnTransaction } from '../transactions/ownTransactions';
import { followSwaps } from './followSwaps';
import type { SwapEnd } from './provider';

const data = {
  quote: { pair: { slug: '', from: 'HDX', to: 'USDT' }, fromAmount: '500000', rate: 1 },
  slippage: 0.03,
  provider: { id: 'HYDRADX_TESTNET', name: '' },
} as SwapTxData;

const entry = (changes: Partial<OwnTransaction['item']> = {}) =>
  ({
    item: {
      type: 'swap',
      transactionId: '1',
      status: 'processing',
      blockNumber: 7,
      time: Date.now(),
      additionalInfo: data,
      ...changes,
    },
    outcome: 'processing',
  }) as OwnTransaction;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const WEEK = 7 * 24 * 60 * 60_000;
const realRate = { ...data, slippage: 0, quote: { ...data.quote, rate: 0.98 } };

test.each<[string, OwnTransaction, SwapEnd | Error | null, unknown[][], string[]]>([
  [
    'what has really arrived is written down',
    entry(),
    { status: 'success', received: 49n },
    [['1', 'success', realRate]],
    ['USDT'],
  ],
  ['who was paid back has no swap', entry(), { status: 'fail' }, [['1', 'fail', data]], []],
  ['nobody waits for ever', entry({ time: Date.now() - WEEK - 1 }), null, [['1', 'unknown', data]], []],
  ['silence is no end, however old it is', entry({ time: Date.now() - 13 * WEEK }), new Error('Offline'), [], []],
  ['without a block there is nothing to ask for', entry({ blockNumber: undefined }), { status: 'fail' }, [], []],
])('%s', async (_, transaction, end, concluded, shown) => {
  const own = createState<readonly OwnTransaction[]>([transaction]);
  const conclusions: unknown[][] = [];
  const tokens: string[] = [];
  let looks = 0;
  followSwaps({
    transactions: {
      own,
      async conclude(...conclusion) {
        conclusions.push(conclusion);
        own.set([]);
      },
    },
    providers: [
      {
        id: 'HYDRADX_TESTNET',
        async findEnd() {
          if (end instanceof Error) throw end;
          return ++looks > 3 ? end : null;
        },
      },
    ],
    assets: () => ({ HDX: { decimals: 4 }, USDT: { decimals: 0 } }) as unknown as AssetRegistry,
    showToken: (slug) => void tokens.push(slug),
  });
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect([conclusions, tokens]).toEqual([concluded, shown]);
});
