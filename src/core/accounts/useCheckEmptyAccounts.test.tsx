/*
 * Tests the hook that reports an empty account list, and the naming of new accounts. The first
 * test sends one store through a series of states, so what it expects at a step can depend on the
 * answer held from the step before.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { useCheckEmptyAccounts } from './useCheckEmptyAccounts';
import { getDefaultAccountName } from './useGetDefaultAccountName';

const all = { address: 'ALL' };
const own = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' };

test('the answer changes only with a list that is ready', async () => {
  // The reducer swaps in the whole account state that an action carries, so isReady and the list
  // change together.
  const store = configureStore({
    reducer: (state = { accountState: { isReady: false, accounts: [] } }, action: { type: string; next?: unknown }) =>
      action.next ? { accountState: action.next } : state,
  });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(useCheckEmptyAccounts, { wrapper });
  const after = async (isReady: boolean, accounts: object[]) => {
    await act(async () => store.dispatch({ type: 'next', next: { isReady, accounts } }));
    return result.current;
  };

  expect(result.current).toBe(true);
  // The list is filled but not ready, so the earlier true stays.
  expect(await after(false, [own])).toBe(true);
  expect(await after(true, [all])).toBe(false);
  expect(await after(false, [])).toBe(false);
  expect(await after(true, [])).toBe(true);
});

test('the name of a new account', () => {
  // The entry ALL is not counted: three accounts, so the next is number 4.
  expect(getDefaultAccountName([all, own, own, own], 'ethereum')).toBe('Account 4');
  expect(getDefaultAccountName([])).toBe('Account 1');
  expect(getDefaultAccountName([own], ['ethereum', 'sr25519'])).toBe('Orvantic Account');
});
