/** Addresses and credentials of the local world. They open nothing outside of this machine. */
export const localWorld = {
  enginePort: 9135,
  servicesPort: 4100,
  evmPort: 8545,
  substratePort: 8133,
  bitcoinPort: 3002,
  clientId: 'LocalClientName',
  clientSecret: 'LocalClientSecretForTesting',
  testUser: { email: 'ada@orvantic.example', password: 'Wallet-1234' },
};

const services = `http://localhost:${localWorld.servicesPort}`;

/** The build settings that point the app and the engine to the local world. */
export const localSettings: Record<string, string> = {
  EXPO_PUBLIC_API_BASE_URL: `${services}/api`,
  EXPO_PUBLIC_CLIENT_ID: localWorld.clientId,
  EXPO_PUBLIC_CLIENT_SECRET: localWorld.clientSecret,
  EXPO_PUBLIC_STATIC_DATA_DOMAIN: services,
  EXPO_PUBLIC_FAVICON_SERVICE_URL: services,
  EXPO_PUBLIC_PRICE_API_URL: `${services}/prices`,
  EXPO_PUBLIC_SEPOLIA_ENDPOINT: `http://127.0.0.1:${localWorld.evmPort}`,
  EXPO_PUBLIC_HALVERN_ENDPOINT: `ws://127.0.0.1:${localWorld.substratePort}`,
  EXPO_PUBLIC_BITCOIN_TEST_ENDPOINT: `http://127.0.0.1:${localWorld.bitcoinPort}`,
};
