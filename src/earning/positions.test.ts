/*
 * Checks what a user with several accounts sees of one pool: first the positions, then the
 * unclaimed rewards. Both parts use the same two accounts, with 10 and 5, so that a view of
 * everything gives 15 and a view of the second account gives 5.
 */
import { EarningStatus, YieldPoolType } from '@/base/enums/earning';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import type { RootState } from '@/core/store/store';
import { getYieldPositionDetail } from './getYieldPositionDetail';
import { getYieldRewardTotal } from './getYieldRewardTotal';

const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const { EARNING_REWARD, NOT_EARNING, NOT_STAKING, PARTIALLY_EARNING, WAITING } = EarningStatus;
const view = (address: string) => ({ address, chains: ['kusama'], poolInfoMap: { KSM: {} } });
/**
 * The unstaking carries the same amount as the stake, and each position has one nomination, so
 * that a merged position can be told from a single one.
 */
const position = (address: string, totalStake: string, status: EarningStatus) =>
  ({
    slug: 'KSM',
    chain: 'kusama',
    type: YieldPoolType.NOMINATION_POOL,
    address,
    totalStake,
    activeStake: totalStake,
    unstakeBalance: '0',
    status,
    nominations: [{ validatorAddress: '12' }],
    unstakings: [{ claimable: totalStake }],
  }) as unknown as YieldPositionInfo;

test.each([
  [EARNING_REWARD, NOT_EARNING, PARTIALLY_EARNING],
  [EARNING_REWARD, NOT_STAKING, PARTIALLY_EARNING],
  [WAITING, WAITING, WAITING],
])('what all accounts hold together: %s and %s are %s', (first, second, status) => {
  // The third position holds nothing. It must not add an unstaking or a list entry, nor may its
  // NOT_EARNING change the status when the other two are WAITING.
  const positions = [position(ada, '10', first), position(bob, '5', second), position(bob, '0', NOT_EARNING)];
  const { compound, list } = getYieldPositionDetail(positions, 'KSM', view('ALL'));
  expect(compound).toMatchObject({ address: 'ALL', totalStake: '15', status, nominations: [] });
  expect(compound?.unstakings).toHaveLength(2);
  expect(list).toHaveLength(2);
});

test('one account has its own position, in a pool that is known', () => {
  const positions = [position(ada, '10', WAITING), position(bob, '5', WAITING)];
  // toBe asks for the very object that was passed in, not for an equal copy.
  expect(getYieldPositionDetail(positions, 'KSM', view(bob)).compound).toBe(positions[1]);
  const unknown = { ...view(bob), poolInfoMap: {} };
  expect(getYieldPositionDetail(positions, 'KSM', unknown)).toEqual({ compound: undefined, list: [] });
});

test.each([
  ['all accounts have their own rewards, not those of strangers', 'ALL', 'KSM', '15'],
  ['an account has its own', bob, 'KSM', '5'],
  ['native staking pays by itself', bob, 'DOT', '0'],
  ['an unknown pool', bob, 'constructor', undefined],
])('%s', (_, address, slug, total) => {
  // Rewards take the slug of the case, so the '0' for DOT comes from the type of the pool and not
  // from a lack of matching rewards.
  const reward = (owner: string, unclaimedReward: string) => ({
    slug,
    chain: 'kusama',
    address: owner,
    unclaimedReward,
  });
  // The third reward belongs to an address outside the account list, so its 100 must stay out of
  // the total for ALL. The slug 'constructor' is a name that plain objects inherit, and it must
  // not pass for a known pool.
  const wallet = {
    accountState: { accounts: [{ address: 'ALL' }, { address: ada }, { address: bob }], currentAccount: { address } },
    earning: {
      poolInfoMap: { KSM: { type: YieldPoolType.NOMINATION_POOL }, DOT: { type: YieldPoolType.NATIVE_STAKING } },
      earningRewards: [reward(ada, '10'), reward(bob, '5'), reward('5Stranger', '100')],
    },
  };
  expect(getYieldRewardTotal(slug, ['kusama'], wallet as unknown as RootState)).toBe(total);
});
