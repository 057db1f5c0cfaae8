import { validators } from '../dev/world/settings.ts';
import { parseNominations } from '../src/earning/rules/validatorKeys.ts';
import { askEngine, createWallet, openHome, password, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const openLink = (page: Page, url: string) => page.evaluate((link) => window.device?.openLink(link), url);
const lastLink = (page: Page) => page.evaluate(() => window.device?.openedLinks.at(-1) ?? '');
const [validator = ''] = validators;

test('leads from all ways to earn to the form for one of them, and switches its network on', async ({ page }) => {
  await openNewcomer(page, 'substrate');
  await openLink(page, 'quillet://earning-preview');
  await page.getByText('Earning options', { exact: true }).waitFor();
  await askEngine(page, 'pri(chainService.disableChain)', 'kusama');

  await page.getByText('KSM', { exact: true }).last().click();
  await page.getByText('KSM earning options').waitFor();
  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('checkbox', { name: 'Nomination pool' }).click();
  await page.getByText('Apply filter').click();
  await expect(page.getByText('Direct nomination')).toBeHidden();

  const pool = page.getByText('Nomination pool');
  const question = page.getByText('Enable network?');
  await pool.click();
  await question.waitFor();
  await page.getByText('Cancel').last().click();
  await expect(question).toBeHidden();
  expect(await lastLink(page)).toContain('earning-preview-pools');

  await pool.click();
  await question.waitFor();
  await page.getByText('Enable', { exact: true }).click();
  await expect
    .poll(() => lastLink(page))
    .toBe('quillet://drawer/transaction-action/earning?slug=KSM___nomination_pool___kusama&redirectFromPreview=true');
});

test('a link may name a validator, whatever it calls itself', async ({ page }) => {
  const name = 'Ada, Nodes & Co #1 100%';
  const named = {
    address: validator,
    chain: 'polkadot',
    identity: name,
    totalStake: '5',
    ownStake: '0',
    otherStake: '5',
    minBond: '0',
    nominatorCount: 1,
    commission: 3,
    blocked: false,
    isVerified: false,
    isCrowded: false,
  };
  await prepareAnswers(page, { 'pri(yield.getTargets)': { slug: '', targets: [named] } });
  await openHome(page);
  const link = 'quillet://earning-preview?chain=polkadot&type=NATIVE_STAKING&target=';

  await openLink(page, `${link}nobody`);
  await page.getByText('Unrecommended validator').waitFor();
  await page.getByText('Dismiss').click();
  await expect(page.getByText('Stake to earn')).toBeHidden();

  await openLink(page, link + validator);
  await expect(page.getByText(name, { exact: true })).toBeVisible();
  await page.getByText('Stake to earn').click();
  await expect.poll(() => lastLink(page)).toContain('transaction-action/earning');
  const parameters = new URL(await lastLink(page)).searchParams;
  expect(parameters.get('slug')).toBe('DOT___native_staking___polkadot');
  expect(parseNominations(parameters.get('target') ?? '')).toEqual([validator]);
});

test('somebody without an account comes to the form as soon as there is one', async ({ page }) => {
  await createWallet(page);
  await page.goto('/');
  await page.getByText('Unlock', { exact: true }).waitFor();
  await unlock(page);
  await openLink(page, 'quillet://earning-preview');
  await page.getByText('DOT', { exact: true }).last().click();
  await page.getByText('Create a new account', { exact: true }).click();
  await expect(page.getByText('Stake to earn')).toBeVisible();
});

test('an engine that has locked itself asks for the password, and leads back when it does not get it', async ({
  page,
}) => {
  const sheet = page.getByText('Enter password');
  const pools = page.getByText('KSM earning options');
  await openHome(page);
  await openLink(page, 'quillet://earning-preview');
  await page.getByText('KSM', { exact: true }).last().click();
  await pools.waitFor();
  await askEngine(page, 'pri(keyring.lock)', {});
  await sheet.waitFor();
  await page.locator('input[type=password]').fill(password);
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(pools).toBeVisible();

  await askEngine(page, 'pri(keyring.lock)', {});
  await sheet.waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('Invite').click({ trial: true });
  await expect(sheet).toBeHidden();
});

test('without the list of pools there is nothing to choose, until it comes', async ({ page }) => {
  const file = '**/earning/yield-pools.json';
  await openHome(page);
  await page.route(file, (route) => route.abort());
  await openLink(page, 'quillet://earning-preview');
  await page.getByText('No earning option found').waitFor();
  await page.unroute(file);
  await page.keyboard.press('Escape');
  await openLink(page, 'quillet://earning-preview');
  await expect(page.getByText('KSM', { exact: true }).last()).toBeVisible();
});

test('links that name nothing lead to a list, or to nothing at all', async ({ page }) => {
  await openHome(page);
  for (const query of ['type=constructor&chain=polkadot&target=1', 'chain=__proto__&type=NATIVE_STAKING&target=%']) {
    await openLink(page, `quillet://earning-preview?${query}`);
    await expect(page.getByText('KSM', { exact: true }).last()).toBeVisible();
    await page.keyboard.press('Escape');
  }
  await openLink(page, 'quillet://earning-preview-pools?group=constructor&symbol=%3Cb%3E');
  await expect(page.getByText('<b> earning options')).toBeVisible();
  await expect(page.getByText('No earning option found')).toBeVisible();
});
