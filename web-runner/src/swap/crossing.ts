import { SwapErrorType } from '@/base/enums/swap';
import { ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import { SwapError } from '@/base/errors/SwapError';
import type { SwapStepRequest, SwapTxData } from '@/core/messages/records/swap';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { canonicalAddress } from '../keyring/addresses';
import { ageOf } from '../transactions/follow';
import { mostOf } from '../transactions/funds';
import type { OwnTransaction } from '../transactions/ownTransactions';
import type { PaymentSource, Sources } from '../transactions/sources';
import type { Transactions } from '../transactions/transactions';
import { crossChainCall } from '../transfers/transferCall';
import type { Transfers } from '../transfers/transfers';
import type { GivenQuote } from './quotes';

/** What the other chain takes for the arrival isn't known here: this many times its least balance. The rest stays. */
const SPARE = 20n;

/** How long a swap waits for tokens that are on their way from another chain. */
export const CROSSING_LIMIT = 5 * 60_000;
const { SUBMITTING, PROCESSING, SUCCESS } = ExtrinsicStatus;

interface Areas {
  sources: Sources;
  transactions: Transactions;
  transfers: Transfers;
}

/** Brings in from another chain what an account lacks of a token. */
export function createCrossing({ sources, transactions, transfers }: Areas) {
  async function find(source: PaymentSource, { wish, quote }: Pick<GivenQuote, 'wish' | 'quote'>) {
    const { account, asset, chain } = source;
    const alternative = quote.pair.metadata?.alternativeAsset;
    if (!alternative) return null;
    const { token, coin } = await sources.readFunds(source);
    // Without the chain's own coin nobody could pay for the swap afterwards.
    if (wish.amount <= token.free || coin.free === 0n) return null;

    const [altChain = ''] = alternative.split('-');
    const elsewhere = sources.find(account.address, altChain, alternative);
    const route = transfers.findRoute(elsewhere, chain.slug);
    if (route.destAsset.slug !== asset.slug) return null;
    const amount = wish.amount - token.free + SPARE * BigInt(asset.minAmount ?? 0);
    const call = crossChainCall(route, account.address, amount);
    const [funds, fee] = await Promise.all([
      sources.readFunds(elsewhere),
      transactions.readFee({ chain: altChain, from: account.address, call }),
    ]);
    return amount <= mostOf({ ...funds, fee }) ? { call, amount, fee, from: elsewhere } : null;
  }

  /** The same tokens, sent already and not there yet: a restart may have swallowed the answer. */
  function findSent({ chain, account }: PaymentSource, to: PaymentSource, amount: bigint): string | undefined {
    const own = transactions.own
      .get()
      .filter(({ item }) => canonicalAddress(item.address) === canonicalAddress(account.address));
    const isSwapThere = ({ item }: OwnTransaction) => item.type === ExtrinsicType.SWAP && item.chain === to.chain.slug;
    const sent = own.find(
      ({ item }, index) =>
        item.type === ExtrinsicType.TRANSFER_XCM &&
        item.chain === chain.slug &&
        item.additionalInfo?.destinationChain === to.chain.slug &&
        item.amount?.value === amount.toString() &&
        [SUBMITTING, PROCESSING, SUCCESS].some((status) => status === item.status) &&
        ageOf({ item }) < CROSSING_LIMIT &&
        !own.slice(index).some(isSwapThere), // which has taken them
    );
    return sent?.item.transactionId;
  }

  return {
    /** What the step costs, when one is needed and the account has enough on the other chain; else null. */
    plan: find,

    async bringIn(
      requestId: string,
      source: PaymentSource,
      given: GivenQuote,
      request: SwapStepRequest,
    ): Promise<TransactionResponse> {
      const found = await find(source, given);
      if (!found) throw new SwapError(SwapErrorType.SWAP_NOT_ENOUGH_BALANCE);
      const { call, amount, from } = found;
      const id = findSent(from, source, amount);
      if (id !== undefined) return { id, errors: [], warnings: [] };
      const { process, slippage, address } = request;
      const data: SwapTxData = { quote: given.quote, slippage, address, process, provider: given.quote.provider };
      return transactions.submit(requestId, {
        extrinsicType: ExtrinsicType.SWAP,
        historyType: ExtrinsicType.TRANSFER_XCM,
        data,
        chain: from.chain.slug,
        from: address,
        call,
        spends: { token: from.asset.slug, amount },
        to: address,
        info: { originalChain: from.chain.slug, destinationChain: source.chain.slug },
        sameAs: [['crossing', given.quote.pair.slug, given.quote.fromAmount]],
      });
    },
  };
}

export type Crossing = ReturnType<typeof createCrossing>;
