import { kusamaChain, stakingChain } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import type { NominationPoolInfo, ValidatorInfo } from '../src/core/messages/records/earning.ts';
import { askEngine, engineFrame, password } from './engineFrame.ts';
import { button, expect, type Locator, type Page, press, test } from './journey.ts';
import { createAccounts, openNewcomer, reportNewcomer } from './newcomer.ts';
import { approve, control, DOT, join, KSM, POOLS, readPosition, STAKING } from './stakes.ts';

type Screen = 'CancelUnstake' | 'ClaimReward' | 'Unbond' | 'Withdraw';

const openScreen = (page: Page, screen: Screen, slug: string) =>
  page.evaluate(
    ([name, pool]) => {
      window.device?.openRoute('Drawer', {
        screen: 'TransactionAction',
        params: { screen: name, params: { slug: pool } },
      });
    },
    [screen, slug] as const,
  );

/** Follows the link that the lists of ways to earn lead to. */
async function openForm(page: Page, slug: string, target = '') {
  const query = new URLSearchParams({ slug, target, redirectFromPreview: 'true' });
  await page.evaluate(
    (link) => window.device?.openLink(link),
    `quillet://drawer/transaction-action/earning?${query.toString()}`,
  );
  const start = page.getByText('Stake to earn');
  await start.waitFor();
  // Touches are swallowed while the sheet comes up, and the chain may be slow to answer the one that is not.
  await expect(async () => {
    if (await start.isVisible()) await start.click({ timeout: 5000 });
    await expect(start).toBeHidden({ timeout: 5000 });
  }).toPass();
}

/** Presses until something has followed: touches are swallowed while a screen or sheet comes up. */
const pressUntil = (page: Page, name: string, result: Locator) =>
  expect(async () => {
    if (!(await result.isVisible())) await button(page, name).click({ timeout: 2000 });
    await expect(result).toBeVisible({ timeout: 5000 });
  }).toPass();

/** What happens when the wallet comes back after a while. */
async function restartEngine(page: Page) {
  const frame = engineFrame(page);
  await frame.goto(frame.url());
  await askEngine(page, 'pri(keyring.unlock)', { password });
  // The forms have heard the engine's first news by then.
  await page.waitForTimeout(4000);
}

async function submit(page: Page, name: string) {
  await pressUntil(page, name, button(page, 'Approve'));
  await pressUntil(page, 'Approve', page.getByText('Transaction submitted!'));
}

test('a user who stakes more than there is can change the amount, and joins the chosen pool', async ({ page }) => {
  test.slow();
  const { substrate: address } = await openNewcomer(page, 'substrate');
  await openForm(page, POOLS);
  const amount = page.getByPlaceholder('Amount');
  await expect(amount).toBeFocused();
  await press(page, 'Pool');
  await press(page, 'Sorting');
  await page.getByText('Highest total stake').click();
  await page.getByText('Lighthouse').click();

  await amount.fill('500');
  await press(page, 'Stake');
  await page.getByText('Insufficient balance. Amount must be smaller than available balance').waitFor();
  await page.getByText('I understand').click();
  await expect(page.getByText('Fill information')).toBeVisible();
  await amount.fill('2.75');
  await restartEngine(page);
  await expect(page.getByText('Lighthouse')).toBeVisible();
  await expect(amount).toHaveValue('2.75');
  await submit(page, 'Stake');
  await expect
    .poll(() => readPosition(page, POOLS))
    .toMatchObject({ address, activeStake: String((11n * KSM) / 4n), nominations: [{ validatorAddress: '12' }] });

  await openForm(page, POOLS);
  await page.getByText('This account is currently a member of a nomination pool.').waitFor();
  await page.getByText('Explore Earning options').click();
  await expect(page.getByText('Start earning')).toBeHidden();
});

test('a user who chooses few validators is asked, and the chain nominates the applied ones', async ({ page }) => {
  test.slow();
  await openNewcomer(page, 'substrate');
  const { targets } = await askEngine(page, 'pri(yield.getTargets)', { slug: STAKING });
  const [first, second, third] = (targets as ValidatorInfo[]).map(({ identity }) => identity ?? '');
  await openForm(page, STAKING);
  await page.getByPlaceholder('Amount').fill('12');
  const choose = async (names: (string | undefined)[], count: number) => {
    await press(page, 'Select validator');
    for (const name of names)
      await page
        .getByText(name ?? '', { exact: true })
        .last()
        .click();
    await page.getByText(`Apply ${count} validators`).click();
  };
  await choose([first, second], 2);
  await press(page, 'Stake');
  await page.getByText('Do you wish to continue with 2 validators?').waitFor();
  await page.getByText('Go back').click();
  await choose([third], 3);
  await press(page, 'Stake');
  await page.getByText('continue with 3 validators?').waitFor();
  await submit(page, 'Continue');
  await expect.poll(async () => (await readPosition(page, STAKING))?.nominations.length).toBe(3);

  // A link to one of them must not take the stake from the others.
  await openForm(page, STAKING, (targets as ValidatorInfo[])[0]?.address);
  await page.getByText('This account is currently nominating 3 validators.').waitFor();
  await page.getByText('Keep current validators').click();
  await restartEngine(page);
  await expect(page.getByText('Selected 3 validators')).toBeVisible();
});

test('the newest unstaking can be taken back, and a ripe one is paid', async ({ page }) => {
  test.slow();
  const { substrate: address } = await openNewcomer(page, 'substrate');
  const { targets } = await askEngine(page, 'pri(yield.getTargets)', { slug: STAKING });
  const selectedValidators = targets as ValidatorInfo[];
  await approve(page, join(page, { slug: STAKING, address, amount: String(12n * DOT), selectedValidators }));
  await expect.poll(() => readPosition(page, STAKING)).toBeDefined();

  const readRequests = async () => (await readPosition(page, STAKING))?.unstakings.map(({ claimable }) => claimable);
  const unstake = async (amount: string, expected: bigint[]) => {
    await openScreen(page, 'Unbond', STAKING);
    await page.getByPlaceholder('Amount').fill(amount);
    await submit(page, 'Unstake');
    await expect.poll(readRequests).toEqual(expected.map(String));
    await press(page, 'Back to home');
  };
  await unstake('3', [3n * DOT]);
  await control(stakingChain.controlPort, 'era');
  await unstake('2', [3n * DOT, 2n * DOT]);

  await openScreen(page, 'CancelUnstake', STAKING);
  await pressUntil(page, 'Continue', page.getByText(/newest/));
  await page.getByText('Select an unstake request').click();
  await expect(page.getByText('Waiting')).toHaveCount(2);
  await page.getByText('Waiting').last().click();
  await submit(page, 'Continue');
  await expect.poll(readRequests).toEqual([String(3n * DOT)]);
  await press(page, 'Back to home');

  await control(stakingChain.controlPort, 'ripen', { address });
  await expect.poll(async () => (await readPosition(page, STAKING))?.unstakings[0]?.status).toBe('CLAIMABLE');
  await openScreen(page, 'Withdraw', STAKING);
  await expect(page.getByText('Amount', { exact: true }).locator('../..')).toContainText('3');
  await submit(page, 'Continue');
  await expect.poll(readRequests).toEqual([]);
  await press(page, 'Back to home');

  // Taking everything out ends the nomination, too.
  const readNominations = async () => (await readPosition(page, STAKING))?.nominations.length;
  await unstake('9', [9n * DOT]);
  await expect.poll(readNominations).toBe(0);
  await restartEngine(page);
  await openScreen(page, 'CancelUnstake', STAKING);
  await submit(page, 'Continue');
  await expect.poll(readNominations).toBe(3);
});

test('of all accounts the one with a reward is chosen, and gets it', async ({ page }) => {
  test.slow();
  const { substrate: ada } = await openNewcomer(page, 'substrate');
  const { substrate: bob, evm } = await createAccounts(page, 'Bob');
  await reportNewcomer(bob, evm);
  const { targets } = await askEngine(page, 'pri(yield.getTargets)', { slug: POOLS });
  const selectedPool = (targets as NominationPoolInfo[]).find(({ id }) => id === 12);
  for (const address of [ada, bob]) {
    await approve(page, join(page, { slug: POOLS, address, amount: String(KSM), selectedPool }));
  }
  await control(kusamaChain.controlPort, 'reward', { address: bob, amount: String((2n * KSM) / 5n) });
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: 'ALL' });

  const readFree = async () =>
    BigInt((await askEngine(page, 'pri(freeBalance.get)', { address: bob, networkKey: 'kusama' })).value);
  const free = await readFree();
  await openScreen(page, 'ClaimReward', POOLS);
  await expect(page.getByText(/^Bob/)).toBeVisible();
  await expect(page.getByText('Reward amount').locator('../..')).toContainText('0.4');
  await submit(page, 'Continue');
  await expect.poll(async () => (await readFree()) - free > (3n * KSM) / 10n).toBe(true);
});
