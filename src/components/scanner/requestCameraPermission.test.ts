import { AutoLockState } from '@/base/AutoLockState';
import { kvStore } from '@/core/kvStore';
import { showAlert } from '@/platform/alert';
import { askForCamera, getCameraPermission } from '@/platform/camera';
import { openAppSettings } from '@/platform/links';
import type { PlatformName } from '@/platform/platform-name/types';
import { PERMISSION_STATUS, requestCameraPermission } from './requestCameraPermission';

let mockPlatform: PlatformName;
jest.mock('@/platform/platform-name', () => ({
  get platformName() {
    return mockPlatform;
  },
}));
jest.mock('@/platform/camera', () => ({ getCameraPermission: jest.fn(), askForCamera: jest.fn() }));
jest.mock('@/platform/alert');
jest.mock('@/platform/links');

const nextTask = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  jest.resetAllMocks();
  kvStore.delete(PERMISSION_STATUS);
});

type Permission = Awaited<ReturnType<typeof askForCamera>>;
test.each<[PlatformName, Permission, stored: string, answer?: 'granted', refusals?: number, alerts?: number]>([
  ['android', 'granted', '', 'granted'],
  ['android', 'denied', '', undefined, 1],
  ['android', 'blocked', '', undefined, 1],
  ['android', 'blocked', 'blocked', undefined, 0, 1],
  ['android', 'blocked', 'other', undefined, 0, 0],
  ['ios', 'granted', '', 'granted'],
  ['ios', 'blocked', '', undefined, 0, 1],
])('%s, %s, stored "%s"', async (platform, permission, stored, answer, refusals = 0, alerts = 0) => {
  mockPlatform = platform;
  kvStore.set(PERMISSION_STATUS, stored);
  const ask = jest.mocked(platform === 'ios' ? getCameraPermission : askForCamera);
  ask.mockImplementation(async () => {
    expect(AutoLockState.isPreventAutoLock).toBe(true);
    return permission;
  });
  const onRefused = jest.fn();

  expect(await requestCameraPermission(onRefused)).toBe(answer);
  await nextTask();

  expect(AutoLockState.isPreventAutoLock).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(onRefused).toHaveBeenCalledTimes(refusals);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

test('Android explains a final refusal from the second attempt on, and offers the settings', async () => {
  mockPlatform = 'android';
  jest.mocked(askForCamera).mockResolvedValue('blocked');
  const onRefused = jest.fn();
  await requestCameraPermission();
  expect(showAlert).not.toHaveBeenCalled();
  await requestCameraPermission(onRefused);

  const [title, message, buttons = []] = jest.mocked(showAlert).mock.calls[0] ?? [];
  expect([title, message]).toEqual(['Notification!', 'Please grant Camera access to scan QR code']);
  expect(buttons.map(({ text }) => text)).toEqual(['Cancel', 'Go to Settings']);
  buttons[0]?.onPress?.();
  expect(openAppSettings).not.toHaveBeenCalled();
  buttons[1]?.onPress?.();
  expect(openAppSettings).toHaveBeenCalledTimes(1);
  expect(onRefused).toHaveBeenCalledTimes(2);
});

test('the first attempt on iOS answers at once; the caller hears when the question was answered, whatever the answer', async () => {
  mockPlatform = 'ios';
  jest.mocked(getCameraPermission).mockResolvedValue('undetermined');
  const question = Promise.withResolvers<Permission>();
  jest.mocked(askForCamera).mockReturnValue(question.promise);
  const onRefused = jest.fn();

  expect(await requestCameraPermission(onRefused)).toBeUndefined();
  expect(onRefused).not.toHaveBeenCalled();
  question.resolve('granted');
  await nextTask();
  expect(onRefused).toHaveBeenCalledTimes(1);
});

test('a failing device answers nothing and leaves the app lock on', async () => {
  mockPlatform = 'android';
  jest.mocked(askForCamera).mockRejectedValue(new Error('no activity'));
  expect(await requestCameraPermission()).toBeUndefined();
  expect(AutoLockState.isPreventAutoLock).toBe(false);
});
