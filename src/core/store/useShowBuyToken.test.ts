/*
 * Runs checkIsShowBuyToken with the platform, the app's version, the store and the network
 * replaced. The whole list of dispatches is compared, so a surplus one fails as well.
 */
import { updateIsShowByToken } from './slices/settings';
import { dispatch } from './store';
import { checkIsShowBuyToken } from './useShowBuyToken';

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if their
 * names begin with "mock".
 */
let mockPlatform: string;
jest.mock('@/platform/platform-name', () => ({
  // A getter, so that each case's platform is seen at the time of reading.
  get platformName() {
    return mockPlatform;
  },
}));
jest.mock('@/platform/device-info', () => ({ appVersion: '1.2.0' }));
jest.mock('./store', () => ({ dispatch: jest.fn() }));

const answers = (config: unknown) => async () => Response.json(config);

test.each([
  ['Android', 'android', answers({ buy: [] }), [true]],
  ['a listed version', 'ios', answers({ buy: ['1.1.0', '1.2.0'] }), [true]],
  ['a version that is only part of a listed one', 'ios', answers({ buy: ['1.2.0-beta'] }), [false]],
  ['no list', 'ios', answers(null), [false]],
  ['no answer', 'ios', () => Promise.reject(new Error('No network')), []],
])('whether the buy buttons show: %s', async (_, platform, answer, expected) => {
  mockPlatform = platform;
  jest.mocked(dispatch).mockClear();
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  await checkIsShowBuyToken();
  expect(jest.mocked(dispatch).mock.calls).toEqual(expected.map((isShown) => [updateIsShowByToken(isShown)]));
});
