import { encodeAddress } from '@polkadot/util-crypto';
import { SwapErrorType, SwapFeeType, SwapProviderId } from '@/base/enums/swap';
import { ExtrinsicStatus } from '@/base/enums/transaction';
import { SwapError } from '@/base/errors/SwapError';
import { fetchWithin } from '@/base/fetchWithin';
import { isJson } from '@/base/isJson';
import { isRecord } from '@/base/isRecord';
import { Decimal } from '@/base/numbers/decimal';
import { CHAIN_FLIP_MAINNET_SERVICE, CHAIN_FLIP_TESTNET_SERVICE } from '@/base/settings';
import { getChainflipEarlyValidationError } from '@/base/swap/earlyValidationErrors';
import {
  CHAIN_FLIP_SUPPORTED_MAINNET_ASSET_MAPPING,
  CHAIN_FLIP_SUPPORTED_MAINNET_MAPPING,
  CHAIN_FLIP_SUPPORTED_TESTNET_ASSET_MAPPING,
  CHAIN_FLIP_SUPPORTED_TESTNET_MAPPING,
} from '@/chain-registry/chainflipNames';
import { _getChainSubstrateAddressPrefix } from '@/chain-registry/chains';
import { _getOriginChainOfAsset } from '@/chain-registry/keys';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { SwapFeeComponent } from '@/core/messages/records/swap';
import { readTextField } from '../history/readRows';
import { isEvmForm } from '../keyring/addresses';
import { transferCall } from '../transfers/transferCall';
import type { Offer, Payment, SwapProvider, Terms, Wish } from './provider';

const networks = {
  mainnet: {
    id: SwapProviderId.CHAIN_FLIP_MAINNET,
    name: 'Chainflip',
    service: CHAIN_FLIP_MAINNET_SERVICE,
    chains: CHAIN_FLIP_SUPPORTED_MAINNET_MAPPING,
    assets: CHAIN_FLIP_SUPPORTED_MAINNET_ASSET_MAPPING,
  },
  testnet: {
    id: SwapProviderId.CHAIN_FLIP_TESTNET,
    name: 'Chainflip Testnet',
    service: CHAIN_FLIP_TESTNET_SERVICE,
    chains: CHAIN_FLIP_SUPPORTED_TESTNET_MAPPING,
    assets: CHAIN_FLIP_SUPPORTED_TESTNET_ASSET_MAPPING,
  },
};

const ANSWER_LIMIT = 8_000;
/** For how many blocks of its own the service waits for a better price before it pays back: a quarter of an hour. */
const RETRY_BLOCKS = 150;

const noQuote = () => new SwapError(SwapErrorType.ERROR_FETCHING_QUOTE);

// Both are kept with the payment, and there must always be room for payments.
const MOST_FEES = 20;
const CHANNEL_NAME = /^[\w-]{1,100}$/;

function readAmount(value: unknown): bigint {
  if (typeof value !== 'string' || !/^\d{1,78}$/.test(value)) throw noQuote();
  return BigInt(value);
}

/** Who takes a fee: the chains, the service, or whoever sent the user there. */
function feeTypeOf(type: unknown): SwapFeeType {
  if (type === 'INGRESS' || type === 'EGRESS') return SwapFeeType.NETWORK_FEE;
  return type === 'BROKER' ? SwapFeeType.WALLET_FEE : SwapFeeType.PLATFORM_FEE;
}

/** The least price that the service may swap at, for smallest units and in steps of 2^-128. */
function leastPrice(estimatedPrice: unknown, { from, to }: Wish): string {
  const text = String(estimatedPrice);
  // One of endless digits, or with an endless exponent, would block the engine.
  if (text.length > 100 || !Number.isFinite(Number(text))) throw noQuote();
  const price = new Decimal(text);
  if (price.lte(0)) throw noQuote();
  const shift = (to.decimals ?? 0) - (from.decimals ?? 0);
  return price.times(new Decimal(2).pow(128)).shiftedBy(shift).integerValue(Decimal.ROUND_DOWN).toFixed();
}

/** An address as its own chain writes it. */
const writeAddress = (chain: ChainInfo, address: string) =>
  isEvmForm(address) ? address : encodeAddress(address, _getChainSubstrateAddressPrefix(chain));

export interface ChainflipAreas {
  chainOf: (asset: ChainAsset) => ChainInfo;
  /** Throws when an address can't be one of the chain. */
  checkAddress: (chain: ChainInfo, address: string) => Promise<void>;
}

/**
 * Swaps across chains: the user pays to an address that is made for this one swap, and the service pays out on the other
 * chain. It keeps to the quoted price or pays back.
 */
export function createChainflip(
  network: keyof typeof networks,
  { chainOf, checkAddress }: ChainflipAreas,
): SwapProvider {
  const { id, name, service, chains, assets } = networks[network];
  const nameOf = ({ originChain, slug }: ChainAsset) => ({ chain: chains[originChain], asset: assets[slug] });
  const slugOf = (chain: unknown, asset: unknown) =>
    Object.keys(assets).find((slug) => assets[slug] === asset && chains[_getOriginChainOfAsset(slug)] === chain);

  async function ask(path: string, init?: RequestInit): Promise<{ isRefused: boolean; body: unknown }> {
    const { ok, status, text } = await fetchWithin(ANSWER_LIMIT, `${service}${path}`, init);
    // Only this status comes from the service's own rules; others mean that it is away or busy.
    const isRefused = status === 400;
    if (!(ok || isRefused) || !isJson(text)) throw noQuote();
    return { isRefused, body: JSON.parse(text) as unknown };
  }

  /** What the service says when it makes no quote. */
  function readRefusal(body: unknown, { from }: Wish): SwapError {
    const message = isRecord(body) ? String(body['message']) : '';
    const [, bound, value = ''] = /(below minimum|above maximum) swap amount \((\d+)\)/.exec(message) ?? [];
    const limit = { value, decimals: from.decimals ?? 0, symbol: from.symbol };
    const chain = { slug: from.originChain };
    if (bound === 'below minimum')
      return getChainflipEarlyValidationError(SwapErrorType.NOT_MEET_MIN_SWAP, { minSwap: limit, chain });
    if (/above maximum/.test(message))
      return getChainflipEarlyValidationError(SwapErrorType.SWAP_EXCEED_ALLOWANCE, {
        ...(bound && { maxSwap: limit }),
        chain,
      });
    const type = /insufficient liquidity/.test(message)
      ? SwapErrorType.NOT_ENOUGH_LIQUIDITY
      : SwapErrorType.ASSET_NOT_SUPPORTED;
    return getChainflipEarlyValidationError(type, { chain });
  }

  const isNameOf = (value: unknown, asset: ChainAsset) =>
    isRecord(value) && value['chain'] === nameOf(asset).chain && value['asset'] === nameOf(asset).asset;

  function readFees(value: unknown): SwapFeeComponent[] {
    if (!Array.isArray(value) || value.length > MOST_FEES) throw noQuote();
    return value.flatMap((fee: unknown) => {
      const tokenSlug = isRecord(fee) && slugOf(fee['chain'], fee['asset']);
      return tokenSlug
        ? [{ tokenSlug, amount: readAmount(fee['amount']).toString(), feeType: feeTypeOf(fee['type']) }]
        : [];
    });
  }

  async function prepare(wish: Wish, quote: Record<string, unknown>, terms: Terms): Promise<Payment> {
    const { from, to, amount } = wish;
    const [source, target] = [chainOf(from), chainOf(to)];
    const { isRefused, body } = await ask('/api/openSwapDepositChannel', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        srcAsset: nameOf(from),
        destAsset: nameOf(to),
        destAddress: writeAddress(target, terms.recipient),
        amount: amount.toString(),
        quote,
        fillOrKillParams: {
          refundAddress: writeAddress(source, terms.sender),
          retryDurationBlocks: RETRY_BLOCKS,
          minPriceX128: leastPrice(quote['estimatedPrice'], wish),
        },
      }),
    });
    const { id: channelName, depositAddress } = isRecord(body) ? body : {};
    const depositChannelId = readTextField(channelName, CHANNEL_NAME);
    if (isRefused || !depositChannelId || typeof depositAddress !== 'string') throw noQuote();
    await checkAddress(source, depositAddress).catch(() => {
      throw noQuote();
    });
    return { call: payTo(from, depositAddress, amount), depositChannelId };
  }

  const payTo = (asset: ChainAsset, to: string, amount: bigint) =>
    transferCall(chainOf(asset).substrateInfo ? 'substrate' : 'evm', asset, to, amount);

  return {
    id,
    name,
    paysOut: true,

    serves: (from, to) => [from, to].every(({ slug }) => Object.hasOwn(assets, slug)),

    async offer(wish): Promise<Offer> {
      const [source, target] = [nameOf(wish.from), nameOf(wish.to)];
      const query = new URLSearchParams({
        amount: wish.amount.toString(),
        srcChain: source.chain ?? '',
        srcAsset: source.asset ?? '',
        destChain: target.chain ?? '',
        destAsset: target.asset ?? '',
      });
      const { isRefused, body } = await ask(`/v2/quote?${query.toString()}`);
      if (isRefused) throw readRefusal(body, wish);
      const quotes = Array.isArray(body) ? body.filter(isRecord) : [];
      const quote = quotes.find(({ type }) => type === 'REGULAR');
      if (
        !quote ||
        !isNameOf(quote['srcAsset'], wish.from) ||
        !isNameOf(quote['destAsset'], wish.to) ||
        readAmount(quote['depositAmount']) !== wish.amount
      )
        throw noQuote();
      const received = readAmount(quote['egressAmount']);
      if (received === 0n) throw noQuote();
      // The service is held to this price: a lower one would let it pay less than the user is shown.
      const most = ((BigInt(leastPrice(quote['estimatedPrice'], wish)) + 1n) * wish.amount) >> 128n;
      if (most < received) throw noQuote();
      const duration = Number(quote['estimatedDurationSeconds']);
      return {
        received,
        fees: readFees(quote['includedFees']),
        isLowLiquidity: quote['lowLiquidityWarning'] === true,
        ...(duration > 0 && { arrivalTime: duration }),
        prepare: (terms) => prepare(wish, quote, terms),
      };
    },

    sample: ({ from }, sender) => payTo(from, sender, 1n),

    async findEnd({ additionalInfo }) {
      const { body } = await ask(`/v2/swaps/${additionalInfo?.depositChannelId ?? ''}`);
      if (!isRecord(body)) return null;
      const { state, swapEgress } = body;
      if (state !== 'COMPLETED' && state !== 'FAILED') return null;
      // Whoever was paid back has no swap.
      if (state === 'FAILED' || !isRecord(swapEgress)) return { status: ExtrinsicStatus.FAIL };
      return { status: ExtrinsicStatus.SUCCESS, received: readAmount(swapEgress['amount']) };
    },
  };
}
