import type { ApiPromise } from '@polkadot/api';
import type { Result, u128, u32 } from '@polkadot/types';
import type { CallDryRunEffects, DispatchError, DispatchResult, Event, EventRecord } from '@polkadot/types/interfaces';
import { SwapErrorType, SwapProviderId } from '@/base/enums/swap';
import { ExtrinsicStatus } from '@/base/enums/transaction';
import type { SwapError } from '@/base/errors/SwapError';
import { getEarlyHydradxValidationError } from '@/base/swap/earlyValidationErrors';
import { _isNativeToken } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { COMMON_CHAIN_SLUGS } from '@/chain-registry/wellKnown';
import type { ChainCall, Extrinsic } from '../transactions/family';
import { leastOf } from './leastOf';
import type { Offer, SwapProvider, Wish } from './provider';

const networks = {
  mainnet: { id: SwapProviderId.HYDRADX_MAINNET, name: 'HydraDX', chain: COMMON_CHAIN_SLUGS.HYDRADX },
  testnet: { id: SwapProviderId.HYDRADX_TESTNET, name: 'HydraDX Testnet', chain: COMMON_CHAIN_SLUGS.HYDRADX_TESTNET },
};

const NATIVE = '0';
/** Of the messages between chains, in which a dry run returns its result. */
const XCM_VERSION = 4;
/** For at least this long a node knows what happened in a block. */
const TOLD_FOR = 5 * 60_000;
/** In whose name trades are tried: nobody's, so that nothing of its own stands in the way. */
const TRIER = `0x${'74'.repeat(32)}`;

/** The number of a token on the chain. Its name is not enough: several tokens share some names. */
const idOf = (asset: ChainAsset): string | undefined => (_isNativeToken(asset) ? NATIVE : asset.metadata?.assetId);

/** Sells an exact amount on the way that the chain itself finds. */
const sell = ({ tx }: ApiPromise, { from, to, amount }: Wish, least: bigint): Extrinsic =>
  tx.router!.sell!(idOf(from), idOf(to), amount, least, []);

const refusals: Readonly<Record<string, SwapErrorType>> = {
  MaxInRatioExceeded: SwapErrorType.NOT_ENOUGH_LIQUIDITY,
  MaxOutRatioExceeded: SwapErrorType.NOT_ENOUGH_LIQUIDITY,
  InsufficientLiquidity: SwapErrorType.NOT_ENOUGH_LIQUIDITY,
  InsufficientTradingAmount: SwapErrorType.NOT_MEET_MIN_SWAP,
  ExistentialDeposit: SwapErrorType.NOT_MEET_MIN_SWAP,
  RouteNotSupported: SwapErrorType.ASSET_NOT_SUPPORTED,
  PoolNotSupported: SwapErrorType.ASSET_NOT_SUPPORTED,
};

function toSwapError({ registry }: ApiPromise, error: DispatchError, chain: string): SwapError {
  const name = error.isModule ? registry.findMetaError(error.asModule).name : '';
  return getEarlyHydradxValidationError(refusals[name] ?? SwapErrorType.ERROR_FETCHING_QUOTE, {
    chain: { slug: chain },
  });
}

const isEvent = (section: string, method: string) => (event: Event) =>
  event.section === section && event.method === method;

/** The trades that events report, in their order. */
const readTrades = (events: readonly Event[]) =>
  events.filter(isEvent('router', 'Executed')).map(({ data }) => {
    const [assetIn, assetOut, amountIn, amountOut] = data as unknown as [u32, u32, u128, u128];
    return {
      assetIn: assetIn.toString(),
      assetOut: assetOut.toString(),
      amountIn: amountIn.toBigInt(),
      amountOut: amountOut.toBigInt(),
    };
  });

/** A trade is tried with another one behind it, so much smaller: it shows how far the first has moved the price. */
const PART = 1000n;
/** The user is warned from this many thousandths on. */
const POOR = 50n;

/**
 * What a trade would bring now: the chain carries it out without keeping anything of it, for somebody who is given the
 * amount first. So nobody needs to have it.
 */
async function tryTrade(api: ApiPromise, wish: Wish): Promise<Pick<Offer, 'received' | 'isLowLiquidity'>> {
  const { tx, call } = api;
  const little = { ...wish, amount: wish.amount / PART };
  const asTrier = (trade: Extrinsic) => tx.utility.dispatchAs({ system: { Signed: TRIER } }, trade);
  const trade = tx.utility.batchAll([
    tx.currencies!.updateBalance!(TRIER, idOf(wish.from), wish.amount + little.amount),
    asTrier(sell(api, wish, 0n)),
    asTrier(sell(api, little, 0n)),
  ]);
  const answer = (await call.dryRunApi!.dryRunCall!(
    { system: 'Root' },
    trade.method,
    XCM_VERSION,
  )) as unknown as Result<CallDryRunEffects, DispatchError>;
  const fail = (error: DispatchError) => toSwapError(api, error, wish.from.originChain);
  const { executionResult, emittedEvents } = answer.asOk;
  if (executionResult.isErr) throw fail((executionResult.asErr as unknown as { error: DispatchError }).error);
  // The trade's own result is in an event: the call around it succeeds in any case.
  const dispatched = emittedEvents.find(isEvent('utility', 'DispatchedAs'))?.data[0] as DispatchResult | undefined;
  if (dispatched?.isErr) throw fail(dispatched.asErr);

  const [made, next] = readTrades(emittedEvents);
  const isAsked =
    made?.assetIn === idOf(wish.from) && made?.assetOut === idOf(wish.to) && made?.amountIn === wish.amount;
  if (!isAsked || made.amountOut === 0n) throw new Error('The chain has tried another trade');
  const received = made.amountOut;
  // One more: what the chain pays is rounded down.
  return { received, isLowLiquidity: next !== undefined && (next.amountOut + 1n) * (PART + POOR) < received };
}

/** What a trade in a block has brought. */
async function readTrade(api: ApiPromise, blockHash: string, hash: string): Promise<bigint> {
  const [{ block }, { query }] = await Promise.all([api.rpc.chain.getBlock(blockHash), api.at(blockHash)]);
  const place = block.extrinsics.findIndex((extrinsic) => extrinsic.hash.toHex() === hash);
  const records: readonly EventRecord[] = await query.system.events();
  const events = records.flatMap(({ phase, event }) =>
    phase.isApplyExtrinsic && phase.asApplyExtrinsic.eq(place) ? [event] : [],
  );
  const [trade] = readTrades(events);
  if (!trade) throw new Error('The block does not show the trade');
  return trade.amountOut;
}

/** Swaps on one chain, through its own exchange. `openApi`: the codec of a chain. */
export function createHydradx(
  network: keyof typeof networks,
  openApi: (chain: string) => Promise<ApiPromise>,
): SwapProvider {
  const { id, name, chain } = networks[network];
  const makeCall = (wish: Wish, least: bigint): ChainCall => ({
    family: 'substrate',
    make: (api) => sell(api, wish, least),
  });

  return {
    id,
    name,
    paysOut: false,
    serves: (from, to) => [from, to].every((asset) => asset.originChain === chain && idOf(asset) !== undefined),
    async offer(wish) {
      const tried = await tryTrade(await openApi(chain), wish);
      return {
        ...tried,
        fees: [],
        prepare: async ({ slippage }) => ({ call: makeCall(wish, leastOf(tried.received, slippage)) }),
      };
    },
    sample: (wish) => makeCall(wish, 0n),
    async findEnd({ blockHash = '', extrinsicHash = '', time = 0, status }) {
      try {
        const received = await readTrade(await openApi(chain), blockHash, extrinsicHash);
        return { status: ExtrinsicStatus.SUCCESS, received };
      } catch (error) {
        if (Date.now() - time < TOLD_FOR) throw error;
        // Nodes forget what happened in old blocks, but it may have been known before that the trade took place.
        return { status: status === ExtrinsicStatus.UNKNOWN ? status : ExtrinsicStatus.SUCCESS };
      }
    },
  };
}
