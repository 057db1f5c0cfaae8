import { askEngine, openHome, unlock } from './engineFrame.ts';
import { expect, test } from './journey.ts';

test('a token is found by its symbol, and shows who holds it', async ({ page }) => {
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: 'ALL' });
  await page.getByRole('button', { name: '******' }).first().tap();
  await page.getByRole('button', { name: 'Search', exact: true }).first().tap();
  const search = page.getByPlaceholder('Search token');
  const found = page.getByRole('button', { name: /^\w+ (Ethereum Sepolia|Halvern Development|Bitcoin Testnet)/ });
  await search.fill('USD');
  await expect(found).toHaveText([/^USDT/, /^USDC/, /^HUSDT/, /^HUSDC/]);
  await search.fill('ethereum');
  await expect(page.getByText('No tokens found')).toBeVisible();

  await search.fill('eth');
  const ether = page.getByRole('button', { name: /^ETH Ethereum Sepolia 9,9/ });
  await ether.tap();
  await expect(page.getByText('Token: ETH')).toBeVisible();
  await expect(search).toHaveCount(0);
  await ether.tap();
  await expect(page.getByText('Locked')).toBeVisible();
  await page.getByRole('tab', { name: 'Account details' }).tap();
  await expect(page.getByText('(0xf39F…b92266)')).toBeVisible();
  await expect(page.getByText(/^\(\w{6}…\w{6}\)$/)).toHaveCount(1);
});

test('a network that is switched off takes its tokens along, until it is switched on again', async ({ page }) => {
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' });
  const token = page.getByRole('button', { name: /^USDC/ });
  const network = page.getByRole('switch', { name: 'Ethereum Sepolia' });
  const flip = async () => {
    await page.getByRole('button', { name: 'Customize asset display' }).first().tap();
    await network.tap();
    await expect(network).toBeEnabled();
    await page.keyboard.press('Escape');
    await expect(network).toHaveCount(0);
  };

  await expect(token).toBeVisible();
  await flip();
  await expect(token).toHaveCount(0);
  await page.reload();
  await unlock(page);
  await expect(page.getByText('No tokens found')).toBeVisible();
  await flip();
  await expect(token).toBeVisible();
});
