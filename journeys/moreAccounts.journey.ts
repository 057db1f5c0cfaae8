import { askEngine, openHome } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';

const openRoute = (page: Page, name: string) => page.evaluate((route) => window.device?.openRoute(route), name);
const current = (page: Page) => page.getByRole('button', { name: /\(\.\.\.\w+\)/ });

test('an account has children, one for each time that it is asked', async ({ page }) => {
  await openHome(page);
  const parent = page.getByRole('button', { name: /0xf3…2266/ });
  for (const child of [/9C8/, /3BC/]) {
    await openRoute(page, 'DeriveAccount');
    await page.getByPlaceholder('Account name').fill('0xF39f');
    await parent.dblclick();
    await expect(current(page)).toHaveText(child);
  }
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  expect(accounts.filter(({ type }) => type === 'ethereum').map(({ address }) => address)).toEqual([
    '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
    '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
    '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC',
  ]);
});

test('what is typed on the first import page stays there, and the next page offers the ways in', async ({ page }) => {
  await openHome(page);
  await openRoute(page, 'ImportWallet');
  const field = page.getByRole('textbox', { name: 'Enter Recovery Phrase / a Private Key' });
  await field.fill('legal winner thank year wave sausage');
  expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))).not.toContain('sausage');
  await page.keyboard.press('Escape');
  await expect(field).toBeHidden();
  await openRoute(page, 'ImportWallet');
  await expect(field).toHaveValue('');

  await page.getByRole('button', { name: 'Import', exact: true }).click();
  await page.getByRole('button', { name: 'Import Wallet' }).click();
  await page.getByRole('button', { name: 'Import Bitcoin Address' }).click();
  await expect(page.getByRole('textbox', { name: 'Seed phrase' })).toBeVisible();
});
