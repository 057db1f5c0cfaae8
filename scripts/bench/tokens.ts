import type { Page } from '@playwright/test';
import { askEngine, openLocked, password } from '../../journeys/engineFrame.ts';
import { prepareAnswers } from '../../journeys/preparedAnswers.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** Of the kind that this build lists, which the shipped registry has few of. */
const tokens = Array.from({ length: 20 }, (_, index) => ({
  originChain: 'ethereum',
  slug: `halvern-${index}`,
  name: `Token ${index}`,
  symbol: `TOKEN${index}`,
  decimals: 6,
  priceId: null,
  minAmount: '0',
  assetType: 'ERC20' as const,
  metadata: { contractAddress: `0x${String(index).padStart(40, '0')}` },
  multiChainAsset: null,
  hasValue: true,
  icon: '',
}));
const forEachToken = <Value>(make: (token: (typeof tokens)[number]) => Value) =>
  Object.fromEntries(tokens.map((token) => [token.slug, make(token)]));
const addresses = Array.from({ length: 50 }, (_, index) => `0x${String(index + 1).padStart(40, '0')}`);
const perAddress = <Value>(make: (address: string) => Value) =>
  Object.fromEntries(['ALL', ...addresses].map((address) => [address, make(address)]));

const prepareWallet = (page: Page) =>
  prepareAnswers(page, {
    'pri(networkMode.getEth)': 'mainnet',
    'pri(accounts.subscribeWithCurrentAddress)': {
      accounts: [
        { address: 'ALL' },
        ...addresses.map((address) => ({
          address,
          name: 'Account',
          type: 'ethereum' as const,
          isMasterPassword: true,
        })),
      ],
      currentAddress: 'ALL',
    },
    'pri(chainService.subscribeChainStateMap)': { ethereum: { slug: 'ethereum', active: true, currentProvider: '' } },
    'pri(assetSetting.getSubscription)': forEachToken(() => ({ visible: true })),
    'pri(chainService.subscribeAssetRegistry)': forEachToken((token) => token),
    'pri(balance.getSubscription)': {
      details: perAddress((address) =>
        forEachToken(({ slug }) => ({
          address,
          tokenSlug: slug,
          state: 'ready' as const,
          free: '1000000000',
          locked: '0',
        })),
      ),
    },
  });

/** From the open keyring until the list stands. */
async function measureOnce(page: Page): Promise<number> {
  await openLocked(page);
  await prepareWallet(page);
  await page.reload();
  const button = page.getByText('Unlock', { exact: true });
  await button.waitFor();
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  const derivation = await timeOf(() => askEngine(page, 'pri(keyring.unlock)', { password: 'wrong' }));
  await page.locator('input[type=password]').fill(password);
  const whole = await timeOf(async () => {
    await button.click();
    await button.waitFor({ state: 'detached' });
    await page
      .getByRole('button')
      .filter({ hasText: /^TOKEN/ })
      .first()
      .waitFor();
  });
  return whole - derivation;
}

export const measureTokens: Measurement = async (browser) => [
  {
    what: 'tokens: unlock to the list of 50 accounts with 20 tokens each',
    unit: 'ms',
    goal: 1500,
    value: await medianOf(3, () => onSlowPhone(browser, measureOnce)),
  },
];
