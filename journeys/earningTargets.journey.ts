import { expect, type Page } from '@playwright/test';
import { test } from './journey.ts';

// The lists need no wallet: the gallery shows them with 600 pools and 600 validators.
test.beforeEach(({ page }) => page.goto('/gallery?only=Targets'));

/** Sheets swallow touches while they come up. */
const open = async (page: Page, field: string, title: string) => {
  const back = page.getByRole('button', { name: 'Sorting' });
  await page.getByText(field).first().click();
  await expect(back).toBeVisible();
  await expect(page.getByText(title).last()).toBeVisible();
};

test('a pool chosen by hand stays chosen when the pools report new figures', async ({ page }) => {
  const chosen = page.getByText('Pool of the month 203');
  await open(page, '(Recommended)', 'Select pool');
  await page.getByRole('button', { name: 'Sorting' }).click();
  await page.getByText('Highest total stake').click();
  await chosen.click();
  await expect(page.getByText('Select pool')).toBeHidden();
  await page.getByText('New pool records').click();
  await expect(page.getByText('(Recommended)')).toBeHidden();
  await expect(chosen).toBeVisible();
});

test('ticked validators count only once they are applied', async ({ page }) => {
  const tick = async (...numbers: number[]) => {
    for (const number of numbers) await page.getByText(`Validator ${number}`, { exact: true }).click();
  };
  await open(page, 'Select validator', 'Select validator');
  await tick(1, 2, 3);
  await page.getByText('Apply 3 validators').click();
  await open(page, 'Selected 3 validators', 'Select validator');
  await tick(4, 6, 7);
  await expect(page.getByText('You can only choose 5 validators')).toBeVisible();
  await expect(page.getByText('Apply 5 validators')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Apply 5 validators')).toBeHidden();
  await open(page, 'Selected 3 validators', 'Select validator');
  await expect(page.getByText('Apply 3 validators')).toBeVisible();
});
