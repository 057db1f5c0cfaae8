import type { Amounts } from '../balances/holdings';
import { Problem } from '../transactions/problems';
import { checkFunds, mostOf, spendable } from './funds';

const has = (free: bigint, locked = 0n, reserved = 0n): Amounts => ({
  free,
  locked,
  parts: { reserved, miscFrozen: locked - reserved, feeFrozen: 0n },
});
const fee = { value: '10', symbol: 'HAL', decimals: 12 };

test.each([
  // The minimum stays, unless frozen coins keep the account alive.
  [has(100n), 5n, 95n],
  [has(100n, 20n), 5n, 100n],
  [has(100n, 3n), 5n, 98n],
  [has(100n, 20n, 20n), 5n, 95n],
  [has(3n), 5n, 0n],
])('of %p with a minimum of %p goes %p', (amounts, minimum, most) => {
  expect(spendable(amounts, minimum)).toBe(most);
});

const [coin, token] = [has(100n), has(50n)];
test.each([
  ['the coin, with fee and minimum', { amount: 85n, token: coin, coin }, 'fine'],
  ['a rest that is too small', { amount: 86n, token: coin, coin }, 'notEnoughExistentialDeposit'],
  ['more than there is with the fee', { amount: 91n, token: coin, coin }, 'Insufficient balance'],
  ['all of a token but its minimum', { amount: 49n, token, coin }, 'fine'],
  ['all of a token', { amount: 50n, token, coin }, 'notEnoughExistentialDeposit'],
  ['more of a token than there is', { amount: 51n, token, coin }, 'Insufficient balance'],
  // Not "Insufficient balance": the app would offer to send all of the token.
  [
    'a token without a coin for the fee',
    { amount: 5n, token, coin: has(14n) },
    'Insufficient funds: deposit HAL to pay the network fee',
  ],
])('sending %s', (_case, funds, expected) => {
  const minima = { coinMinimum: 5n, tokenMinimum: funds.token === funds.coin ? 5n : 1n };
  const judge = (amount: bigint) => {
    try {
      checkFunds({ ...funds, ...minima, amount, fee });
      return 'fine';
    } catch (error) {
      const { details, message } = error as Problem;
      return details.warningType ?? message;
    }
  };
  expect(judge(funds.amount)).toBe(expected);
  // "Max" is exactly what still goes.
  const most = mostOf({ ...funds, ...minima, fee: 10n });
  expect(judge(most + 1n)).not.toBe('fine');
});
