import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { wait } from '@/base/wait';
import { keyringUnlock } from '@/core/messages/requests';
import { updateLockState } from '@/core/store/slices/appState';
import { updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store } from '@/core/store/store';
import { useLogin } from './useLogin';

jest.mock('@/core/messages/requests', () => ({ keyringUnlock: jest.fn() }));

async function openLockScreen() {
  dispatch(updateUseBiometric(false));
  dispatch(updateLockState(true));
  const leave = jest.fn();
  const { result } = await renderHook(() => useLogin(leave), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  return { leave, result };
}

test('two taps before the button is off leave the lock screen once; a wrong password can be corrected', async () => {
  const { leave, result } = await openLockScreen();
  const tapTwice = () =>
    act(async () => {
      const { unlock } = result.current;
      await Promise.all([unlock(), unlock()]);
    });

  jest.mocked(keyringUnlock).mockResolvedValueOnce({ status: false, errors: [] });
  await tapTwice();
  expect(result.current).toMatchObject({ errors: ['Invalid master password'], isBusy: false });

  jest.mocked(keyringUnlock).mockResolvedValue({ status: true, errors: [] });
  await tapTwice();
  await waitFor(() => expect(leave).toHaveBeenCalled());
  await wait(50);
  expect(leave).toHaveBeenCalledTimes(1);
});

test('the lock screen leaves when the wallet is opened from elsewhere', async () => {
  const { leave } = await openLockScreen();
  expect(leave).not.toHaveBeenCalled();
  await act(async () => void dispatch(updateLockState(false)));
  await waitFor(() => expect(leave).toHaveBeenCalledTimes(1));
});
