import { engineFrame, openHome } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';
import { pushOwnTransaction, pushTransactionRecord } from './ownTransactions.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const address = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const DOT = 'polkadot-NATIVE-DOT';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('nobody approves what they cannot read, a claim that costs more than it brings warns once', async ({ page }) => {
  await prepareAnswers(page, {});
  await openHome(page);
  await pushOwnTransaction(page, '1');
  await expect(button(page, 'Cancel')).toBeVisible();
  await expect(button(page, 'Approve')).toHaveCount(0);

  const claim = (unclaimedReward: string) => ({
    extrinsicType: 'staking.claim_reward',
    data: { slug: 'none', unclaimedReward, bondReward: false },
    estimateFee: { value: '500000000', decimals: 10, symbol: 'DOT' },
  });
  await pushTransactionRecord(page, '1', claim('300000000'));
  await expect(page.getByText(/^0\.03\sDOT$/)).toBeVisible();
  await expect(button(page, 'Approve')).toBeVisible();
  const warning = page.getByRole('alertdialog');
  await expect(warning).toContainText('smaller than the transaction fee');
  await button(page, 'I understand').tap();
  await pushTransactionRecord(page, '1', claim('300000000'));
  await page.waitForTimeout(500);
  await expect(warning).toHaveCount(0);
  await pushTransactionRecord(page, '1', claim('500000000'));
  await expect(warning).toContainText('equal to the transaction fee');
});

test('a quote that ends while the user reads can only be cancelled', async ({ page }) => {
  await prepareAnswers(page, {});
  await openHome(page);
  const swap = (aliveUntil: number) => ({
    extrinsicType: 'swap',
    data: {
      quote: {
        pair: { from: DOT, to: 'ethereum-NATIVE-ETH' },
        fromAmount: '1000000000000',
        rate: 0.002,
        route: { path: [DOT, 'ethereum-NATIVE-ETH'] },
        feeInfo: { feeComponent: [] },
        estimatedArrivalTime: 61,
        aliveUntil,
      },
      slippage: 0.01,
      address,
      process: { steps: [] },
      provider: { name: 'Chainflip' },
    },
  });
  await pushTransactionRecord(page, '2', swap(Date.now() + 600_000));
  await pushOwnTransaction(page, '2');
  await expect(page.getByText('0.198', { exact: true })).toBeVisible();
  await expect(page.getByText(/Swapping via Chainflip can take up to 2 minutes/)).toBeVisible();
  await expect(button(page, 'Approve')).toBeEnabled();

  await pushTransactionRecord(page, '2', swap(Date.now() + 500));
  await expect(page.getByText('Swap quote expired. Cancel to get a new quote.')).toBeVisible();
  await expect(button(page, 'Approve')).toBeDisabled();
  await expect(page.getByText(/Swapping via/)).toHaveCount(0);
  const refused = engineFrame(page).evaluate(
    () =>
      new Promise((resolve) => {
        window.addEventListener('message', ({ data }) => {
          if (data.message === 'pri(signing.cancel)') resolve(data.request);
        });
      }),
  );
  await button(page, 'Cancel').tap();
  expect(await refused).toEqual({ id: '2' });
});
