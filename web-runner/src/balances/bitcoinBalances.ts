import type { BitcoinLink } from '../connections/esplora';
import type { Amounts, Holding } from './holdings';
import { type BalanceWatch, inTurn, type Tell } from './watch';

interface Sums {
  funded_txo_sum: number;
  spent_txo_sum: number;
}

/** Coins that are on their way count too: most of them are the change of the user's own payments. */
export function readBitcoinAmount(answer: unknown): bigint {
  const { chain_stats, mempool_stats } = answer as { chain_stats: Sums; mempool_stats: Sums };
  const left = ({ funded_txo_sum, spent_txo_sum }: Sums) => BigInt(funded_txo_sum - spent_txo_sum);
  const amount = left(chain_stats) + left(mempool_stats);
  if (amount < 0n) throw new Error('Nobody can spend more than there was');
  return amount;
}

export function watchBitcoinBalances(link: BitcoinLink, holdings: readonly Holding[], tell: Tell): BalanceWatch {
  async function readOne({ addresses }: Holding): Promise<Amounts> {
    const amounts = await Promise.all(
      addresses.map(async (address) => readBitcoinAmount(await link.get(`/address/${address}`))),
    );
    return { free: amounts.reduce((sum, amount) => sum + amount, 0n), locked: 0n };
  }

  const read = inTurn(async () =>
    tell(new Map(await Promise.all(holdings.map(async (holding) => [holding, await readOne(holding)] as const)))),
  );

  const stop = link.blocks.watch(read);
  return { refresh: read, stop };
}
