import { openHome } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, test } from './journey.ts';

const DAY = 24 * 60 * 60 * 1000;
const mission = (id: number) => ({
  id,
  name: `Mission ${id}`,
  reward: '5 HAL',
  start_time: Date.now() - DAY,
  end_time: Date.now() + DAY,
  tags: ['points', 'fcfs'],
  chains: ['polkadot', 'kusama', 'astar', 'moonbeam', 'ethereum'],
});

test('missions are found by name and status, and lead to their pages', async ({ page }) => {
  const missions = [
    null,
    { ...mission(0), name: undefined },
    { ...mission(1), name: 'Fair launch', end_time: null, url: 'http://shop.localhost:4200/?a=1&b=2' },
    ...Array.from({ length: 44 }, (_, index) => mission(index + 2)),
  ];
  await page.route('**/airdrop-campaigns/list.json', (route) =>
    route.fulfill({ headers: { 'Access-Control-Allow-Origin': '*' }, json: missions }),
  );
  await openHome(page);
  await page.evaluate(() => window.device?.openRoute('MissionPoolsByTabview'));
  const cards = page.getByRole('button', { name: /Rewards:/ });
  const last = page.getByRole('button', { name: /^Mission 45/ });
  await expect(cards.first()).toHaveAccessibleName(/^Fair launch .* - TBD .*Upcoming$/);

  // A list that counts with wrong heights shows gaps, or ends before its last row.
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    await expect(last).toBeInViewport({ timeout: 1000 });
  }).toPass();
  const tops = await cards.evaluateAll((rows) => rows.map((row) => row.getBoundingClientRect().top));
  const steps = tops.slice(1).map((top, index) => Math.round(top - (tops[index] ?? 0)));
  expect(new Set(steps).size).toBe(1);

  await last.tap();
  await expect(page.getByText('+2', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join now' })).toBeDisabled();
  await page.keyboard.press('Escape');

  await page.getByPlaceholder('Campaign name').fill('LAU');
  await expect(cards).toHaveCount(1);
  await page.getByRole('tab', { name: 'Live' }).tap();
  await expect(page.getByText('No mission found')).toBeVisible();
  await page.getByRole('tab', { name: 'Upcoming' }).tap();
  await cards.last().tap();
  await page.getByRole('button', { name: 'Join now' }).tap();
  await expect(page.frameLocator('iframe[src*="a=1&b=2"]').locator('body')).toBeVisible();
});
