import type { Page } from '@playwright/test';
import { askEngine, openHome } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** From the tap on "Send" until the form stands there with a token and its network. */
async function measureOnce(page: Page): Promise<number> {
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' });
  const send = page.getByRole('button', { name: 'Send', exact: true }).first();
  const network = page.getByRole('button', { name: 'Ethereum Sepolia', exact: true });
  const open = async () => {
    await send.tap();
    await network.waitFor();
  };
  // What the app does by itself after its start must not count, nor the loading of the screen's script.
  await page.waitForTimeout(4000);
  await open();
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  await network.waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
  return timeOf(open);
}

export const measureSendForm: Measurement = async (browser) => [
  {
    what: 'send: tap to the form with its token',
    unit: 'ms',
    goal: 300,
    value: await medianOf(5, () => onSlowPhone(browser, measureOnce)),
  },
];
