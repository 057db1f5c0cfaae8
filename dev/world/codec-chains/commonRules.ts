/*
 * Builds the transfer and batch rules of one chain from its address format and its least balance.
 * The chains spread these rules into their own and use `addressOf` and `amountOf` in them too, so
 * accounts and amounts are read alike everywhere.
 */
import type { GenericCall, Vec } from '@polkadot/types';
import type { Codec } from '@polkadot/types/types';
import { encodeAddress } from '@polkadot/util-crypto';
import { CallError, changeAccount, type Context, type Rules } from './runtime.ts';

export const amountOf = (value: Codec) => BigInt(value.toString());

/** Calls that every chain of ours knows, with addresses in its own form. */
export function commonRules(ss58Format: number, leastBalance: bigint) {
  /** An account comes bare, or wrapped in a union of kinds of addresses. */
  const addressOf = (account: Codec) =>
    encodeAddress(((account as { value?: Codec }).value ?? account).toU8a().slice(-32), ss58Format);

  function transfer(context: Context, to: Codec, value: Codec) {
    const [from, recipient, amount] = [context.origin, addressOf(to), amountOf(value)];
    // Only an address without an account needs the least balance: if that is 100, a transfer of 99
    // fails for a new recipient and passes for a known one.
    if (amount < leastBalance && !context.has('system', 'account', recipient))
      throw new CallError('balances', 'ExistentialDeposit');
    changeAccount(context, from, { free: -amount });
    changeAccount(context, recipient, { free: amount });
    context.emit('balances', 'Transfer', from, recipient, amount);
  }

  const rules: Rules = {
    'balances.transferKeepAlive': transfer,
    'balances.transferAllowDeath': transfer,
    'utility.batchAll'(context, calls: Vec<GenericCall & Codec>) {
      // The calls run in order, and an error thrown by one ends the batch before its event.
      for (const call of calls) context.call(call);
      context.emit('utility', 'BatchCompleted');
    },
  };
  return { rules, addressOf };
}
