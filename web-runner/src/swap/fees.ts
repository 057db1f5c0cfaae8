import { SwapFeeType } from '@/base/enums/swap';
import { within } from '@/base/within';
import type { SwapFeeInfo } from '@/core/messages/records/swap';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Transactions } from '../transactions/transactions';
import type { SwapProvider, Wish } from './provider';

/** A quote waits no longer for it. */
const LIMIT = 2_000;
/** Fees change slowly, and learning one takes longer than a quote. */
const LIFE = 60_000;

interface Areas {
  networks: () => Networks;
  transactions: Pick<Transactions, 'readFee'>;
}

/** What the source's chain takes for the transaction that begins a swap. */
export function createFees({ networks, transactions }: Areas) {
  const known = new Map<string, { amount: bigint; end: number }>();

  async function read(provider: SwapProvider, wish: Wish, address: string): Promise<bigint> {
    const { slug, originChain: chain } = wish.from;
    const key = JSON.stringify([provider.id, slug, address]);
    const kept = known.get(key);
    if (kept && kept.end > Date.now()) return kept.amount;
    const call = provider.sample(wish, address);
    const amount = await within(LIMIT, transactions.readFee({ chain, from: address, call }));
    known.set(key, { amount, end: Date.now() + LIFE });
    return amount;
  }

  /** Names the coin that pays in any case, and no amount when it can't be learnt in time. */
  return async (provider: SwapProvider, wish: Wish, address: string): Promise<SwapFeeInfo> => {
    const coin = findNativeToken(networks().maps.get(), wish.from.originChain)?.slug ?? '';
    const feeComponent = await read(provider, wish, address).then(
      (amount) => [{ tokenSlug: coin, amount: amount.toString(), feeType: SwapFeeType.NETWORK_FEE }],
      () => [],
    );
    return { feeComponent, defaultFeeToken: coin, feeOptions: [coin] };
  };
}
