import { randomBytes } from 'node:crypto';
import { encodeAddress } from '@polkadot/util-crypto';
import '../src/platform/browserDevice.ts';
import { askEngine, openHome } from './engineFrame.ts';
import { expect, press, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const miner = 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx';
const landlord = encodeAddress(randomBytes(32), 42);

test('people get names, and are found where money can be sent to them', async ({ page }) => {
  await openNewcomer(page, 'substrate');
  await askEngine(page, 'pri(accounts.saveRecent)', { accountId: landlord, chain: 'halvernDevelopment' });
  await page.evaluate(() => window.device?.openRoute('ManageAddressBook'));
  await expect(page.getByText('(01)')).toBeVisible();

  await press(page, 'Add contact');
  await page.getByPlaceholder('Contact name').fill('Miner');
  const address = page.getByPlaceholder('Contact address');
  await address.fill('0x12');
  await expect(page.getByText('Invalid contact address.')).toBeVisible();
  await address.fill(miner);
  await press(page, 'Add contact');
  await expect(page.getByRole('button', { name: /^Miner/ })).toBeVisible();

  await page.getByText(landlord.slice(0, 9)).tap();
  await press(page, 'Delete');
  const question = page.getByText('Delete this contact?');
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  const name = page.getByPlaceholder('Contact name');
  await name.fill('Miner');
  await expect(page.getByText('Contact name must be unique.')).toBeVisible();
  await name.fill('Rent');
  await press(page, 'Save');
  await expect(page.getByText('SAVED CONTACTS')).toBeVisible();
  await expect(page.getByText('(02)')).toBeVisible();
  await expect(page.getByText('RECENT')).toBeHidden();

  await page.evaluate(() => window.device?.openRoute('Home'));
  await page.getByRole('button', { name: /^HUSDC/ }).tap();
  await press(page, 'Send');
  await press(page, 'Address book');
  await expect(page.getByRole('button', { name: /^Rent/ })).toBeVisible();
});

test('a long list of contacts grows by scrolling', async ({ page }) => {
  const addresses = Array.from({ length: 120 }, (_, index) => ({
    address: `0x${String(index).padStart(40, '0')}`,
    name: `Contact ${index}`,
  }));
  await prepareAnswers(page, { 'pri(accounts.subscribeAddresses)': { addresses } });
  await openHome(page);
  await page.evaluate(() => window.device?.openRoute('ManageAddressBook'));
  await expect(page.getByText('(20)')).toBeVisible();
  await page.mouse.move(200, 500);
  await expect(async () => {
    // The next rows come a moment after the end of the list.
    await page.mouse.wheel(0, 20_000);
    await page.waitForTimeout(500);
    await page.mouse.wheel(0, -20_000);
    await expect(page.getByText('(120)')).toBeVisible({ timeout: 500 });
  }).toPass();
});
