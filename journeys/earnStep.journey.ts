import { YieldPoolType, YieldStepType } from '../src/base/enums/earning.ts';
import type { YieldPoolInfo } from '../src/core/messages/records/earning.ts';
import { openHome } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';
import { prepareAnswers, readRequests } from './preparedAnswers.ts';

const slug = 'KSM___nomination_pool___kusama';
const ksm = 'kusama-NATIVE-KSM';
const pool: YieldPoolInfo = {
  slug,
  chain: 'kusama',
  group: 'KSM-Kusama',
  type: YieldPoolType.NOMINATION_POOL,
  metadata: {
    name: 'Kusama nomination pool',
    shortName: 'Kusama',
    description: '',
    logo: 'kusama',
    inputAsset: ksm,
    isAvailable: true,
    maintainAsset: ksm,
    maintainBalance: '400000000000',
    availableMethod: {
      join: true,
      defaultUnstake: true,
      fastUnstake: false,
      cancelUnstake: false,
      withdraw: true,
      claimReward: true,
    },
  },
  statistic: {
    assetEarning: [{ slug: ksm, apy: 15.2 }],
    maxWithdrawalRequestPerFarmer: 32,
    earningThreshold: { join: '1666666667', defaultUnstake: '0', fastUnstake: '0' },
    farmerCount: 12,
    era: 7000,
    eraTime: 6,
    totalApy: 15.2,
    unstakingPeriod: 168,
  },
};
const target = {
  id: 12,
  name: 'Pool of Ada',
  address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY',
  bondedAmount: '5000000000000000',
  memberCounter: 7,
  state: 'Open',
  isProfitable: true,
} as const;

const openEarning = (page: Page) =>
  page.evaluate(
    (params) =>
      window.device?.openRoute('Drawer', { screen: 'TransactionAction', params: { screen: 'Earning', params } }),
    { slug },
  );

const press = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click();

test('only the step that failed is tried again, with the same amount', async ({ page }) => {
  await prepareAnswers(page, {
    'pri(yield.subscribePoolInfo)': [pool],
    'pri(yield.getTargets)': { slug, targets: [target] },
    'pri(yield.join.earlyValidate)': { passed: true },
    'pri(yield.join.getOptimalPath)': {
      steps: [
        { id: 0, name: 'Fill information', type: YieldStepType.DEFAULT },
        { id: 1, name: 'Transfer KSM from Statemine', type: YieldStepType.XCM },
        { id: 2, name: 'Join nomination pool', type: YieldStepType.NOMINATE },
      ],
      totalFee: [{ slug: '' }, { slug: ksm, amount: '1000000' }, { slug: ksm, amount: '1000000' }],
    },
    'pri(yield.join.validateProcess)': [],
    'pri(yield.join.handleStep)': {
      inTurn: [
        { id: 'transfer', errors: [], warnings: [] },
        { errors: [{ message: 'Unable to send' }], warnings: [] },
        { id: 'join', errors: [], warnings: [] },
      ],
    },
  });
  await openHome(page);
  await openEarning(page);
  await press(page, 'Stake to earn');
  const amount = page.getByPlaceholder('Amount');
  await expect(amount).toBeFocused();
  await amount.fill('2.75');
  await page.getByText('Selected pool').locator('..').getByRole('button').click();
  await press(page, 'Pool of Ada');
  await press(page, 'Stake');

  await expect(page.getByText('Unable to send')).toBeVisible();
  await expect(page.getByText('Step 3:')).toHaveCSS('color', 'rgb(191, 22, 22)');
  await expect(amount).not.toBeEditable();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('Cancel earning process?')).toBeVisible();
  await press(page, 'Not now');
  await press(page, 'Stake');
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
  const steps = await readRequests(page, 'pri(yield.join.handleStep)');
  expect(steps.map(({ currentStep, data }) => [currentStep, data.amount])).toEqual([
    [1, '2750000000000'],
    [2, '2750000000000'],
    [2, '2750000000000'],
  ]);
});
