/*
 * Goes through the form for staking with a collator, using answers prepared in place of the
 * engine's own. The real chain map is read first, altered and handed back through prepareAnswers
 * together with made-up collators and a refusal. After a reload the form is filled in, and the
 * refused request must leave the user's choice in place.
 */
import { validators } from '../dev/world/settings.ts';
import { askEngine, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const openStake = (page: Page) =>
  page.evaluate(() =>
    window.device?.openRoute('Drawer', { screen: 'TransactionAction', params: { screen: 'Stake', params: {} } }),
  );

test('stakes with a collator of the user’s choice, on a chain that lets people do so', async ({ page }) => {
  await openNewcomer(page, 'substrate');
  // No chain of this build does.
  const chains = await askEngine(page, 'pri(chainService.subscribeChainInfoMap)', {});
  const chain = 'halvernDevelopment';
  const { substrateInfo } = chains[chain] ?? {};
  // Changes only the copy that the test holds; the app sees it once it is served as a prepared
  // answer.
  if (substrateInfo) substrateInfo.supportStaking = true;
  const collator = {
    chain,
    totalStake: '5',
    ownStake: '0',
    otherStake: '5',
    minBond: '20000000000',
    nominatorCount: 1,
    commission: 3,
    blocked: false,
    isVerified: false,
    isCrowded: false,
  };
  await prepareAnswers(page, {
    'pri(chainService.subscribeChainInfoMap)': chains,
    'pri(bonding.getBondingOptions)': validators.map((address, index) => ({
      ...collator,
      address,
      identity: `Collator ${index + 1}`,
    })),
    'pri(bonding.submitBondingTransaction)': {
      errors: [{ message: 'Not in this era' }],
      warnings: [],
    },
  });
  // The answers are prepared before this reload, so the app starts with the altered chain map.
  await page.reload();
  await unlock(page);
  await openStake(page);
  await page.getByText('Nominate').click();

  const amount = page.getByPlaceholder('Amount');
  const stake = page.getByRole('button', { name: 'Stake' }).last();
  // Just above the limit of 1000 named in the message; the 2 that follows is accepted.
  await amount.fill('1000.5');
  await expect(page.getByText('Value must be equal or lesser than 1000.000000')).toBeVisible();
  await amount.fill('2');
  await page.getByText('Select collator').first().click();
  await page.getByText('Collator 2').click();
  await page.getByText('Apply 1 collator').click();
  await stake.click();
  // The refusal must be shown without emptying the form: the collator is still chosen and the
  // button can be pressed again.
  await expect(page.getByText('Not in this era')).toBeVisible();
  await expect(page.getByText('Collator 2')).toBeVisible();
  await expect(stake).toBeEnabled();
});
