import { SwapErrorType } from '@/base/enums/swap';
import { SwapError } from '@/base/errors/SwapError';
import { calculateSwapRate } from '@/base/swap/calculateSwapRate';
import { SWAP_QUOTE_TIMEOUT_MAP } from '@/base/swap/constants';
import { within } from '@/base/within';
import type { SwapPair, SwapQuote, SwapQuoteResponse, SwapRequest } from '@/core/messages/records/swap';
import type { Networks } from '../chains/networks';
import type { Transactions } from '../transactions/transactions';
import { createFees } from './fees';
import type { Offer, SwapProvider, Wish } from './provider';

/** Whoever has not answered by then is left out. */
const PROVIDER_LIMIT = 8_000;
/** How soon the screen asks again when there was no quote. */
const RETRY_AFTER = 10_000;
/** The screen renews quotes when they end; one that is older was left behind by somebody. */
const FORGOTTEN_AFTER = 10 * 60_000;

/** A quote that was given, with what stands behind it. */
export interface GivenQuote {
  quote: SwapQuote;
  provider: SwapProvider;
  wish: Wish;
  offer: Offer;
}

interface Areas {
  networks: () => Networks;
  transactions: Pick<Transactions, 'readFee'>;
  providers: readonly SwapProvider[];
  findPair: (slug: string) => SwapPair | undefined;
}

/** The reason that tells the user most. */
function chooseError(reasons: readonly unknown[]): SwapError {
  const known = reasons.filter((reason) => reason instanceof SwapError);
  return (
    known.find(({ errorType }) => errorType !== SwapErrorType.ERROR_FETCHING_QUOTE) ??
    new SwapError(SwapErrorType.ERROR_FETCHING_QUOTE)
  );
}

const keyOf = ({ provider, pair, fromAmount, rate, aliveUntil }: SwapQuote) =>
  JSON.stringify([provider.id, pair.slug, fromAmount, rate, aliveUntil]);

/** Asks the providers, and keeps what they have offered: no other quote is ever carried out. */
export function createQuotes({ networks, transactions, providers, findPair }: Areas) {
  const readFee = createFees({ networks, transactions });
  const given = new Map<string, GivenQuote>();
  let lastEnd = 0;

  /** Never the same twice in a row: the screen goes by it to see that something has come. */
  function endIn(life: number): number {
    const end = Date.now() + life;
    lastEnd = end === lastEnd ? end + 1 : end;
    return lastEnd;
  }

  function readWish({ pair, fromAmount }: Pick<SwapRequest, 'pair' | 'fromAmount'>): Wish {
    const { assetRegistry } = networks().maps.get();
    const listed = findPair(pair.slug);
    const [from, to] = [assetRegistry[listed?.from ?? ''], assetRegistry[listed?.to ?? '']];
    if (!from || !to) throw new SwapError(SwapErrorType.ASSET_NOT_SUPPORTED);
    if (!/^\d+$/.test(fromAmount) || BigInt(fromAmount) === 0n)
      throw new SwapError(
        SwapErrorType.AMOUNT_CANNOT_BE_ZERO,
        'Amount too low. Increase your amount above 0 and try again',
      );
    return { from, to, amount: BigInt(fromAmount) };
  }

  async function ask(provider: SwapProvider, wish: Wish, address: string): Promise<GivenQuote> {
    const [offer, feeInfo] = await Promise.all([
      within(PROVIDER_LIMIT, provider.offer(wish)),
      readFee(provider, wish, address),
    ]);
    const { from, to, amount } = wish;
    const fromAmount = amount.toString();
    const slug = `${from.slug}___${to.slug}`;
    const quote: SwapQuote = {
      pair: findPair(slug) ?? { slug, from: from.slug, to: to.slug },
      fromAmount,
      rate: calculateSwapRate(fromAmount, offer.received.toString(), from, to),
      provider: { id: provider.id, name: provider.name },
      aliveUntil: endIn(SWAP_QUOTE_TIMEOUT_MAP.default),
      route: { path: [from.slug, to.slug] },
      feeInfo: { ...feeInfo, feeComponent: [...feeInfo.feeComponent, ...offer.fees] },
      isLowLiquidity: offer.isLowLiquidity,
      ...(offer.arrivalTime && { estimatedArrivalTime: offer.arrivalTime }),
    };
    return { quote, provider, wish, offer };
  }

  function remember(found: readonly GivenQuote[]): void {
    for (const [key, { quote }] of given) if (quote.aliveUntil + FORGOTTEN_AFTER < Date.now()) given.delete(key);
    for (const each of found) given.set(keyOf(each.quote), each);
  }

  return {
    /** Never fails: screens would drop an error without a word. */
    async answer(request: SwapRequest): Promise<SwapQuoteResponse> {
      try {
        const wish = readWish(request);
        const asked = providers.filter(({ serves }) => serves(wish.from, wish.to));
        const answers = await Promise.allSettled(asked.map((provider) => ask(provider, wish, request.address)));
        const found = answers
          .flatMap((answer) => (answer.status === 'fulfilled' ? [answer.value] : []))
          .sort((one, other) => (one.offer.received > other.offer.received ? -1 : 1));
        if (!found[0]) throw chooseError(answers.map((answer) => answer.status === 'rejected' && answer.reason));
        remember(found);
        const quotes = found.map(({ quote }) => quote);
        return { quotes, optimalQuote: quotes[0], aliveUntil: Math.min(...quotes.map(({ aliveUntil }) => aliveUntil)) };
      } catch (error) {
        return { quotes: [], aliveUntil: endIn(RETRY_AFTER), error: chooseError([error]).toJSON() };
      }
    },

    /** Throws for a quote that this engine has not given, such as one from before a reload. */
    find(quote: SwapQuote): GivenQuote {
      const found = given.get(keyOf(quote));
      if (!found) throw new SwapError(SwapErrorType.QUOTE_TIMEOUT);
      return found;
    },

    /** The same provider's offer of this moment. */
    async renew({ provider, wish }: GivenQuote, address: string): Promise<GivenQuote> {
      const fresh = await ask(provider, wish, address).catch((error: unknown) => {
        throw chooseError([error]);
      });
      remember([fresh]);
      return fresh;
    },
  };
}

export type Quotes = ReturnType<typeof createQuotes>;
