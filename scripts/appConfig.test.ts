const environment = process.env;
afterEach(() => {
  process.env = environment;
});

const services = `
  API_BASE_URL CHAT_API_URL STATIC_DATA_DOMAIN STATIC_CACHE_URL SIGN_UP_URL CHAIN_LIST_ASSETS CHAIN_LISTS
  PHISHING_LIST_URL FAVICON_SERVICE_URL
  CRASH_REPORT_URL UNIVERSAL_LINK_ORIGIN WEBSITE_URL REFERRAL_URL DOCUMENTATION_URL TELEGRAM_URL TWITTER_URL DISCORD_URL
`;

const store = {
  ...Object.fromEntries(
    services
      .trim()
      .split(/\s+/)
      .map((name) => [`EXPO_PUBLIC_${name}`, 'https://orvantic.test/a']),
  ),
  EXPO_PUBLIC_SUPPORT_EMAIL: 'help@orvantic.test',
  EXPO_PUBLIC_BUNDLE_ENV: 'PRODUCTION',
  EXPO_PUBLIC_BRIDGE_ADDRESS: '0x…',
  EXPO_PUBLIC_BRAND_TOKEN_ADDRESS: '0x…',
  EXPO_PUBLIC_BTC_RECEIVE_ADDRESS: '3…',
  EXPO_PUBLIC_BRIDGE_HALVERN_ADDRESS: '5…',
  EXPO_PUBLIC_HALVERN_ENDPOINT: 'wss://halvern.example',
  EXPO_PUBLIC_HALVERN_GENESIS_HASH: '0x…',
  EXPO_PUBLIC_ETHEREUM_MODE: 'mainnet',
  EXPO_PUBLIC_BITCOIN_MODE: 'mainnet',
};

const readConfig = (settings: Record<string, string>) => () => {
  process.env = settings as NodeJS.ProcessEnv;
  jest.isolateModules(() => require('../app.config'));
};

test.each<Record<string, string>>([
  { EXPO_PUBLIC_BTC_RECEIVE_ADDRESS: '' },
  { EXPO_PUBLIC_HALVERN_ENDPOINT: '' },
  { EXPO_PUBLIC_HALVERN_GENESIS_HASH: '' },
  { EXPO_PUBLIC_HALVERN_MAIN_GENESIS_HASH: '', EXPO_PUBLIC_HALVERN_MAIN_ENDPOINT: 'wss://halvern.example' },
  { EXPO_PUBLIC_ETHEREUM_MODE: '' },
  { EXPO_PUBLIC_DEBUG: 'false' },
  { EXPO_PUBLIC_PHISHING_LIST_URL: '' },
  { EXPO_PUBLIC_SUPPORT_EMAIL: '' },
  { EXPO_PUBLIC_WEBSITE_URL: 'https://www.orvantic.example/' },
  { EXPO_PUBLIC_HALVERN_ENDPOINT: 'ws://halvern.example' },
  { EXPO_PUBLIC_API_BASE_URL: 'http://users.example' },
])('a build for the stores fails with %p', (fault) => {
  expect(readConfig(store)).not.toThrow();
  expect(readConfig({ ...store, ...fault })).toThrow(Object.keys(fault)[0]);
  expect(readConfig({ ...store, ...fault, EXPO_PUBLIC_BUNDLE_ENV: '' })).not.toThrow();
});
