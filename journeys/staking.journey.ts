/*
 * Stakes on local chains from joining to getting the money back, and checks the positions that the
 * engine reports after each stage. Requests go straight to the engine and approve confirms them in
 * the popup, while control makes eras pass, rewards arrive and waiting times end. Chain and engine
 * catch up with each other at their own pace, so most readings are polled. The last test asks for
 * the early check alone, with a changed balance and with the chain switched off.
 */
import type { Page } from '@playwright/test';
import { WsProvider } from '@polkadot/rpc-provider/ws';
import { kusamaChain, stakingChain } from '../dev/world/settings.ts';
import type { NominationPoolInfo, ValidatorInfo } from '../src/core/messages/records/earning.ts';
import { askEngine } from './engineFrame.ts';
import { expect, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';
import { approve, control, DOT, join, KSM, POOLS, readPosition, STAKING } from './stakes.ts';

// Real elections, payouts and unbonding: the engine is asked as the screens ask it, the user decides in the popup.

const readFree = async (page: Page, address: string, networkKey: string) =>
  BigInt((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey })).value);

/** A newcomer whose coins have arrived: the chains start with the first call, and eras pass in between. */
async function openStaker(page: Page, chain: 'polkadot' | 'kusama'): Promise<string> {
  const { substrate } = await openNewcomer(page, 'substrate');
  // Retries both while the call fails and while the balance is still zero.
  await expect(async () => expect(await readFree(page, substrate, chain)).toBeGreaterThan(0n)).toPass();
  return substrate;
}

test('a stake behind two validators earns, and comes back when it is wanted', async ({ page }) => {
  test.slow(); // three days go by
  const address = await openStaker(page, 'polkadot');
  const { targets } = await askEngine(page, 'pri(yield.getTargets)', { slug: STAKING });
  const names = (targets as ValidatorInfo[]).map(({ identity }) => identity);
  // Compared as sets, because the order of the validators is not fixed.
  expect(new Set(names)).toEqual(new Set(['Ada, Nodes', 'Bela Stakes', 'Cleo']));
  const selectedValidators = (targets as ValidatorInfo[]).slice(0, 2);

  await approve(page, join(page, { slug: STAKING, address, amount: String(12n * DOT), selectedValidators }));
  await expect
    .poll(() => readPosition(page, STAKING))
    .toMatchObject({ activeStake: String(12n * DOT), status: 'WAITING' });
  expect((await readPosition(page, STAKING))?.nominations).toHaveLength(2);

  // The election may have begun before the stake was there.
  await expect(async () => {
    // Every retry brings on another era instead of merely reading again, since a stake that missed
    // one election has to wait for the next.
    await control(stakingChain.controlPort, 'era');
    expect(await readPosition(page, STAKING)).toMatchObject({ status: 'EARNING_REWARD' });
  }).toPass();
  await control(stakingChain.controlPort, 'era');
  const readActive = async () => BigInt((await readPosition(page, STAKING))?.activeStake ?? 0);
  // Rewards are added to the stake itself, so earning shows as an active stake above the 12 DOT
  // put in.
  await expect.poll(async () => (await readActive()) > 12n * DOT).toBe(true);

  const before = await readActive();
  const [poolInfo] = await askEngine(page, 'pri(yield.subscribePoolInfo)', {});
  const request = { slug: STAKING, address, fastLeave: false, poolInfo: poolInfo! };
  // Returns the promise unawaited, so the same helper serves requests that are refused at once and
  // those that go through approve.
  const leave = (amount: bigint) => askEngine(page, 'pri(yield.leave.submit)', { ...request, amount: String(amount) });
  // The chain itself would take everything.
  expect((await leave(50n * DOT)).errors).toHaveLength(1);
  // Would leave a single smallest unit staked, which is more than nothing but below the minimum.
  expect((await leave(before - 1n)).errors[0]?.message).toContain('below minimum active threshold');

  await approve(page, leave(4n * DOT));
  const readUnstaking = async () => (await readPosition(page, STAKING))?.unstakings[0];
  await expect
    .poll(readUnstaking)
    .toMatchObject({ status: 'UNLOCKING', claimable: String(4n * DOT), waitingTime: 672 });
  // Cancelling needs the very entry that the engine reported, so it is read after the position
  // shows the unstaking.
  const selectedUnstaking = await readUnstaking();
  await approve(
    page,
    askEngine(page, 'pri(yield.cancelWithdrawal.submit)', { slug: STAKING, address, selectedUnstaking }),
  );
  await expect.poll(readUnstaking).toBeUndefined();
  // Not an exact match, as a further reward may have been added to the stake in the meantime.
  expect(await readActive()).toBeGreaterThanOrEqual(before);

  await approve(page, leave(4n * DOT));
  await expect.poll(readUnstaking).toBeDefined();
  // Ends the waiting time for this account on the chain; the engine then has to notice by itself
  // that the stake can be claimed.
  await control(stakingChain.controlPort, 'ripen', { address });
  await expect.poll(readUnstaking).toMatchObject({ status: 'CLAIMABLE' });
  const free = await readFree(page, address, 'polkadot');
  const unstakingInfo = (await readUnstaking())!;
  await approve(page, askEngine(page, 'pri(yield.withdraw.submit)', { slug: STAKING, address, unstakingInfo }));
  // The fee comes off the 4 DOT paid back, so the test asks only for more than 3 DOT above the
  // earlier balance.
  await expect.poll(async () => (await readFree(page, address, 'polkadot')) > free + 3n * DOT).toBe(true);
});

test('a pool pays its members, who may stake that too', async ({ page }) => {
  const address = await openStaker(page, 'kusama');
  const { targets } = await askEngine(page, 'pri(yield.getTargets)', { slug: POOLS });
  const joinPool = (wanted: number) => {
    const selectedPool = (targets as NominationPoolInfo[]).find(({ id }) => id === wanted);
    return join(page, { slug: POOLS, address, amount: String(3n * KSM), selectedPool });
  };
  // The refusal comes back in the answer itself, so there is nothing to approve. Pool 12 then
  // takes the same amount.
  expect((await joinPool(7)).errors[0]?.message).toBe('Invalid. Inactive nomination pool');
  await approve(page, joinPool(12));
  await expect
    .poll(() => readPosition(page, POOLS))
    .toMatchObject({
      activeStake: String(3n * KSM),
      nominations: [{ validatorAddress: '12', validatorIdentity: 'Lighthouse' }],
    });

  // A quarter of a KSM, 250000000000 in the smallest unit.
  await control(kusamaChain.controlPort, 'reward', { address, amount: String(KSM / 4n) });
  const readReward = async () => {
    const { data } = await askEngine(page, 'pri(yield.subscribeYieldReward)', {});
    return Object.values(data).find((reward) => reward.address === address)?.unclaimedReward;
  };
  await expect.poll(readReward).toBe(String(KSM / 4n));
  await approve(page, askEngine(page, 'pri(yield.claimReward.submit)', { slug: POOLS, address, bondReward: true }));
  // With bondReward the reward joins the stake and is not paid out: 3 KSM and a quarter make 13/4
  // KSM, or 3250000000000. The unclaimed reward then falls to zero.
  await expect.poll(() => readPosition(page, POOLS)).toMatchObject({ activeStake: String((13n * KSM) / 4n) });
  await expect.poll(readReward).toBe('0');
});

test('a user with too little money or no connection finds out before filling in a form', async ({ page }) => {
  const address = await openStaker(page, 'polkadot');
  const check = () => askEngine(page, 'pri(yield.join.earlyValidate)', { slug: STAKING, address });
  expect(await check()).toEqual({ passed: true });

  const node = new WsProvider(`ws://127.0.0.1:${stakingChain.port}`);
  await node.isReady;
  // Writes the account's balance straight into the chain's storage, without a transaction or a
  // fee, so the limit can be met to the last unit.
  const setBalance = (free: bigint) =>
    node.send('dev_setStorage', [{ System: { Account: [[[address], { data: { free: String(free) } }]] } }]);
  await setBalance((5n * DOT) / 2n);
  const tooLittle = { passed: false, errorMessage: 'You need at least 2.5 DOT (Polkadot) to start earning' };
  expect(await check()).toEqual(tooLittle);
  // Exactly 2.5 DOT, 25000000000 units, is still refused; one unit more passes.
  await setBalance((5n * DOT) / 2n + 1n);
  expect(await check()).toEqual({ passed: true });
  await node.disconnect();

  const readStatistic = async () => {
    const pools = await askEngine(page, 'pri(yield.subscribePoolInfo)', {});
    return pools.find(({ slug }) => slug === STAKING)?.statistic;
  };
  await askEngine(page, 'pri(chainService.disableChain)', 'polkadot');
  // The engine drops the statistic some time after the chain is disabled. Checking before that
  // could still get the answer of a connected chain.
  await expect.poll(readStatistic).toBeUndefined();
  expect((await check()).errorMessage).toContain('Check your Internet connection');
  await askEngine(page, 'pri(chainService.enableChain)', { chainSlug: 'polkadot', enableTokens: true });
  // Waits until the pool's data is back, which shows that the engine recovers once the chain is
  // enabled again.
  await expect.poll(readStatistic).toBeDefined();
});
