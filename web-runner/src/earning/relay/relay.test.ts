/*
 * Checks how stakes and chain figures are read and which requests to unstake or cancel are
 * refused. The readers run against a fake node, a record from storage key to SCALE bytes, so a
 * test describes a chain by the bytes it would hold. The tests of the rules at the end need no
 * node.
 */
import { u8aConcat, u8aToHex } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import type { SocketLink } from '../../substrate/openSocket';
import { littleEndian, storageKey, twoxConcat } from '../../substrate/storageKeys';
import { ACTIVE_ERA, readFigures } from './figures';
import { ledgerKeys } from './ledger';
import { memberKey } from './pools';
import { noStake, readNativeStake, readStakes } from './positions';
import { findNewest, judgeUnstake } from './rules';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const key = decodeAddress(ADA);
const [one, two] = [new Uint8Array(32).fill(1), new Uint8Array(32).fill(2)];
const number = (value: number, length = 4) => littleEndian(BigInt(value), length);
/**
 * The one-byte form of a SCALE compact, with the value above two zero mode bits: 9 becomes 36. It
 * holds up to 63; 64 would wrap round to 0.
 */
const compact = (value: number) => Uint8Array.of(value << 2);

/** A node that keeps some values and knows no runtime calls. */
const openNode = (storage: Record<string, Uint8Array>) =>
  ({
    rpc: {
      async send(method: string, [keys]: [string[]]) {
        if (method !== 'state_queryStorageAt') throw new Error('Method not found');
        return [{ changes: keys.map((each) => [each, storage[each] ? u8aToHex(storage[each]) : null]) }];
      },
    },
  }) as unknown as SocketLink;

test('a relay chain that has moved its staking counts as one without', async () => {
  const mode = storageKey('StakingAhClient', 'Mode');
  const storage = { [ACTIVE_ERA]: number(5) };
  expect(await readFigures(openNode({ ...storage, [mode]: Uint8Array.of(0) }))).toMatchObject({
    era: 5,
    mostTargets: 16,
  });
  expect(await readFigures(openNode({ ...storage, [mode]: Uint8Array.of(2) }))).toBeNull();
  expect(await readFigures(openNode({}))).toBeNull();
  const read = async () => noStake;
  // An absent mode does not hold back the stakes, while mode 2 leaves the address out of the map
  // instead of giving it `noStake`.
  expect((await readStakes(openNode({}), [ADA], memberKey, read)).size).toBe(1);
  expect((await readStakes(openNode({ [mode]: Uint8Array.of(2) }), [ADA], memberKey, read)).size).toBe(0);
});

/** Nominated in era 7, with nothing or something on the first of two validators. */
function readStakeIn(era: number, share: number) {
  const [bonded, ledger, nominators] = ledgerKeys(ADA) as [string, string, string];
  // With no `ErasStakersOverview` beside it, `readShares` takes this for an older runtime. The
  // account is second in the list: its key starts at byte 36, so its share is read from byte 68,
  // where 5 is stored as 20.
  const list = storageKey('Staking', 'ErasStakers', twoxConcat(number(era)), twoxConcat(one));
  const node = openNode({
    [ACTIVE_ERA]: number(era),
    [storageKey('Staking', 'CurrentEra')]: number(era),
    [bonded]: key,
    [ledger]: u8aConcat(key, compact(9), compact(6), compact(1), compact(3), compact(era)),
    [nominators]: u8aConcat(compact(2), one, two, number(7), [0]),
    ...(share > 0 && { [list]: u8aConcat(compact(9), compact(1), compact(2), two, compact(3), key, compact(share)) }),
  });
  return readNativeStake(node, 'polkadot', ADA, (target) => ({ validatorAddress: String(target[0]) }));
}

// The nomination dates from era 7, so 9 is the first era here in which no share means not earning.
// A share in era 8 settles the matter early, also for the other target.
test.each([
  [7, 0, 'WAITING', ['WAITING', 'WAITING']],
  [8, 0, 'WAITING', ['WAITING', 'WAITING']], // the election had begun before
  [8, 5, 'EARNING_REWARD', ['EARNING_REWARD', 'NOT_EARNING']],
  [9, 0, 'NOT_EARNING', ['NOT_EARNING', 'NOT_EARNING']],
])('two eras may go by before a stake counts: era %d with %d behind the first', async (era, share, status, each) => {
  const stake = await readStakeIn(era, share);
  expect(stake).toMatchObject({ status, activeStake: '6', unstakeBalance: '3', totalStake: '9' });
  expect(stake.nominations.map((nomination) => nomination.status)).toEqual(each);
  expect(stake.unstakings).toMatchObject([{ status: 'UNLOCKING', claimable: '3', waitingTime: 0 }]);
});

const chunks = [3n, 5n].map((amount, era) => ({ amount, era }));

// Taking 9 would leave 1, less than 2; 8 leaves exactly 2 and 10 leaves nothing, and both pass.
// Two chunks stay below the limit of three requests.
test.each([
  [0n, 'INVALID_PARAMS'],
  [11n, 'NOT_ENOUGH_BALANCE'],
  [9n, 'INVALID_ACTIVE_STAKE'],
  [8n, undefined],
  [10n, undefined],
])('of 10, of which 2 have to stay, taking out %d', (amount, problem) => {
  const ledger = { active: 10n, unlocking: chunks };
  expect(judgeUnstake(amount, ledger, 2n, { maxWithdrawalRequestPerFarmer: 3 })[0]?.errorType).toBe(problem);
});

test('only the newest request can be cancelled: the chain would take from it in any case', () => {
  // Requests are told apart by amount: 5 is the last chunk, 3 an older one, and 4 belongs to none.
  expect(findNewest(chunks, { claimable: '5' })).toBe(chunks[1]);
  expect(() => findNewest(chunks, { claimable: '3' })).toThrow('Only your newest');
  expect(() => findNewest(chunks, { claimable: '4' })).toThrow('no longer exists');
});
