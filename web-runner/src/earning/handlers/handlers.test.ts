/*
 * Runs the Astar staking handler against a hand-made chain, service state and `fetch`, with no
 * network. Before each test the handler reports into `pool` and `position`, and the fake earning
 * service hands the same objects back, so a test can steer the handler by altering what it
 * reported. Those two are rebuilt each time; `free` is not, and keeps its last value for later
 * tests. The fake calls return plain arrays, which lets tests compare transactions by value.
 */
import type { ApiPromise } from '@polkadot/api';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { ValidatorInfo, YieldPoolInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { AstarNativeStakingPoolHandler } from './AstarNativeStakingPoolHandler';
import type { PoolHandlerState } from './PoolHandlerState';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const [SHOP, GAME] = [`0x${'Ab'.repeat(20)}`, ADA];
/**
 * The shop's address is in mixed case. Positions, targets and claims are expected to carry this
 * lower-case form, while an address passed in by the caller goes into the call as given.
 */
const shop = SHOP.toLowerCase();
const ASTR = 10n ** 18n;
const ERA = 100;

/** A value of the chain's codec. */
const value = <Plain>(plain: Plain) => ({ toJSON: () => plain, toString: () => String(plain) });
/**
 * `call('unbondAndUnstake')({ Evm: SHOP }, '5')` gives `['unbondAndUnstake', { Evm: SHOP }, '5']`.
 */
const call =
  (name: string) =>
  (...args: unknown[]) => [name, ...args];

/**
 * One storage entry: the key holds account and contract, the value a history of stakes. Amounts
 * are written in hex, so 500n becomes `0x1f4`, and the handler has to parse them as such.
 */
const entry = (contract: object, stakes: [staked: bigint, era: number][]) => [
  { args: [value(ADA), value(contract)] },
  value({ stakes: stakes.map(([staked, era]) => ({ staked: `0x${staked.toString(16)}`, era })) }),
];
/**
 * With the current era at 100 and 24 hours to an era, these chunks wait -48, -24 and 0 hours.
 * Together they make 12 unstaked, of which the first two, 3 + 4 = 7, can be withdrawn.
 */
const ledger = {
  locked: 1,
  unbondingInfo: {
    unlockingChunks: [
      [3n, 98],
      [4n, 99],
      [5n, 100],
    ].map(([amount, unlockEra]) => ({ amount: Number(amount), unlockEra })),
  },
};

/** A chain where Ada stakes on a shop, and a little on a game. */
const dappsStaking = {
  currentEra: Object.assign(
    async (report?: (era: unknown) => void) => (report ? (report(value(ERA)), () => undefined) : value(ERA)),
    {},
  ),
  ledger: {
    // The answers are in the order of the addresses subscribed below: the first is Ada's, the
    // second belongs to an account with nothing locked.
    multi: async (_: string[], report: (found: unknown[]) => void) => (
      report([value(ledger), value({ locked: 0 })]),
      () => undefined
    ),
  },
  generalStakerInfo: {
    // The last stake of a history is the one that holds now: 500 ASTR on the shop, one smallest
    // unit less on the game, and 0 on the third. That makes 1000 ASTR - 1 active, and the third
    // contract is no nomination any more, though its earlier eras can still be claimed.
    entries: async () => [
      entry({ evm: SHOP }, [
        [ASTR, 10],
        [500n * ASTR, 70],
      ]),
      entry({ wasm: GAME }, [[500n * ASTR - 1n, 98]]),
      entry({ wasm: 'gone' }, [
        [ASTR, 50],
        [0n, 60],
      ]),
    ],
  },
  // The key is `Evm` here but `evm` in the entries above. Two stakers reach the limit of 2, so the
  // shop counts as crowded; null for the game has to become a total of 0.
  contractEraStake: async (contract: object) => value('Evm' in contract ? { total: 7, numberOfStakers: 2 } : null),
};
const api = {
  query: { dappsStaking },
  consts: {
    dappsStaking: {
      minimumStakingAmount: 500n * ASTR,
      unbondingPeriod: 10,
      maxNumberOfStakersPerContract: 2,
    },
  },
  tx: {
    dappsStaking: Object.fromEntries(
      ['bondAndStake', 'unbondAndUnstake', 'withdrawUnbonded', 'claimStaker'].map((name) => [name, call(name)]),
    ),
    utility: { batch: (calls: unknown[]) => calls },
  },
} as unknown as ApiPromise;

const coin = {
  slug: 'astar-NATIVE-ASTR',
  symbol: 'ASTR',
  decimals: 18,
  minAmount: '1000000',
  originChain: 'astar',
  multiChainAsset: 'ASTR-Astar',
} as ChainAsset;

let free = 0n;
let pool: YieldPoolInfo | undefined;
let position: YieldPositionInfo | undefined;
const state: Partial<PoolHandlerState> = {
  activeChainSlugs: ['astar'],
  isConnected: () => true,
  getSubstrateApi: () => ({ isReady: Promise.resolve({ api }) }),
  getChainInfo: () => ({ slug: 'astar', name: 'Astar', substrateInfo: { symbol: 'ASTR', decimals: 18 } }) as ChainInfo,
  getNativeTokenInfo: () => coin,
  earningService: {
    getYieldPool: async () => pool,
    getYieldPosition: async () => position,
    getLastValidators: async () => [],
    getTargetNames: async () => new Map(),
  },
  balanceService: { getTokenFreeBalance: async () => ({ value: String(free) }) },
  subscanService: {
    checkSupportedSubscanChain: () => true,
    // The two times are the same moment, once in seconds and once in milliseconds. Any account but
    // Ada's fails, to show that one failure does not lose the rewards of the others.
    getRewardHistoryList: async (_, address) => {
      if (address !== ADA) throw new Error('The index answered 429');
      return {
        list: [1_700_000_000, 1_700_000_000_000].map((time, index) => ({
          block_timestamp: time,
          amount: '5',
          event_index: `1-${index}`,
        })),
      };
    },
  },
};
const handler = new AstarNativeStakingPoolHandler(state as PoolHandlerState, 'astar');

beforeEach(async () => {
  // An address ending in `apy` gets the yield, any other the list of dApps. The shop's icon is not
  // a URL and has to be dropped.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if ((address as string).endsWith('apy')) return Response.json(12.5);
    return Response.json([
      { name: 'Shop', address: SHOP, iconUrl: 'no address' },
      { name: 'Game', address: GAME, iconUrl: 'https://game.example/a.png' },
    ]);
  });
  pool = position = undefined;
  await handler.subscribePoolInfo((reported) => (pool = reported));
  // Reports about the second account are ignored, or they could replace Ada's position.
  await handler.subscribePoolPosition([ADA, 'other'], (reported) => reported.address === ADA && (position = reported));
  // Lets promise callbacks that are still queued run before a test reads the results.
  await new Promise(setImmediate);
});

test('a pool names its chain and what it pays', () => {
  // The period is 10 eras of 24 hours. The balance to keep is one whole ASTR, not the asset's
  // `minAmount`.
  expect(pool).toMatchObject({
    slug: 'ASTR___native_staking___astar',
    group: 'ASTR-Astar',
    metadata: { description: 'Start staking with just 500 ASTR', maintainBalance: String(ASTR) },
    statistic: { era: ERA, totalApy: 12.5, unstakingPeriod: 240, earningThreshold: { join: String(500n * ASTR) } },
  });
});

test('a position lists what is on each dApp, and what was taken out', () => {
  // The shop has exactly the minimum and earns; the game is one unit short and does not, hence the
  // partial status. A chunk that unlocks in the current era still counts as unlocking.
  expect(position).toMatchObject({
    status: 'PARTIALLY_EARNING',
    activeStake: String(1000n * ASTR - 1n),
    unstakeBalance: '12',
    nominations: [
      { validatorAddress: shop, validatorIdentity: 'Shop', status: 'EARNING_REWARD' },
      { validatorAddress: GAME, status: 'NOT_EARNING' },
    ],
    unstakings: [
      { status: 'CLAIMABLE', waitingTime: -48 },
      { status: 'CLAIMABLE', waitingTime: -24 },
      { status: 'UNLOCKING', waitingTime: 0 },
    ],
  });
});

test('the network’s list is what can be staked on', async () => {
  const targets = await handler.getPoolTargets();
  expect(targets.find(({ identity }) => identity === 'Shop')).toMatchObject({
    address: shop,
    totalStake: '7',
    isCrowded: true,
    icon: undefined,
  });
  expect(targets.find(({ identity }) => identity === 'Game')).toMatchObject({
    totalStake: '0',
    isCrowded: false,
    icon: 'https://game.example/a.png',
  });
});

test('calls name the contract in its own form, and a claim holds fifty eras of each', async () => {
  expect(await handler.handleYieldUnstake('5', ADA, SHOP)).toEqual([
    'staking.leave_pool',
    ['unbondAndUnstake', { Evm: SHOP }, '5'],
  ]);
  await expect(handler.handleYieldUnstake('5', ADA)).rejects.toThrow('Undefined error');
  await expect(handler.handleYieldLeave(true, '5', ADA, SHOP)).rejects.toThrow('not available');
  const claims = (await handler.handleYieldClaimReward(ADA)) as unknown as [string, object][];
  const countOf = (contract: object) =>
    claims.filter(([, each]) => JSON.stringify(each) === JSON.stringify(contract)).length;
  // The shop's stake dates from era 10, so 90 eras up to 99 are open and the limit cuts them to
  // 50. The game has eras 98 and 99. The third was staked on from era 50 until it dropped to 0 in
  // era 60, which leaves 10.
  expect([countOf({ Evm: shop }), countOf({ Wasm: GAME }), countOf({ Wasm: 'gone' })]).toEqual([50, 2, 10]);
  expect(await handler.findWithdrawable(ADA)).toMatchObject({ claimable: '7' });
});

// The stake already there counts: 1 added to the game's 500 ASTR - 1 is exactly the minimum and
// passes. The last row names 500 ASTR although the target says `minBond: '9'`, so the limit is the
// chain's.
test.each([
  ['nothing', shop, 0n, ['Amount must be greater than 0']],
  ['enough together with what is there', GAME, 1n, []],
  [
    'too little for a new one',
    'new',
    499n * ASTR,
    ['Insufficient stake. Please stake at least 500 ASTR to get rewards'],
  ],
])('staking %s', async (_, address, amount, problems) => {
  const data = {
    slug: '',
    address: ADA,
    amount: String(amount),
    selectedValidators: [{ address, minBond: '9' } as ValidatorInfo],
  };
  expect((await handler.validateYieldJoin(data)).map(({ message }) => message)).toEqual(problems);
});

test('a dApp that is being left takes no more, and can be left once', async () => {
  // The fake service returns this very object, so the handler sees the change. With 5 staked,
  // adding 1 stays far below the minimum, and both problems are reported together.
  position!.nominations[1]!.hasUnstaking = true;
  position!.nominations[1]!.activeStake = '5';
  const data = {
    slug: '',
    address: ADA,
    amount: '1',
    selectedValidators: [{ address: GAME, minBond: '0' } as ValidatorInfo],
  };
  expect((await handler.validateYieldJoin(data)).map(({ errorType }) => errorType)).toEqual([
    'NOT_ENOUGH_MIN_STAKE',
    'EXIST_UNSTAKING_REQUEST',
  ]);
  expect(await handler.validateYieldJoin({ ...data, selectedValidators: [] })).toMatchObject([
    { errorType: 'INVALID_PARAMS' },
  ]);
  const leave = async (amount: string, target?: string) =>
    (await handler.validateYieldLeave(amount, ADA, false, target)).map(({ errorType }) => errorType);
  expect(await leave('5', GAME)).toEqual(['EXIST_UNSTAKING_REQUEST']);
  // Taking out the whole stake is allowed. Taking out 1 would leave 500 ASTR - 1, which is neither
  // nothing nor the minimum.
  expect(await leave(String(500n * ASTR), SHOP)).toEqual([]);
  expect(await leave('1', SHOP)).toEqual(['INVALID_ACTIVE_STAKE']);
  expect(await leave('1')).toEqual(['INTERNAL_ERROR']);
});

test('one smallest unit more than what has to stay is enough to begin', async () => {
  // 500 ASTR to join and 1 ASTR that has to stay make 501. The balance must exceed that sum: equal
  // is refused, one unit more passes.
  free = 501n * ASTR;
  expect(await handler.earlyValidate({ address: ADA })).toEqual({
    passed: false,
    errorMessage: 'You need at least 501 ASTR (Astar) to start earning',
  });
  free += 1n;
  expect(await handler.earlyValidate({ address: ADA })).toEqual({ passed: true });
  // The balance would still be enough, but there is no pool record left to check it against.
  pool = undefined;
  expect(await handler.earlyValidate({ address: 'ALL' })).toMatchObject({ passed: false });
});

test('a plan that can’t be made has the plain step', async () => {
  const path = await handler.generateOptimalPath({ address: ADA, amount: '', slug: '', targets: [] });
  expect(path).toEqual({
    steps: [
      { id: 0, name: 'Fill information', type: 'DEFAULT' },
      { id: 1, name: 'Nominate dApps', type: 'NOMINATE' },
    ],
    totalFee: [{ slug: '' }, { slug: coin.slug, amount: '0' }],
  });
});

test('rewards come with their time in ms, also when one account can’t be asked about', async () => {
  const times: number[] = [];
  // The failing account comes first, so its error must not stop the loop or the request for Ada.
  await handler.getPoolRewardHistory(['other', ADA], ({ blockTimestamp }) => times.push(blockTimestamp));
  expect(times).toEqual([1_700_000_000_000, 1_700_000_000_000]);
});
