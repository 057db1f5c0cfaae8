import { askEngine, openHome, password } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';

const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const phrase = 'test test test test test test test test test test test junk';

/** The current account in the header: its name, and how its address ends. */
const current = (page: Page) => page.getByRole('button', { name: /\(\.\.\.\w+\)/ });
const account = (page: Page) => page.getByRole('button', { name: /0xf39Fd6e…/ });

test('a phrase brings its account into the wallet, half a phrase brings nothing', async ({ page }) => {
  await openHome(page);
  await askEngine(page, 'pri(accounts.forget)', { address, lockAfter: false });
  await current(page).click();
  await page.getByRole('button', { name: 'Import Wallet' }).click();
  const choice = page.getByRole('button', { name: 'Import Evm Address' });
  await choice.getByRole('button').click();
  const explanation = page.getByText('You can only import your existing EVM address');
  await expect(explanation).toBeVisible();
  // Neither a press nor the back button goes through to the sheet.
  await page.mouse.click(100, 700);
  await expect(explanation).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(explanation).toBeHidden();
  await choice.click();

  const field = page.getByRole('textbox', { name: 'Seed phrase' });
  await field.fill('test test test');
  await field.press('Enter');
  await expect(page.getByText('Invalid mnemonic seed')).toBeVisible();
  await field.press('Enter');
  await expect(page.getByRole('button', { name: 'Import account' })).toBeDisabled();

  await field.fill(` ${phrase}\n`);
  await page.getByRole('button', { name: 'Import account' }).click();
  await expect(current(page)).toHaveText(/^Account 2.*266/);
  await current(page).click();
  await expect(account(page)).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(phrase);
});

test('an account gets another name and leaves the wallet, and every screen follows', async ({ page }) => {
  await openHome(page);
  await current(page).click();
  await account(page).click();
  await expect(current(page)).toHaveText(/^Ada.*266/);

  await current(page).click();
  await account(page).getByRole('button', { name: 'Account details' }).click();
  await page.getByRole('textbox').first().fill('Savings');
  // Left before the name is sent.
  await page.keyboard.press('Escape');
  await expect(account(page)).toContainText('Savings');
  await page.keyboard.press('Escape');
  await expect(current(page)).toHaveText(/^Savings/);

  await current(page).click();
  await account(page).getByRole('button', { name: 'Account details' }).click();
  // Whoever holds the open phone erases no key.
  await askEngine(page, 'pri(keyring.lock)', {});
  await page.getByRole('button', { name: 'Remove this account' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.locator('input[type=password]').fill(password);
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(current(page)).toHaveText(/6A8/);
  await current(page).click();
  await expect(page.getByText('Select account')).toBeVisible();
  await expect(account(page)).toBeHidden();
});
