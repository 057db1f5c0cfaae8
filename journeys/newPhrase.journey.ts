import { openHome } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, test } from './journey.ts';

test('a new phrase makes an account once its words are picked in order', async ({ page }) => {
  await openHome(page);
  await page.evaluate(() => window.device?.openRoute('CreateAccount', { keyTypes: ['ethereum'] }));
  await page.getByText('Copy to clipboard').click();
  const words = (await page.evaluate(() => window.device?.clipboard ?? '')).split(' ');
  expect(words).toHaveLength(12);
  await page.getByText('I have kept it somewhere safe').click();

  const chip = (word: string | undefined) => page.getByRole('button', { name: word, exact: true, disabled: false });
  const next = page.getByRole('button', { name: 'Continue' });
  // A phrase may hold a word twice: its other chip stays.
  const wrong = words.find((word) => word !== words[0]);
  await chip(wrong).last().click();
  await expect(chip(wrong).first()).toHaveCSS('border-color', 'rgb(245, 0, 14)');
  await chip(wrong).first().click();
  for (const word of words) {
    await expect(next).toBeDisabled();
    await chip(word).last().click();
  }
  await next.click();
  await expect(page.getByText(/^Account 3/)).toBeVisible();
});
