import type { Page } from '@playwright/test';
import { askEngine, openHome } from '../../journeys/engineFrame.ts';
import { prepareAnswers } from '../../journeys/preparedAnswers.ts';
import { openSwap, showSwap } from '../../journeys/swapScreen.ts';
import type { SwapQuote } from '../../src/core/messages/records/swap.ts';
import { longestTask, median, onSlowPhone, repeat, timeOf, type Measurement } from './measure.ts';

const [from, to] = ['hydradx_rococo-NATIVE-HDX', 'hydradx_rococo-LOCAL-USDT'];
const pair = { slug: `${from}___${to}`, from, to };

/** They have ended when they come, so they are renewed all the time. */
const optimalQuote: SwapQuote = {
  pair,
  fromAmount: '500000000000000',
  rate: 0.009967508,
  provider: { id: 'HYDRADX_TESTNET', name: 'HydraDX' },
  aliveUntil: 0,
  route: { path: [from, to] },
  feeInfo: { feeComponent: [], defaultFeeToken: from, feeOptions: [from] },
  isLowLiquidity: false,
};
const quote = { quotes: [optimalQuote], optimalQuote, aliveUntil: 0 };

async function measureOnce(page: Page) {
  await prepareAnswers(page, {
    'pri(swapService.subscribePairs)': [pair],
    'pri(swapService.handleSwapRequest)': { process: { steps: [], totalFee: [] }, quote },
    'pri(swapService.getLatestQuote)': quote,
  });
  await openHome(page);
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const { address = '' } = accounts.find((account) => account.address.startsWith('5')) ?? {};
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address });
  // What the app does by itself after its start must not count, nor the loading of the screen's script.
  await page.waitForTimeout(4000);
  await openSwap(page);
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  const target = page.getByText('USDT', { exact: true }).last();
  await target.waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
  const opened = await timeOf(() => Promise.all([showSwap(page), target.waitFor()]));

  await page.getByPlaceholder('Amount').fill('500');
  await page.getByText('4.983754').waitFor();
  await page.getByPlaceholder('Amount').blur();
  await page.waitForTimeout(1000);
  return { opened, blocked: await longestTask(page, () => page.waitForTimeout(5000)) };
}

export const measureSwapForm: Measurement = async (browser) => {
  const runs = await repeat(5, () => onSlowPhone(browser, measureOnce));
  return [
    {
      what: 'swap: route to the form with both tokens',
      unit: 'ms',
      goal: 300,
      value: median(runs.map(({ opened }) => opened)),
    },
    {
      what: 'swap: countdown and new quotes, longest task',
      unit: 'ms',
      goal: 16,
      value: median(runs.map(({ blocked }) => blocked)),
    },
  ];
};
