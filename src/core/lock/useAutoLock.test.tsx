import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { AutoLockState } from '@/base/AutoLockState';
import { keyringLock } from '@/core/messages/requests';
import { LockTimeout } from '@/core/store/LockTimeout';
import { updateKeyringState } from '@/core/store/slices/accountState';
import { updateLockState } from '@/core/store/slices/appState';
import { updateAutoLockTime, updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store } from '@/core/store/store';
import { onAppStateChange } from '@/platform/app-state';
import type { AppPhase } from '@/platform/app-state/types';
import { useAutoLock } from './useAutoLock';

jest.mock('@/platform/app-state', () => ({ onAppStateChange: jest.fn(() => () => undefined) }));
jest.mock('@/core/messages/requests', () => ({ keyringLock: jest.fn(() => Promise.reject(new Error('No engine'))) }));

const isAppLocked = () => store.getState().appState.isLocked;
const setKeyringLocked = (isLocked: boolean) =>
  dispatch(updateKeyringState({ isReady: true, hasMasterPassword: true, isLocked }));
const goTo = (state: AppPhase) => jest.mocked(onAppStateChange).mock.lastCall?.[0](state);

const start = () =>
  renderHook(useAutoLock, {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });

beforeEach(() => {
  jest.clearAllMocks();
  AutoLockState.isPreventAutoLock = false;
  setKeyringLocked(true);
  dispatch(updateLockState(false));
});

test('the app starts locked with the keyring and follows it out of the lock, but not back into it', async () => {
  // oxlint-disable-next-line typescript/no-unsafe-enum-assignment -- left over from an earlier build
  dispatch(updateAutoLockTime(7 as LockTimeout));
  await start();
  expect(isAppLocked()).toBe(true);
  expect(store.getState().mobileSettings.timeAutoLock).toBe(LockTimeout._15MINUTE);
  await act(async () => void setKeyringLocked(false));
  expect(isAppLocked()).toBe(false);
  await act(async () => void setKeyringLocked(true));
  expect(isAppLocked()).toBe(false);
});

test.each<[string, { biometric: boolean; keyringLocked: boolean; prevented?: boolean }, boolean, boolean]>([
  ['with biometrics it locks at the return', { biometric: true, keyringLocked: true }, false, true],
  ['without them at once', { biometric: false, keyringLocked: true }, true, true],
  ['also when the keyring was open', { biometric: false, keyringLocked: false }, false, true],
  ['nor behind a system dialog', { biometric: false, keyringLocked: true, prevented: true }, false, false],
])(
  'with auto-lock "always" %s',
  async (_, { biometric, keyringLocked, prevented = false }, inBackground, afterwards) => {
    dispatch(updateUseBiometric(biometric));
    dispatch(updateAutoLockTime(LockTimeout.ALWAYS));
    await start();
    await act(async () => {
      setKeyringLocked(keyringLocked);
      dispatch(updateLockState(false));
    });
    AutoLockState.isPreventAutoLock = prevented;

    await act(async () => goTo('background'));
    expect(isAppLocked()).toBe(inBackground);
    expect(keyringLock).toHaveBeenCalledTimes(prevented ? 0 : 1);
    await act(async () => goTo('active'));
    expect(isAppLocked()).toBe(afterwards);
  },
);

test.each([
  { time: LockTimeout._15MINUTE, minutes: 14, isLocked: false },
  { time: LockTimeout._15MINUTE, minutes: 15, isLocked: true },
  { time: LockTimeout._15MINUTE, minutes: 15, isLocked: true, isBehindDialog: true },
  { time: LockTimeout.ALWAYS, minutes: 1, isLocked: false, isBehindDialog: true },
  { time: LockTimeout.ALWAYS, minutes: 2, isLocked: true, isBehindDialog: true },
  { time: LockTimeout.NEVER, minutes: 10_000, isLocked: false },
  // The clock was put back meanwhile.
  { time: LockTimeout._15MINUTE, minutes: -60, isLocked: true },
  { time: LockTimeout.NEVER, minutes: -60, isLocked: false },
])(
  'after $minutes minutes away from an open wallet with auto-lock $time',
  async ({ time, minutes, isLocked, isBehindDialog = false }) => {
    await start();
    await act(async () => {
      dispatch(updateAutoLockTime(time));
      setKeyringLocked(false);
    });
    AutoLockState.isPreventAutoLock = isBehindDialog;
    await act(async () => goTo('background'));
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
    // The engine has slept as well, and takes the keyring for open.
    await act(async () => goTo('active'));
    now.mockRestore();
    expect(isAppLocked()).toBe(isLocked);
    expect(keyringLock).toHaveBeenCalledTimes(Number(isLocked));
  },
);
