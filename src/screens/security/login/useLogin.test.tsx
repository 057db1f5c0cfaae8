import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { wait } from '@/base/wait';
import { kvStore } from '@/core/kvStore';
import { createKeychainPassword } from '@/core/lock/biometricKeychain';
import { keyringUnlock } from '@/core/messages/requests';
import { updateLockState } from '@/core/store/slices/appState';
import { updateFaceIdEnable, updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store } from '@/core/store/store';
import type { BiometryMode } from '@/platform/biometrics/types';
import { useLogin } from './useLogin';

jest.mock('@/core/messages/requests', () => ({ keyringUnlock: jest.fn() }));

async function openLockScreen({ isUseBiometric, faceIdEnabled } = { isUseBiometric: false, faceIdEnabled: false }) {
  dispatch(updateUseBiometric(isUseBiometric));
  dispatch(updateFaceIdEnable(faceIdEnabled));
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

const switches = { isUseBiometric: true, faceIdEnabled: false };
const kept = '{"ql-user":"secret1"}';

test.each<[string, { hadOne?: true; sensor?: BiometryMode; before?: typeof switches }, string, boolean]>([
  ['takes the place of one that the phone dropped', { hadOne: true }, kept, true],
  ['is not kept when the user declines, and the switch says so', { hadOne: true, sensor: 'cancels' }, '{}', false],
  ['is not kept by a wallet that never had one there', {}, '{}', true],
  ['follows earlier builds', { before: { isUseBiometric: false, faceIdEnabled: true } }, kept, true],
])('the typed password %s', async (_, { hadOne, sensor = 'accepts', before = switches }, content, isUseBiometric) => {
  jest.mocked(keyringUnlock).mockResolvedValue({ status: true, errors: [] });
  kvStore.clearAll();
  device?.setBiometry('accepts');
  if (hadOne) await createKeychainPassword('secret1');
  device?.keychain.import('{}');
  device?.setBiometry(sensor);

  const { leave, result } = await openLockScreen(before);
  await waitFor(() => expect(result.current.isPasswordAsked).toBe(true));
  await act(async () => result.current.onChangePassword('secret1'));
  await act(async () => result.current.unlock());
  await waitFor(() => expect(leave).toHaveBeenCalled());
  expect(device?.keychain.export()).toBe(content);
  expect(store.getState().mobileSettings).toMatchObject({ isUseBiometric, faceIdEnabled: false });
});
