import type { Page } from '@playwright/test';
import { askEngine, openHome } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** From the tap on the button until the form is shown with the other side's name. */
const measureForm = (name: string, otherSide: string) => async (page: Page) => {
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' });
  const button = page.getByRole('button', { name, exact: true }).first();
  const form = page.getByText(otherSide, { exact: true }).last();
  const open = async () => {
    await button.tap();
    await form.waitFor();
  };
  // What the app does by itself after its start must not count, nor the loading of the screen's script.
  await page.waitForTimeout(4000);
  await open();
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  await form.waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
  return timeOf(open);
};

export const measureSendForm: Measurement = async (browser) => [
  {
    what: 'send: tap to the form with its token',
    unit: 'ms',
    goal: 300,
    value: await medianOf(5, () => onSlowPhone(browser, measureForm('Send', 'Ethereum Sepolia'))),
  },
  {
    what: 'bridge: tap to the form with sender and destination',
    unit: 'ms',
    goal: 300,
    value: await medianOf(5, () => onSlowPhone(browser, measureForm('Bridge', 'Halvern Network'))),
  },
];
