/*
 * Checks the earning rules by plain calls on small hand-made inputs: the actions that a pool or
 * position offers, when a stake earns, what can be withdrawn, how refusals read, and how keys,
 * addresses, rates and identities are worked out. Lists of actions are compared as one text joined
 * by spaces, so their order counts as much as their content. No network is needed: the identity
 * rule gets a small object that answers from two records.
 */
import type { ApiPromise } from '@polkadot/api';
import { EarningStatus, StakingType, UnstakingStatus, YieldPoolType } from '@/base/enums/earning';
import { BasicTxErrorType, StakingTxErrorType } from '@/base/enums/errorTypes';
import type { ChainInfo } from '@/chain-registry/types';
import type { UnstakingInfo } from '@/core/messages/records/earning';
import { calculateReward } from './calculateReward';
import { getAstarWithdrawable } from './getAstarWithdrawable';
import { getEarningStatusByNominations } from './getEarningStatusByNominations';
import { getWithdrawalInfo } from './getWithdrawalInfo';
import { parseIdentity } from './parseIdentity';
import { getExistUnstakeErrorMessage, getMaxValidatorErrorMessage, getMinStakeErrorMessage } from './stakingTexts';
import { getValidatorLabel, isActionFromValidator, isUnstakeAll, transformPoolName } from './targets';
import { TransactionError } from './TransactionError';
import { getValidatorKey, parseNominations } from './validatorKeys';
import { getYieldAvailableActionsByPosition, getYieldAvailableActionsByType } from './yieldActions';

const { NATIVE_STAKING, NOMINATION_POOL, LIQUID_STAKING, LENDING } = YieldPoolType;

// Moonbeam and Polkadot reach the same list by two ways: a chain of the para group leaves the
// switch early, one without a special group falls through its end.
test.each([
  [NATIVE_STAKING, 'moonbeam', 'STAKE UNSTAKE WITHDRAW CANCEL_UNSTAKE'],
  [NATIVE_STAKING, 'kilt', 'STAKE UNSTAKE WITHDRAW'],
  [NATIVE_STAKING, 'astar', 'STAKE CLAIM_REWARD UNSTAKE WITHDRAW'],
  [NATIVE_STAKING, 'polkadot', 'STAKE UNSTAKE WITHDRAW CANCEL_UNSTAKE'],
  [LENDING, 'interlay', 'EARN WITHDRAW_EARNING'],
])('a pool of the kind %s on %s offers %s', (type, chain, actions) => {
  expect(getYieldAvailableActionsByType({ type, chain }).join(' ')).toBe(actions);
});

/**
 * The status is claimable unless a row says otherwise. The chain stays 'astar' even in rows for
 * other chains, since the action rules read the chain of the position and not that of its
 * unstakings.
 */
const unstaking = (claimable: string, status: UnstakingStatus = UnstakingStatus.CLAIMABLE): UnstakingInfo => ({
  chain: 'astar',
  status,
  claimable,
});

// The two Kusama pools differ in the reward alone: '0' gives no CLAIM_REWARD, '1' does. Astar
// offers it with no reward known. The amount 'x' is no number, so it counts as nothing staked and
// UNSTAKE is left out.
test.each([
  [LIQUID_STAKING, 'moonbeam', '0', [unstaking('1')], undefined, 'EARN WITHDRAW'],
  [NOMINATION_POOL, 'kusama', '5', [], '0', 'STAKE UNSTAKE'],
  [NOMINATION_POOL, 'kusama', '5', [], '1', 'STAKE UNSTAKE CLAIM_REWARD'],
  [NATIVE_STAKING, 'kusama', '5', [], '1', 'STAKE UNSTAKE'],
  [NATIVE_STAKING, 'astar', '5', [], undefined, 'STAKE UNSTAKE CLAIM_REWARD'],
  [NATIVE_STAKING, 'polkadot', '0', [unstaking('1', 'UNLOCKING')], undefined, 'STAKE CANCEL_UNSTAKE'],
  [NATIVE_STAKING, 'polkadot', 'x', [unstaking('1')], undefined, 'STAKE CANCEL_UNSTAKE WITHDRAW'],
])('with a position of the kind %s on %s of %s', (type, chain, activeStake, unstakings, reward, actions) => {
  const position = { type, chain, activeStake, unstakings };
  expect(getYieldAvailableActionsByPosition(position, { type }, reward).join(' ')).toBe(actions);
});

test('a stake earns when all its targets do', () => {
  const [earning, idle] = [{ status: EarningStatus.EARNING_REWARD }, { status: EarningStatus.NOT_EARNING }];
  expect(getEarningStatusByNominations(5n, [])).toBe('NOT_EARNING');
  // The amount outranks the targets: with 0 staked nothing earns, even on a target that does.
  expect(getEarningStatusByNominations(0n, [earning])).toBe('NOT_EARNING');
  expect(getEarningStatusByNominations(5n, [earning, idle])).toBe('PARTIALLY_EARNING');
  expect(getEarningStatusByNominations(5n, [earning])).toBe('EARNING_REWARD');
});

test('Astar chains pay all that is ready at once, others show the first', () => {
  const unstakings = [unstaking('9', 'UNLOCKING'), unstaking('3'), unstaking('4')];
  // Only the ready entries are added, 3 + 4 = 7; the 9 is still unlocking.
  expect(getAstarWithdrawable({ chain: 'astar', unstakings })).toMatchObject({ claimable: '7' });
  expect(getAstarWithdrawable({ chain: 'astar', unstakings: [] })).toBeUndefined();
  // With nothing to withdraw this rule still gives a record with zeros, where the one above gives
  // undefined.
  expect(getWithdrawalInfo({ chain: 'astar', unstakings: [] })).toMatchObject({ claimable: '0', waitingTime: 0 });
  // The check is for the very same object, the first claimable entry at place 1, and not for a
  // sum.
  expect(getWithdrawalInfo({ chain: 'polkadot', unstakings })).toBe(unstakings[1]);
});

test('targets go by the name that their chain gives them', () => {
  // Statemint is listed among the relay chains, while Ethereum is in no group and falls to the
  // last answer. The index that map also passes does no harm, as the function takes one argument.
  expect(['astar', 'kusama', 'statemint', 'moonbeam', 'ethereum'].map(getValidatorLabel)).toEqual([
    'dApp',
    'Validator',
    'Validator',
    'Collator',
    'Collator',
  ]);
  expect(isActionFromValidator(NATIVE_STAKING, 'moonbeam')).toBe(true);
  expect(isActionFromValidator(NATIVE_STAKING, 'polkadot')).toBe(false);
  // The type is tested before the chain, so pooled staking names no target even on Astar.
  expect(isActionFromValidator(StakingType.POOLED, 'astar')).toBe(false);
});

test('refusals name the amount, the number and the target', () => {
  const polkadot = { slug: 'polkadot', substrateInfo: { symbol: 'DOT', decimals: 10 } } as ChainInfo;
  // 12,500,000,000 of the smallest unit with 10 decimals make 1.25 DOT.
  expect(getMinStakeErrorMessage(polkadot, 12_500_000_000n)).toBe(
    'Insufficient stake. Please stake at least 1.25 DOT to get rewards',
  );
  expect(getMaxValidatorErrorMessage(polkadot, 16)).toBe('You cannot select more than 16 validators for this network');
  expect(getMaxValidatorErrorMessage({ slug: 'astar' }, 1)).toBe('You cannot select more than 1 dApp for this network');
  // Kusama's word would be 'validator', which pooled staking turns into 'pool'.
  expect(getExistUnstakeErrorMessage('kusama', 'pooled', true)).toBe(
    'You cannot stake more for a pool you are unstaking from',
  );
  expect(getExistUnstakeErrorMessage('moonbeam', 'nominated')).toBe('You can unstake from a collator once');
});

test('an error takes the text of its type, unless it gets one', () => {
  // An empty message counts as none, so the text of the type steps in.
  expect(new TransactionError(BasicTxErrorType.UNSUPPORTED, '').message).toBe(
    'This feature is not available with this token',
  );
  expect(new TransactionError(BasicTxErrorType.INVALID_PARAMS, 'Too little').message).toBe('Too little');
  const unknown = new TransactionError(StakingTxErrorType.NOT_ENOUGH_MIN_UNSTAKE);
  // A plain Error becomes {} in JSON because its message is not enumerable, so this one has to
  // hand out its name and message itself. A type without a text serves as its own message.
  expect(JSON.parse(JSON.stringify(unknown))).toEqual({ name: 'Error', message: 'NOT_ENOUGH_MIN_UNSTAKE' });
});

test('chosen validators survive the way as one text, whatever they are called', () => {
  // The first key becomes 'A___Ada Nodes___x'. Without its comma the name can't split the joined
  // text, and a separator inside the name does no harm, as just the part before the first one is
  // read.
  const keys = [getValidatorKey('A', 'Ada, Nodes___x'), getValidatorKey('B')];
  expect(keys[1]).toBe('B___');
  expect(parseNominations(keys.join(','))).toEqual(['A', 'B']);
  expect(parseNominations('')).toEqual(['']);
});

test('all is unstaked when the amount is what the target has, in any writing of its address', () => {
  const nominations = [{ validatorAddress: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', activeStake: '12' }];
  // This is the account of the nomination above, written with Polkadot's prefix. Comparing the raw
  // texts would find no match.
  const asPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
  expect(isUnstakeAll(asPolkadot, nominations, '12')).toBe(true);
  expect(isUnstakeAll(asPolkadot, nominations, '11')).toBe(false);
  // Where no nomination matches, the stake found is undefined, which equals no amount.
  expect(isUnstakeAll('other', nominations, '12')).toBe(false);
});

test('pool names lose characters that no keyboard has', () => {
  // The line break and the emoji go, but the spaces on both sides of the emoji stay, hence two in
  // a row. The tilde is the last character of the kept range.
  expect(transformPoolName('Pool\n 1 🚀 ~')).toBe('Pool 1  ~');
});

// A rate that is not yet an APY is compounded daily over the period: (1 + 0.1 / 365) ^ 30 - 1 is
// 0.8252 %. One that is an APY is shared out evenly: 100 * 0.1 * 30 / 365 = 0.8219.
test.each([
  [0, 0, 365, false, undefined, undefined],
  [10, 0, 365, false, 10.5156, 0],
  [10, 100, 30, true, 10, 0.8219],
  [10, 100, 30, false, 0.8252, 0.8252],
])('%d %% a year on %d for %d days', (rate, amount, period, isApy, apy, rewardInToken) => {
  const reward = calculateReward(rate, amount, period, isApy);
  // Undefined and 0 pass through as they are; other values are rounded to four places, so that
  // floating point noise can't fail a row.
  expect([reward.apy, reward.rewardInToken].map((value) => value && Number(value.toFixed(4)))).toEqual([
    apy,
    rewardInToken,
  ]);
});

test('an identity is looked up one level above, also where two accounts name each other as parent', async () => {
  const data = (text: string) => ({ isRaw: text !== '', asRaw: { toU8a: () => new TextEncoder().encode(text) } });
  const option = (value: unknown) => ({ unwrapOr: (other: unknown) => value ?? other });
  // Identities come in two shapes, a bare record for A and a pair with the record first for C, and
  // both must be readable.
  const identities: Record<string, unknown> = {
    A: { judgements: [1], info: { display: data('Ädä'), web: data('ada.example') } },
    C: [{ judgements: [], info: { display: data(''), web: data('c.example') } }, null],
  };
  // A and B name each other as parent, so a lookup that climbed until it found no parent would not
  // end.
  const parents: Record<string, unknown> = { A: ['B', data('one')], B: ['A', data('two')] };
  const api = {
    query: {
      identity: {
        identityOf: { multi: async (addresses: string[]) => addresses.map((address) => option(identities[address])) },
        superOf: { multi: async (addresses: string[]) => addresses.map((address) => option(parents[address])) },
      },
    },
  } as unknown as ApiPromise;
  expect(await parseIdentity(api, 'B')).toEqual(['Ädä/two', true]);
  // A has a parent, so its own identity is not used; as B has none, just the name 'one' is left.
  expect(await parseIdentity(api, 'A')).toEqual(['one', false]);
  expect(await parseIdentity(api, 'C')).toEqual(['c.example', false]);
  expect(await parseIdentity({ query: {} } as unknown as ApiPromise, 'A')).toEqual([undefined, false]);
});
