import type { BitcoinLink } from '../connections/esplora';
import { readBitcoinAmount, watchBitcoinBalances } from './bitcoinBalances';
import type { Holding } from './holdings';

const sums = (funded: unknown, spent: unknown) => ({ funded_txo_sum: funded, spent_txo_sum: spent });
const answer = (amount: number) => ({ chain_stats: sums(amount, 0), mempool_stats: sums(0, 0) });

test('what is confirmed and what is on its way', () => {
  expect(readBitcoinAmount({ chain_stats: sums(500, 100), mempool_stats: sums(50, 400) })).toBe(50n);
});

test.each([
  ['more spent than there was', /spend/, { chain_stats: sums(1, 2), mempool_stats: sums(0, 0) }],
  ['a fraction', /BigInt/, answer(0.5)],
  ['a text', /BigInt/, { chain_stats: sums('much', 0), mempool_stats: sums(0, 0) }],
  ['another record', /undefined/, { balance: 5 }],
  ['nothing', /null/, null],
])('no balance is made of %s', (_, message, nonsense) => {
  expect(() => readBitcoinAmount(nonsense)).toThrow(message);
});

test('an older answer that comes late does not replace a newer one', async () => {
  const answers = [Promise.withResolvers<object>(), Promise.withResolvers<object>()];
  let asked = 0;
  const link = {
    get: () => answers[asked++]!.promise,
    blocks: { watch: () => () => undefined, stop: () => undefined },
  } as Partial<BitcoinLink> as BitcoinLink;
  const told: (bigint | undefined)[] = [];
  const { refresh } = watchBitcoinBalances(link, [{ addresses: ['bc1'] } as Partial<Holding> as Holding], (news) =>
    told.push([...news.values()][0]?.free),
  );
  const reads = [refresh(), refresh()];
  answers[1]!.resolve(answer(2));
  await new Promise((resolve) => setTimeout(resolve));
  answers[0]!.resolve(answer(1));
  await Promise.all(reads);
  expect(told.at(-1)).toBe(2n);
});
