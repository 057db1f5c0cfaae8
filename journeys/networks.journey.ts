import { localWorld, substrateChains } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { askEngine, engineFrame, openHome, unlock } from './engineFrame.ts';
import { button, expect, type Page, press, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';

const bitcoinServer = `http://localhost:${localWorld.bitcoinPort}`;
const unlistedEvm = `http://127.0.0.1:${localWorld.unlistedEvmPort}`;
const unlistedSubstrate = `http://127.0.0.1:${substrateChains.unlisted.port}`;

async function openScreen(page: Page, name: 'NetworksSetting' | 'ImportNetwork') {
  await page.evaluate((route) => window.device?.openRoute(route), name);
}

async function readBalance(page: Page, networkKey: string, address: string): Promise<number> {
  return Number((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey })).value);
}

async function readCustomChains(page: Page) {
  const chains = await askEngine(page, 'pri(chainService.subscribeChainInfoMap)', {});
  return Object.values(chains).filter(({ slug }) => slug.startsWith('custom-'));
}

test("a server of one's own brings what others pay, also after a restart", async ({ page }) => {
  const { bitcoin } = await openNewcomer(page, 'bitcoin');
  await openScreen(page, 'NetworksSetting');
  await page.getByText('Bitcoin Testnet', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'Network details' }).nth(1).tap();
  await page.getByRole('button', { name: `http://127.0.0.1:${localWorld.bitcoinPort}` }).tap();

  const field = page.getByPlaceholder('Provider', { exact: true });
  await expect(field).toBeFocused();
  await field.fill(`http://127.0.0.1:${localWorld.evmPort}`);
  await field.blur();
  await expect(page.getByText('This provider is not for this network')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  // People paste addresses with blanks, and with a slash at their end.
  await field.fill(` ${bitcoinServer}/ `);
  await field.press('Enter');
  await press(page, 'Save');
  await expect(page.getByText('Added a provider successfully')).toBeVisible();
  await expect(page.getByRole('button', { name: bitcoinServer })).toBeVisible();

  for (const isRestarted of [false, true]) {
    if (isRestarted) {
      await page.reload();
      await unlock(page);
    }
    const before = await readBalance(page, 'btc_test', bitcoin);
    const asked = page.waitForRequest((request) => request.url().startsWith(`${bitcoinServer}/address/`));
    await fetch(`${bitcoinServer}/control/pay`, {
      method: 'POST',
      body: JSON.stringify({ address: bitcoin, amount: 1000 }),
    });
    await expect.poll(() => readBalance(page, 'btc_test', bitcoin)).toBe(before + 1000);
    await asked;
  }
});

test('a network that the wallet does not know is added by an address', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'substrate');
  await openScreen(page, 'NetworksSetting');
  await page.getByRole('button', { name: 'Import network' }).tap();
  const field = page.getByPlaceholder('Provider URL');
  await field.fill(unlistedSubstrate);
  await field.blur();
  await expect(page.getByPlaceholder('Chain type')).toHaveValue('Substrate');
  await expect(page.getByPlaceholder('Chain name')).not.toBeEditable();

  const explorer = page.getByPlaceholder('Block explorer');
  await explorer.fill('abc');
  await expect(page.getByText('Block explorer must be a valid URL')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await explorer.fill('');
  await press(page, 'Save');
  await expect(page.getByText('Imported chain successfully')).toBeVisible();
  await expect(page.getByRole('switch')).toHaveCount(3);

  const [chain] = await readCustomChains(page);
  await expect.poll(() => readBalance(page, chain?.slug ?? '', substrate)).toBeGreaterThan(0);

  // The route is the only way to a network of the user's own.
  await askEngine(page, 'pri(chainService.disableChain)', chain?.slug ?? '');
  await page.evaluate(
    (chainSlug) => window.device?.openRoute('NetworkSettingDetail', { chainSlug }),
    chain?.slug ?? '',
  );
  await press(page, 'Delete network');
  await press(page, 'Delete');
  await expect(page.getByText('Deleted chain successfully')).toBeVisible();
  expect(await readCustomChains(page)).toEqual([]);
});

test('a change of mind at the last moment stores one network or none, never a mixture', async ({ page }) => {
  await openHome(page);
  await openScreen(page, 'ImportNetwork');
  const field = page.getByPlaceholder('Provider URL');
  await field.fill(unlistedSubstrate);
  await field.blur();
  await expect(page.getByPlaceholder('Chain type')).toHaveValue('Substrate');

  const save = await button(page, 'Save').boundingBox();
  // A quick answer could let the first taps save the network already.
  const tapped = Promise.withResolvers<void>();
  await page.route(`${unlistedEvm}/**`, (route) => tapped.promise.then(() => route.continue()));
  await field.fill(unlistedEvm);
  for (let tap = 0; tap < 5; tap += 1) await page.touchscreen.tap((save?.x ?? 0) + 50, (save?.y ?? 0) + 20);
  tapped.resolve();
  await expect(page.getByPlaceholder('Chain type')).toHaveValue('EVM');
  for (let tap = 0; tap < 5; tap += 1) await page.touchscreen.tap((save?.x ?? 0) + 50, (save?.y ?? 0) + 20);
  await expect(page.getByText('Imported chain successfully')).toBeVisible();

  const chains = await readCustomChains(page);
  expect(chains).toHaveLength(1);
  expect(chains[0]).toMatchObject({
    providers: { 'custom-provider-0': unlistedEvm },
    evmInfo: { evmChainId: 31337 },
    substrateInfo: null,
  });
});

test('a switch reaches the state that was asked for, also when the engine dies under it', async ({ page }) => {
  await openHome(page);
  await page.evaluate(() => window.device?.openRoute('CustomTokenSetting'));
  const token = page.getByRole('switch', { name: 'HBTC' });
  await expect(token).toBeChecked();
  // The engine stops answering, and then its page restarts.
  await engineFrame(page).evaluate(() => {
    const bridge = (window as unknown as { ReactNativeWebView: { postMessage: () => void } }).ReactNativeWebView;
    bridge.postMessage = () => undefined;
  });
  await token.tap();
  await expect(token).toBeDisabled();
  await engineFrame(page).evaluate(() => window.location.reload());
  await expect(token).toBeEnabled();
  await expect(token).not.toBeChecked();

  await token.tap();
  await expect(token).toBeEnabled();
  await expect(token).toBeChecked();
});
