import { BasicTxErrorType } from '@/base/enums/errorTypes';
import type { AmountData } from '@/core/messages/records/balances';
import type { Amounts } from '../balances/holdings';
import { Problem, problem, restTooSmall } from './problems';

/** What a chain asks of accounts. */
export interface Terms {
  /** What has to stay on an account, of the chain's own coin and of the token. */
  coinMinimum: bigint;
  tokenMinimum: bigint;
  /** The token goes only to accounts that hold the coin already. */
  needsAccount: boolean;
}

/** What decides whether an account can send an amount. */
export interface Funds extends Pick<Terms, 'coinMinimum' | 'tokenMinimum'> {
  /** 0 for what costs the fee alone. */
  amount: bigint;
  /** The most that the network takes; it is paid in the chain's own coin. */
  fee: AmountData;
  /** Of the token that is sent; the same as `coin` when it is the chain's own. */
  token: Amounts;
  coin: Amounts;
}

const smaller = (one: bigint, other: bigint) => (one < other ? one : other);

/** What can go while the account stays: frozen coins count for the minimum, reserved ones don't. */
export function spendable({ free, locked, parts }: Amounts, minimum: bigint): bigint {
  const whole = free + locked - (parts?.reserved ?? 0n);
  return smaller(free, whole > minimum ? whole - minimum : 0n);
}

/** Throws when the account can't pay. */
export function checkFunds({ amount, fee, token, coin, tokenMinimum, coinMinimum }: Funds): void {
  const cost = BigInt(fee.value);
  const isCoinSpent = token === coin && amount > 0n;
  const whole = amount + (isCoinSpent ? cost : 0n);
  if (whole > token.free) throw problem(BasicTxErrorType.NOT_ENOUGH_BALANCE, { estimateFee: fee });
  // Not "Insufficient balance": the app would offer to send all of the token.
  if (!isCoinSpent && cost > spendable(coin, coinMinimum))
    throw new Problem(`Insufficient funds: deposit ${fee.symbol} to pay the network fee`, { estimateFee: fee });
  if (whole > spendable(token, tokenMinimum)) throw restTooSmall(fee);
}

/** The most that can be sent; never below 0. */
export function mostOf({ token, coin, tokenMinimum, fee }: Omit<Funds, 'amount' | 'fee'> & { fee: bigint }): bigint {
  const most = spendable(token, tokenMinimum) - (token === coin ? fee : 0n);
  return most > 0n ? most : 0n;
}
