import type { SwapQuote, SwapRequestResult, SwapStep } from '../src/core/messages/records/swap.ts';
import '../src/platform/browserDevice.ts';
import { askEngine, openHome } from './engineFrame.ts';
import { expect, test } from './journey.ts';
import { prepareAnswers, readRequests } from './preparedAnswers.ts';
import { openSwap } from './swapScreen.ts';

const [from, to] = ['hydradx_rococo-NATIVE-HDX', 'hydradx_rococo-LOCAL-USDT'];
const pair = { slug: `${from}___${to}`, from, to };
const accepted = { id: 'tx', errors: [], warnings: [] };

const names: SwapStep['type'][] = ['DEFAULT', 'XCM', 'SWAP'];
const process = { steps: names.map((type, id) => ({ id, name: type, type })), totalFee: [] };

function getQuotes(): SwapRequestResult['quote'] {
  const aliveUntil = Date.now() + 600_000;
  const optimalQuote: SwapQuote = {
    pair,
    fromAmount: '500000000000000',
    rate: 0.009967508,
    provider: { id: 'HYDRADX_TESTNET', name: 'HydraDX' },
    aliveUntil,
    route: { path: [from, to] },
    feeInfo: { feeComponent: [], defaultFeeToken: from, feeOptions: [from] },
    isLowLiquidity: false,
  };
  return { quotes: [optimalQuote], optimalQuote, aliveUntil };
}

test('a swap in three steps goes on after the transfer that is done, and the next one starts from scratch', async ({
  page,
}) => {
  const quote = getQuotes();
  await prepareAnswers(page, {
    'pri(swapService.subscribePairs)': [pair],
    'pri(swapService.handleSwapRequest)': { process, quote },
    'pri(swapService.getLatestQuote)': quote,
    'pri(swapService.validateSwapProcess)': [],
    'pri(swapService.handleSwapStep)': {
      inTurn: [accepted, { errors: [{ message: 'The swap has failed' }], warnings: [] }],
    },
  });
  await openHome(page);
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const { address = '' } = accounts.find((account) => account.address.startsWith('5')) ?? {};
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address });
  const { amount, swap } = await openSwap(page);

  const readSteps = async () =>
    (await readRequests(page, 'pri(swapService.handleSwapStep)')).map(({ currentStep }) => currentStep);
  const readChecks = () => readRequests(page, 'pri(swapService.validateSwapProcess)');
  await amount.fill('500');
  await expect(page.getByText('4.983754')).toBeVisible();
  await swap.tap();
  await expect(page.getByText('The swap has failed')).toBeVisible();
  expect(await readSteps()).toEqual([1, 2]);
  await expect(swap).toBeEnabled();
  await swap.tap();
  await expect.poll(readSteps).toEqual([1, 2, 2]);
  expect(await readChecks()).toHaveLength(1);

  await expect(swap).toBeEnabled();
  await amount.fill('501');
  await expect(swap).toBeEnabled();
  await swap.tap();
  await expect.poll(readSteps).toEqual([1, 2, 2, 1]);
  expect(await readChecks()).toHaveLength(2);
});
