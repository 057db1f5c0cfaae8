/*
 * Checks the rules for joining a pool as tables of cases: which targets a choice stands for, which
 * notice a position calls for, whom somebody stakes on by default, and how a failed step is
 * explained. The functions run on small literals cast to the engine's record types, so these hold
 * just the fields that the rules read. The alert is the one thing replaced, in the last table.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type { NominationInfo, YieldPoolTarget } from '@/core/messages/records/earning';
import * as alert from '@/platform/alert';
import { explainStepError } from './explainStepError';
import { getPositionNotice } from './getPositionNotice';
import { getTarget } from './getTarget';
import { selectTargets } from './selectTargets';

const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The same account as `ada` in another chain's notation; the two must match although the strings
 * differ.
 */
const adaOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
/**
 * Bob stands first on purpose: a choice of ada and then bob must come back in that order, not in
 * the list's.
 */
const validators = [{ address: bob }, { address: ada }] as YieldPoolTarget[];
/**
 * The ids 1 and 12 share a digit, so "12" has to match as a whole.
 */
const pools = [{ id: 1 }, { id: 12 }] as YieldPoolTarget[];

// "constructor" is a name that plain objects inherit, so a careless lookup by key would find
// something where nothing is expected.
test.each([
  ['a pool by its id', YieldPoolType.NOMINATION_POOL, pools, '12', [pools[1]]],
  ['no pool', YieldPoolType.NOMINATION_POOL, pools, 'not-support', []],
  [
    'validators in their order',
    YieldPoolType.NATIVE_STAKING,
    validators,
    `${ada}___Ada,${bob}___`,
    validators.toReversed(),
  ],
  ['one as its chain writes it', YieldPoolType.NATIVE_STAKING, validators, adaOnPolkadot, [validators[1]]],
  ['one who is gone', YieldPoolType.NATIVE_STAKING, validators, 'constructor', []],
  ['none for liquid staking', YieldPoolType.LIQUID_STAKING, validators, ada, []],
])('the targets: %s', (_, type, targets, choice, expected) =>
  expect(selectTargets(type, targets, choice)).toEqual(expected),
);

const earning = { activeStake: '5', status: 'EARNING_REWARD' } as NominationInfo;
/**
 * No active stake together with NOT_EARNING marks a target that is being left; `waiting` has no
 * active stake either but doesn't count as left.
 */
const leaving = { activeStake: '0', status: 'NOT_EARNING' } as NominationInfo;
const waiting = { activeStake: '0', status: 'WAITING' } as NominationInfo;

// The same pair of nominations gives "nominating" on polkadot and "unstaking" on moonbeam, because
// the chain's group decides whether a single target without stake matters.
test.each([
  [YieldPoolType.NOMINATION_POOL, 'kusama', '5', [earning], 'member'],
  [YieldPoolType.NOMINATION_POOL, 'kusama', '0', [leaving], 'unstaking'],
  [YieldPoolType.NATIVE_STAKING, 'polkadot', '5', [earning, waiting], 'nominating'],
  [YieldPoolType.NATIVE_STAKING, 'polkadot', '5', [earning, leaving], 'nominating'], // one was not elected
  [YieldPoolType.NATIVE_STAKING, 'polkadot', '5', [], undefined],
  [YieldPoolType.NATIVE_STAKING, 'polkadot', '0', [leaving], undefined],
  [YieldPoolType.NATIVE_STAKING, 'moonbeam', '5', [earning, leaving], 'unstaking'],
  [YieldPoolType.LENDING, 'interlay', '5', [earning], undefined],
])('the notice for %s on "%s" with %s staked on %j', (type, chain, activeStake, nominations, notice) =>
  expect(getPositionNotice({ type, chain, activeStake, nominations })).toBe(notice),
);

const nominated = [bob, ada].map((validatorAddress) => ({
  validatorAddress,
  validatorIdentity: '',
})) as NominationInfo[];
/**
 * For a pool, the field `validatorAddress` carries the pool's id.
 */
const inPool = [{ validatorAddress: '12' }] as NominationInfo[];

// The last columns are the user's choice, the link's proposal and the expected target. An
// undefined choice means that nobody has chosen yet, while "" is a choice of nobody and must not
// fall back to the link. Membership in a pool outranks a choice: 12 wins over 7 and 1. With
// validators it is the other way round, and present nominations count only when neither choice nor
// link names one.
test.each([
  ['the pool that they are in', YieldPoolType.NOMINATION_POOL, 'kusama', inPool, '7', '1', '12'],
  ['the pool of their choice', YieldPoolType.NOMINATION_POOL, 'kusama', [], '7', '1', '7'],
  ['the pool of the link', YieldPoolType.NOMINATION_POOL, 'kusama', [], undefined, '1', '1'],
  ['the recommended pool', YieldPoolType.NOMINATION_POOL, 'kusama', [], undefined, '', '80'],
  ['the validators of their choice', YieldPoolType.NATIVE_STAKING, 'polkadot', nominated, ada, bob, ada],
  ['nobody, when they want to choose again', YieldPoolType.NATIVE_STAKING, 'polkadot', nominated, '', bob, ''],
  ['the validator of the link', YieldPoolType.NATIVE_STAKING, 'polkadot', nominated, undefined, ada, ada],
  [
    'those who have their stake',
    YieldPoolType.NATIVE_STAKING,
    'polkadot',
    nominated,
    undefined,
    '',
    `${bob}___,${ada}___`,
  ],
  ['a collator only when they choose one', YieldPoolType.NATIVE_STAKING, 'moonbeam', nominated, undefined, '', ''],
])('somebody stakes on %s', (_, type, chain, nominations, chosen, proposed, target) =>
  expect(getTarget({ type, chain }, { nominations, chosen, proposed })).toBe(target),
);

// With 8 available, 500 is more than there is, while 5 would fit and so must fail for the fee. A
// balance of 0 gets the fee text as well, although 5 is more than 0.
test.each([
  ['more than there is', 'Insufficient balance', '500', '8', /smaller than available balance/],
  ['too little for the fee', 'Insufficient balance', '5', '8', /^Your available balance is 8 KSM, .* 0.5 KSM as /],
  ['nothing at all', 'Insufficient balance', '5', '0', /^Your available balance is 0 KSM/],
  ['too much for the other chain', 'You can only enter a maximum of 3', '5', '8', /^You can only/],
])('%s', (_, message, amount, availableBalance, text) => {
  // The reset drops the calls of the row before, so the check below can demand exactly one alert.
  const showAlert = jest.spyOn(alert, 'showAlert').mockReset().mockImplementation();
  explainStepError({ message }, amount, { availableBalance, symbol: 'KSM', existentialDeposit: '0.5' });
  expect(showAlert.mock.calls).toEqual([
    ['Insufficient balance', expect.stringMatching(text), [{ text: 'I understand' }]],
  ]);
});
