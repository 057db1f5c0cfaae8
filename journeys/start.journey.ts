import { expect, test } from '@playwright/test';

test('the first start ends with an engine that is ready', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('crypto_ready')).toBeVisible();
});
