import { SwapProviderId, SwapStepType } from '@/base/enums/swap';
import { NOTHING_SENT } from '@/base/errors/signingErrors';
import { WebviewResponseError } from '@/core/messages/errors';
import type { SwapProcess, SwapQuote, SwapRequest } from '@/core/messages/records/swap';
import { getLatestSwapQuote, handleSwapStep, validateSwapProcess } from '@/core/messages/requests';
import { runSwap, type SwapOutcome } from './runSwap';
import { resumeSwap, type SwapProgress } from './swapProgress';

jest.mock('@/core/messages/requests', () => ({
  getLatestSwapQuote: jest.fn(),
  handleSwapStep: jest.fn(),
  validateSwapProcess: jest.fn(),
}));

const { DEFAULT, XCM, SWAP } = SwapStepType;
const plan = (...types: SwapStepType[]): SwapProcess => ({
  steps: types.map((type, id) => ({ id, name: type, type })),
  totalFee: [],
});
const threeSteps = plan(DEFAULT, XCM, SWAP);
const request: SwapRequest = {
  address: 'me',
  pair: { slug: 'DOT___HDX', from: 'DOT', to: 'HDX' },
  fromAmount: '5',
  slippage: 0.03,
};
const offer = (id: SwapProviderId, rate: number) => ({ provider: { id }, rate }) as SwapQuote;
const quote = offer(SwapProviderId.HYDRADX_TESTNET, 1);
const newQuote = offer(SwapProviderId.HYDRADX_TESTNET, 2);

const accepted = { id: 'tx', errors: [], warnings: [] };
const refused = (message: string) => ({ errors: [{ message }], warnings: [] });

let progress: SwapProgress | undefined;
/** One press on the button: what was asked of the engine, and how it ended. */
async function press(change: Partial<SwapRequest> = {}, process = threeSteps, selected = quote) {
  jest.clearAllMocks();
  const outcome: SwapOutcome = await runSwap({
    progress: resumeSwap(progress, { ...request, ...change }, process),
    process,
    quote: selected,
    onProgress: (newest) => (progress = newest),
    onRenewal: () => undefined,
  });
  const checks = jest.mocked(validateSwapProcess).mock.calls.map(() => 'check');
  return [...checks, ...jest.mocked(handleSwapStep).mock.calls.map(([{ currentStep }]) => currentStep), outcome.type];
}
const answer = (...replies: (object | Error)[]) => {
  for (const reply of replies) {
    if (reply instanceof Error) jest.mocked(handleSwapStep).mockRejectedValueOnce(reply);
    else jest.mocked(handleSwapStep).mockResolvedValueOnce(reply as typeof accepted);
  }
};

beforeEach(() => {
  progress = undefined;
  jest.resetAllMocks();
  jest.mocked(validateSwapProcess).mockResolvedValue([]);
  jest.mocked(getLatestSwapQuote).mockResolvedValue({ quotes: [], optimalQuote: newQuote, aliveUntil: 0 });
});

test('the last of several steps goes out with a new quote, the others with that of the press', async () => {
  answer(accepted, accepted);
  expect(await press()).toEqual(['check', 1, 2, 'done']);
  expect(jest.mocked(handleSwapStep).mock.calls.map(([sent]) => sent.quote)).toEqual([quote, newQuote]);
});

test.each([
  ['a refusal by the user', refused('Rejected by user'), 'stopped'],
  ['an error', refused('Quote timeout'), 'failed'],
  ['a restart that nothing outlived', new WebviewResponseError(NOTHING_SENT), 'failed'],
  ['a warning', { errors: [], warnings: [{ message: 'Low' }] }, 'failed'],
  ['a lost connection', refused('connection not open on send(): 1006'), 'connectionLost'],
])('after %s the cross-chain transfer that is done is not made again', async (_, reply, outcome) => {
  answer(accepted, reply, accepted);
  expect(await press()).toEqual(['check', 1, 2, outcome]);
  expect(await press()).toEqual([2, 'done']);
});

test.each([
  ['another amount', { fromAmount: '50' }, threeSteps],
  ['another account', { address: 'you' }, threeSteps],
  ['another pair', { pair: { slug: 'DOT___USDT', from: 'DOT', to: 'USDT' } }, threeSteps],
  ['another plan', {}, plan(DEFAULT, SwapStepType.TOKEN_APPROVAL, SWAP)],
])('%s begins at the first step', async (_, change, process) => {
  answer(accepted, refused('No'), accepted, accepted);
  await press();
  expect(await press(change, process)).toEqual(['check', 1, 2, 'done']);
});

test('a failed first transaction is checked again before it is sent again', async () => {
  answer(refused('No'), accepted);
  const process = plan(DEFAULT, SWAP);
  expect(await press({}, process)).toEqual(['check', 1, 'failed']);
  expect(await press({}, process)).toEqual(['check', 1, 'done']);
  expect(getLatestSwapQuote).not.toHaveBeenCalled();
});

test('what is not valid is not sent', async () => {
  jest.mocked(validateSwapProcess).mockResolvedValueOnce([{ name: 'SwapError', message: 'Quote timeout' }]);
  expect(await press()).toEqual(['check', 'failed']);
  expect(await press({}, plan(DEFAULT))).toEqual(['check', 'stopped']);
});

test('Chainflip knows no slippage', async () => {
  answer(accepted, accepted);
  await press({ recipient: 'friend' }, plan(DEFAULT, SWAP), offer(SwapProviderId.CHAIN_FLIP_TESTNET, 1));
  expect(jest.mocked(handleSwapStep).mock.lastCall?.[0]).toMatchObject({ slippage: 0, recipient: 'friend' });
  await press({}, plan(DEFAULT, SWAP));
  expect(jest.mocked(handleSwapStep).mock.lastCall?.[0]).toMatchObject({ slippage: 0.03, recipient: '' });
});
