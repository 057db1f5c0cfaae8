/*
 * Runs the submit hook with a mocked alert and mocked requests, and checks which of them are
 * called and whether onSuccess or onError hears of the result. The send helper renders the hook
 * and presses three times at once, so every test also covers repeated presses. Amount and native
 * balance vary by test, while the maximum stays at '500'.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { checkVerifiedUser, makeTransfer } from '@/core/messages/requests';
import { showAlert } from '@/platform/alert';
import { useSubmitTransfer } from './useSubmitTransfer';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/core/messages/requests', () => ({
  checkVerifiedUser: jest.fn(),
  makeTransfer: jest.fn(),
  makeCrossChainTransfer: jest.fn(),
}));

const from = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/**
 * The hook selects nothing but the accounts from the store, and the sender has to be among them,
 * or makeAnyTransfer throws before a request.
 */
const wallet = configureStore({ reducer: { accountState: () => ({ accounts: [{ address: from }] }) } });
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={wallet}>{children}</Provider>;

const [onSuccess, onError] = [jest.fn(), jest.fn()];
const ether = { value: '900', symbol: 'ETH', decimals: 2 };
const assets = { ETH: { slug: 'ETH', minAmount: '1' } as ChainAsset };
const transfer = { from, to: '0xto', chain: 'ethereum', destChain: 'ethereum', asset: 'USDT', value: '100' };

async function send(change: Partial<typeof transfer> = {}, nativeBalance = '900') {
  const { result } = await renderHook(
    () =>
      useSubmitTransfer({
        balance: {
          chainInfo: { name: 'Ethereum' } as ChainInfo,
          nativeTokenSlug: 'ETH',
          nativeTokenBalance: { ...ether, value: nativeBalance },
          tokenBalance: { value: '500', symbol: 'USDT', decimals: 0 },
          isLoading: false,
          error: null,
          refreshBalance: () => undefined,
        },
        assets,
        onSuccess,
        onError,
      }),
    { wrapper },
  );
  // All three presses use the functions of one render, so the guard has to work before React has
  // rendered isSubmitting again.
  const { runAlone, submit } = result.current;
  // The maximum is fixed at '500': the default value of '100' is a part, while a change to '500'
  // takes the path for sending everything.
  const press = () => runAlone(() => submit({ ...transfer, ...change }, async () => ({ value: '500' })));
  await act(() => Promise.all([press(), press(), press()]));
}

/**
 * With a message the response carries one error and no id; without one it counts as accepted.
 */
const answer = (message?: string): TransactionResponse => ({
  id: message ? undefined : '7',
  errors: message ? [{ message }] : [],
  warnings: [],
});
const shownTitles = () => jest.mocked(showAlert).mock.calls.map(([title]) => title);

// Clearing drops the recorded calls but not the mocked results, so both defaults are set again
// after tests that replaced them.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(checkVerifiedUser).mockResolvedValue(true);
  jest.mocked(makeTransfer).mockResolvedValue(answer());
});

test('three presses make one transfer', async () => {
  await send();
  expect(makeTransfer).toHaveBeenCalledTimes(1);
  expect(onSuccess.mock.calls).toEqual([[answer()]]);
});

test('everything is sent only after a warning, and as everything', async () => {
  // The value equals the maximum, so the warning has to come before any request.
  await send({ value: '500' });
  expect(makeTransfer).not.toHaveBeenCalled();
  const [title, , buttons] = jest.mocked(showAlert).mock.lastCall ?? [];
  expect([title, buttons?.map(({ text }) => text)]).toEqual(['Pay attention!', ['Cancel', 'Transfer 500 USDT']]);
  // onPress returns no promise to wait for, so the test gives the started transfer 400 ms of real
  // time to reach makeTransfer.
  await act(async () => {
    buttons?.[1]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 400));
  });
  expect(makeTransfer).toHaveBeenCalledWith(expect.objectContaining({ value: '500', transferAll: true }));
});

// The columns are the test name, the error message, the native balance, the expected alert titles,
// and the expected numbers of onSuccess and onError calls. A rejection by the user counts under
// onSuccess, because submit passes on responses whose errors it does not handle itself.
test.each([
  ['the token itself is short: everything is offered', 'Insufficient balance', '900', ['Pay attention!'], 0, 0],
  ['there is not even gas for that', 'Insufficient balance', '0', ['Insufficient balance'], 0, 0],
  ['only gas is missing: no offer', 'Insufficient funds: deposit ETH', '900', [], 1, 0],
  ['below a limit', 'You must transfer at least 546 sats', '900', [], 0, 1],
  ['the user said no', 'Rejected by user', '900', [], 1, 0],
])('%s', async (_, message, nativeBalance, titles, successes, errors) => {
  jest.mocked(makeTransfer).mockResolvedValue(answer(message));
  await send({}, nativeBalance);
  expect(shownTitles()).toEqual(titles);
  expect([onSuccess.mock.calls.length, onError.mock.calls.length]).toEqual([successes, errors]);
});

test('nothing goes to an unverified recipient on Halvern', async () => {
  jest.mocked(checkVerifiedUser).mockResolvedValue(false);
  await send({ chain: 'halvern', destChain: 'halvern' });
  expect(makeTransfer).not.toHaveBeenCalled();
  expect(shownTitles()).toEqual(['Transaction Blocked']);
  // The error thrown after the alert reaches onError through runAlone.
  expect(onError).toHaveBeenCalledWith(new Error('Recipient address is not verified on Halvern network'));
});
