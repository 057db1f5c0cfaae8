import { askEngine, openHome } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';
import { readQrCode } from './readQrCode.ts';

const phrase = 'test test test test test test test test test test test junk';
const receive = (page: Page) => page.getByRole('button', { name: 'Receive' }).last();
/** Rows of the chooser: "ETH (Ethereum) Ethereum Sepolia". */
const tokens = (page: Page, symbol: string, chain: string) =>
  page.getByRole('button', { name: new RegExp(`^${symbol} \\([A-Z].*\\) ${chain}`) });

test('every account is offered the tokens of its own chains, and its QR code holds the address that it shows', async ({
  page,
}) => {
  await openHome(page);
  await askEngine(page, 'pri(accounts.create.suriV2)', {
    name: 'Bit',
    suri: phrase,
    isAllowed: true,
    types: ['bitcoin'],
  });
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: 'ALL' });
  await expect(page.getByText('All accounts')).toBeVisible();

  const kinds = [
    {
      account: /5GmS…W6A8/,
      token: 'HUSDC',
      chain: 'Halvern',
      address: '5GmS1wtCfR4tK5SSgnZbVT4kYw5W8NmxmijcsxCQE6oLW6A8',
    },
    {
      account: /0xf3…2266/,
      token: 'ETH',
      chain: 'Ethereum Sepolia',
      address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
    },
    {
      account: /tb1q…c7t8/,
      token: 'tBTC',
      chain: 'Bitcoin Testnet',
      address: 'tb1qquv9lg5g2r4jkr0ahun0ddfg5xntxjelvmc7t8',
    },
  ];
  for (const { account, token, chain, address } of kinds) {
    await receive(page).tap();
    await page.getByRole('button', { name: account }).tap();
    await expect(tokens(page, token, chain)).toBeVisible();
    await expect(tokens(page, '\\w+', `(?!${chain})`)).toHaveCount(0);

    await tokens(page, token, chain).tap();
    await expect(page.getByText('Your address')).toBeVisible();
    await expect.poll(() => readQrCode(page)).toBe(address);
    await page.getByRole('button', { name: 'Copy to clipboard' }).tap();
    expect(await page.evaluate(() => window.device?.clipboard)).toBe(address);
    await page.getByRole('button', { name: 'Share' }).tap();
    await expect.poll(() => page.evaluate(() => window.device?.lastShared?.text)).toContain(address);
    await page.keyboard.press('Escape');
    await expect(page.getByText('Your address')).toHaveCount(0);
  }
});

test('a link to a token of another kind of chain leads to no address', async ({ page }) => {
  await openHome(page);
  await expect(page.getByText('(...6A8)')).toBeVisible();
  await page.evaluate(() =>
    window.device?.openLink('quillet://home/main/tokens/token-groups-detail?slug=sepolia_ethereum-NATIVE-ETH'),
  );
  await expect(page.getByText('Token: ETH')).toBeVisible();
  await receive(page).tap();
  await expect(page.getByText('No results found')).toBeVisible();
  await expect(page.getByText('Your address')).toHaveCount(0);
});
