/*
 * Checks the paging of `usePagedItems` against a small store that holds only the account's
 * address, the one value the hook selects.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { usePagedItems } from './usePagedItems';

test('40 items come in pages of 15, and from the first one again for another account', async () => {
  const store = configureStore({
    reducer: (state = { accountState: { currentAccount: { address: 'Ada' } } }, { type }: { type: string }) =>
      type === 'Grace' ? { accountState: { currentAccount: { address: type } } } : state,
  });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const items = Array.from({ length: 40 }, (_, index) => index);
  const { result } = await renderHook(() => usePagedItems(items), { wrapper });

  const counts = [result.current.shownItems.length];
  for (let times = 0; times < 4; times++) {
    await act(async () => result.current.showMore());
    counts.push(result.current.shownItems.length);
  }
  // Page 3 would reach 45 but the slice ends at 40. The third call still moves on to page 4, as 3
  // is not above the 3 pages needed; the fourth changes nothing.
  expect(counts).toEqual([15, 30, 40, 40, 40]);

  // The stored page belongs to the old address, so it no longer counts.
  await act(async () => store.dispatch({ type: 'Grace' }));
  expect(result.current.shownItems).toHaveLength(15);
});
