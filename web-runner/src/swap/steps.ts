import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { SwapErrorType, SwapStepType } from '@/base/enums/swap';
import { ExtrinsicType } from '@/base/enums/transaction';
import { SwapError } from '@/base/errors/SwapError';
import { wait } from '@/base/wait';
import { _isNativeToken } from '@/chain-registry/assets';
import type { SwapStepRequest, SwapTxData, SwapValidationRequest } from '@/core/messages/records/swap';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import type { Networks } from '../chains/networks';
import { canonicalAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { mostOf } from '../transactions/funds';
import { inTime, Problem, problem } from '../transactions/problems';
import { checkRecipientAddress, type PaymentSource, type Sources } from '../transactions/sources';
import type { Transactions } from '../transactions/transactions';
import { type Crossing, CROSSING_LIMIT } from './crossing';
import type { GivenQuote, Quotes } from './quotes';

const WATCH_ONLY = 'The account you are using is watch-only, you cannot send assets with it';

const LOOK_AGAIN = 3_000;

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  sources: Sources;
  transactions: Transactions;
  quotes: Quotes;
  crossing: Crossing;
}

type Request = Pick<SwapValidationRequest, 'address' | 'recipient'>;

export function createSteps({ keyring, networks, sources, transactions, quotes, crossing }: Areas) {
  const inHand = new Set<string>();

  function findSource({ address }: Request, { wish: { from } }: GivenQuote): PaymentSource {
    if (keyring.recordOf(address).isReadOnly) throw new Problem(WATCH_ONLY);
    return sources.find(address, from.originChain, from.slug);
  }

  /** Who gets the coins. Where nobody else can, a recipient must not be silently ignored. */
  async function findRecipient({ address, recipient }: Request, given: GivenQuote): Promise<string> {
    const { provider, wish, offer } = given;
    const to = canonicalAddress(recipient || address);
    if (!provider.paysOut && to !== canonicalAddress(address)) throw new SwapError(SwapErrorType.INVALID_RECIPIENT);
    const chain = networks().maps.get().chainInfoMap[wish.to.originChain]!;
    await checkRecipientAddress(chain, to);
    const least = BigInt(wish.to.minAmount ?? 0);
    const terms = { coinMinimum: least, tokenMinimum: least, needsAccount: false };
    await sources.checkArrival({ chain, asset: wish.to, coin: wish.to }, to, offer.received, terms).catch(() => {
      throw new SwapError(SwapErrorType.NOT_MEET_MIN_SWAP);
    });
    return to;
  }

  /** All of a token may go, but some of a chain's own coin has to stay. */
  const isAllOf = ({ asset }: PaymentSource, amount: bigint, free: bigint) => !_isNativeToken(asset) && amount === free;

  /** Returns whether the account's last of this token goes. */
  async function checkFunds(source: PaymentSource, { provider, wish }: GivenQuote): Promise<boolean> {
    const funds = await sources.readFunds(source);
    const { amount } = wish;
    if (amount > funds.token.free) throw new SwapError(SwapErrorType.SWAP_NOT_ENOUGH_BALANCE);
    if (isAllOf(source, amount, funds.token.free)) return true;
    const { account, chain, asset, coin } = source;
    const call = provider.sample(wish, account.address);
    const fee =
      asset.slug === coin.slug ? await transactions.readFee({ chain: chain.slug, from: account.address, call }) : 0n;
    if (amount > mostOf({ ...funds, fee })) throw new SwapError(SwapErrorType.SWAP_EXCEED_ALLOWANCE);
    return false;
  }

  async function waitForTokens(source: PaymentSource, amount: bigint): Promise<void> {
    const end = Date.now() + CROSSING_LIMIT;
    while (Date.now() < end) {
      const isThere = await sources.readFunds(source).then(
        ({ token }) => token.free >= amount,
        () => false,
      );
      if (isThere) return;
      await wait(LOOK_AGAIN);
    }
  }

  async function swap(requestId: string, request: SwapStepRequest, given: GivenQuote): Promise<TransactionResponse> {
    const { process, currentStep, address, recipient } = request;
    const source = findSource(request, given);
    if (process.steps.slice(0, currentStep).some(({ type }) => type === SwapStepType.XCM))
      await waitForTokens(source, given.wish.amount);
    const mayBeAll = await inTime(checkFunds(source, given));
    // The popup shows this one, and the user has all of its time to read.
    const fresh = await quotes.renew(given, address);
    const to = await inTime(findRecipient(request, fresh));
    const { provider, wish, offer, quote } = fresh;
    const slippage = provider.paysOut ? 0 : request.slippage;
    if (!(slippage >= 0 && slippage <= 1)) throw problem(BasicTxErrorType.INVALID_PARAMS);
    const { call, depositChannelId } = await offer.prepare({ sender: address, recipient: to, slippage });
    const data: SwapTxData = {
      quote,
      slippage,
      address,
      ...(recipient && { recipient }),
      process,
      provider: quote.provider,
      ...(depositChannelId && { depositChannelId }),
    };
    return transactions.submit(requestId, {
      extrinsicType: ExtrinsicType.SWAP,
      data,
      chain: source.chain.slug,
      from: address,
      call,
      spends: { token: wish.from.slug, amount: wish.amount, mayBeAll },
      to,
      info: data,
      aliveUntil: quote.aliveUntil,
      goesOn: true,
      sameAs: [[quote.pair.slug, quote.fromAmount]],
    });
  }

  async function carryOut(requestId: string, request: SwapStepRequest): Promise<TransactionResponse> {
    const given = quotes.find(request.quote);
    const type = request.process.steps[request.currentStep]?.type;
    if (type === SwapStepType.XCM) return crossing.bringIn(requestId, findSource(request, given), given, request);
    if (type !== SwapStepType.SWAP) throw new SwapError(SwapErrorType.UNKNOWN);
    return swap(requestId, request, given);
  }

  return {
    /** Throws the first reason against a swap. */
    async validate(request: SwapValidationRequest): Promise<void> {
      const given = quotes.find(request.selectedQuote);
      const source = findSource(request, given);
      await inTime(findRecipient(request, given));
      const comesFirst = request.process.steps.some(({ type }) => type === SwapStepType.XCM);
      if (!comesFirst) await inTime(checkFunds(source, given));
    },

    /** One at a time for the same swap: each opens a place for a deposit, and asks the user. */
    async handle(requestId: string, request: SwapStepRequest): Promise<TransactionResponse> {
      const { pair, fromAmount } = request.quote;
      const key = JSON.stringify([canonicalAddress(request.address), pair.slug, fromAmount]);
      if (inHand.has(key)) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
      inHand.add(key);
      try {
        return await carryOut(requestId, request);
      } finally {
        inHand.delete(key);
      }
    },
  };
}
