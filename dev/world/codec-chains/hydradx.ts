/*
 * Runs token transfers and trades for one chain, and answers dry runs of calls. Balances in
 * storage are the only state: a pool is an ordinary account, so a trade is four balance changes
 * and the next price follows from them. The rules go through `change`, which hides that HDX lies
 * in the system accounts and other tokens in a table of their own. `hydradxGenesis` has to fill
 * the pools before a sale can succeed.
 */
import type { GenericCall, i128, u128, u32 } from '@polkadot/types';
import type { Codec } from '@polkadot/types/types';
import { compactToU8a, stringToU8a, u8aConcat } from '@polkadot/util';
import { encodeAddress } from '@polkadot/util-crypto';
import { hydradxChain } from '../settings.ts';
import { amountOf, commonRules } from './commonRules.ts';
import { CallError, changeAccount, type Context, type Rules, type Runtime, type Storage } from './runtime.ts';

// The exchange of HydraDX: its router over two pools of constant product, which keep 0.3 % of what comes out.

const PREFIX = 63;
const HDX = 0;
const DOT = 5;
const USDT = 10;
const units = { [HDX]: 10n ** 12n, [DOT]: 10n ** 10n, [USDT]: 10n ** 6n };
const LEAST_TRADE = 1000n;
const { rules: common, addressOf } = commonRules(PREFIX, 10n ** 12n);

/** Each pool holds HDX and one other token. Its account's balances are its reserves. */
const pools = new Map(
  [DOT, USDT].map((token) => [token, encodeAddress(stringToU8a(`pool/${token}`.padEnd(32, '\0')), PREFIX)]),
);

/**
 * HDX is read from the account record, any other token from an entry under the owner and the
 * token's id.
 */
const balanceOf = ({ read }: Context, token: number, who: string) =>
  token === HDX
    ? amountOf((read('system', 'account', who) as { data: { free: u128 } }).data.free)
    : amountOf((read('tokens', 'accounts', who, token) as { free: u128 }).free);

/**
 * Adds a signed amount to a balance, so a negative one takes away. For tokens other than HDX the
 * entry is written anew, with nothing reserved or frozen, and a balance below zero is refused
 * before the write.
 */
function change(context: Context, token: number, who: string, amount: bigint) {
  if (token === HDX) {
    changeAccount(context, who, { free: amount });
    return;
  }
  const free = balanceOf(context, token, who) + amount;
  if (free < 0n) throw new CallError('tokens', 'BalanceTooLow');
  context.write('tokens', 'accounts', [who, token], { free, reserved: 0, frozen: 0 });
}

/** Sells into one pool, and returns what comes out. */
function swap(context: Context, from: number, to: number, amount: bigint): bigint {
  // A pool is found by its token that is not HDX. Selling HDX for HDX finds none, and two other
  // tokens share none: both end as PoolNotSupported.
  const pool = pools.get(from === HDX ? to : from);
  if (!pool || (from !== HDX && to !== HDX)) throw new CallError('router', 'PoolNotSupported');
  const [input, output] = [balanceOf(context, from, pool), balanceOf(context, to, pool)];
  if (amount < LEAST_TRADE) throw new CallError('xyk', 'InsufficientTradingAmount');
  // One sale may bring at most a third of what the pool already holds of that token.
  if (amount * 3n > input) throw new CallError('xyk', 'MaxInRatioExceeded');
  // Selling 100 HDX into 2,000,000 HDX and 20,000 USDT gives 996,950 units, or 0.99695 USDT. The
  // division rounds down, in the pool's favour, and the 0.3 % stays in the reserves.
  const out = (output * amount * 997n) / ((input + amount) * 1000n);
  change(context, from, context.origin, -amount);
  change(context, from, pool, amount);
  change(context, to, pool, -out);
  change(context, to, context.origin, out);
  return out;
}

function transfer(context: Context, to: Codec, token: u32, amount: Codec) {
  change(context, token.toNumber(), context.origin, -amountOf(amount));
  change(context, token.toNumber(), addressOf(to), amountOf(amount));
  if (token.toNumber() === HDX) context.emit('balances', 'Transfer', context.origin, addressOf(to), amountOf(amount));
  else context.emit('tokens', 'Transfer', token, context.origin, addressOf(to), amountOf(amount));
}

export const hydradxRules: Rules = {
  ...common,
  'currencies.transfer': transfer,
  'tokens.transfer': transfer,
  'tokens.transferKeepAlive': transfer,
  'currencies.updateBalance'(context, who: Codec, token: u32, amount: i128) {
    if (context.origin) throw new CallError('system', 'CallFiltered'); // the chain itself only
    change(context, token.toNumber(), addressOf(who), amountOf(amount));
  },
  'utility.dispatchAs'(context, origin: Codec, call: GenericCall) {
    // The signer's address is encoded again with this chain's prefix, since storage entries are
    // looked up by address in that form.
    const { system } = origin.toJSON() as { system: { signed: string } };
    // It always succeeds: only the event says what became of the call.
    const error = context.attempt(call, encodeAddress(system.signed, PREFIX));
    context.emit('utility', 'DispatchedAs', error ? { Err: error } : { Ok: null });
  },
  'router.sell'(context, assetIn: u32, assetOut: u32, amountIn: Codec, least: Codec) {
    const [from, to, amount] = [assetIn.toNumber(), assetOut.toNumber(), amountOf(amountIn)];
    const isDirect = from === HDX || to === HDX;
    // Between DOT and USDT the inner swap runs first and leaves its HDX with the seller, who sells
    // exactly that in the second. Each of the two pools keeps its share.
    const out = isDirect ? swap(context, from, to, amount) : swap(context, HDX, to, swap(context, from, HDX, amount));
    // What comes out is known only once the balances have changed, so this error counts on whoever
    // catches it to undo them.
    if (out < amountOf(least)) throw new CallError('router', 'TradingLimitReached');
    context.emit('router', 'Executed', from, to, amount, out, 0);
  },
};

export function hydradxGenesis(context: Context) {
  // Takes whole tokens. The amounts below make one HDX worth 0.01 USDT or 0.002 DOT, and so one
  // DOT worth about 5 USDT.
  const fill = (token: keyof typeof units, other: bigint) => {
    const pool = pools.get(token)!;
    change(context, HDX, pool, 2_000_000n * units[HDX]);
    change(context, token, pool, other * units[token]);
  };
  fill(USDT, 20_000n);
  fill(DOT, 4_000n);
  change(context, HDX, hydradxChain.trader.address, 1_000_000n * units[HDX]);
  for (const [id, symbol, decimals] of [
    [HDX, 'HDX', 12],
    [DOT, 'DOT', 10],
    [USDT, 'USDT', 6],
  ] as const)
    context.write('assetRegistry', 'assets', [id], {
      name: symbol,
      assetType: 'Token',
      symbol,
      decimals,
      isSufficient: true,
    });
}

/** Tries a call in the chain's own name, and returns its events: nothing of it is kept. */
export const hydradxCalls = (open: () => Runtime) => ({
  DryRunApi_dry_run_call(storage: Storage, parameters: Uint8Array) {
    const runtime = open();
    const originLength = parameters[1] === 1 ? 34 : 2; // of a signer, or of the chain
    // The call's bytes begin right after the origin, whose length depends on its kind.
    const call = runtime.registry.createType('Call', parameters.slice(originLength));
    // Serves as a prefix of known length, which is cut off the events again below.
    const phase = Uint8Array.of(0, 0, 0, 0, 0);
    const events: Uint8Array[] = [];
    // The call writes to a copy of the map, so the block's own storage stays as it was.
    const error = runtime.attempt(new Map(storage), events, phase, '', (context) => context.call(call));
    const info = [0, 0]; // no weight of its own, pays fees
    const outcome = error
      ? u8aConcat([1], info, runtime.registry.createType('DispatchError', runtime.describeError(error)).toU8a())
      : u8aConcat([0], info);
    // Bare events, without the phase before them and the topics behind.
    const bare = events.map((event) => event.slice(phase.length, -1));
    // The leading zero says that the dry run itself worked, even if the call failed: that is told
    // by `outcome`. The count before the events makes them a list in the codec.
    return u8aConcat([0], outcome, compactToU8a(bare.length), ...bare, [0], [0]);
  },
});
