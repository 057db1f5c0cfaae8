const environment = process.env;
afterEach(() => {
  process.env = environment;
});

const readConfig = (more: Record<string, string>) => () => {
  process.env = { ...environment, ...more };
  jest.isolateModules(() => require('../app.config'));
};

test('a build for the stores fails without the addresses of the bridge', () => {
  const store = {
    EXPO_PUBLIC_BUNDLE_ENV: 'PRODUCTION',
    EXPO_PUBLIC_BRIDGE_ADDRESS: '0x…',
    EXPO_PUBLIC_BRAND_TOKEN_ADDRESS: '0x…',
    EXPO_PUBLIC_BTC_RECEIVE_ADDRESS: '3…',
  };
  expect(readConfig(store)).not.toThrow();
  expect(readConfig({ ...store, EXPO_PUBLIC_BTC_RECEIVE_ADDRESS: '' })).toThrow('EXPO_PUBLIC_BTC_RECEIVE_ADDRESS');
  expect(readConfig({ EXPO_PUBLIC_BUNDLE_ENV: '' })).not.toThrow();
});
