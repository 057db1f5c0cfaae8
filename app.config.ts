import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Orvantic',
  slug: 'orvantic',
  scheme: 'quillet',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#0C0C0C',
  android: { package: 'example.orvantic.wallet', versionCode: 1 },
  ios: { bundleIdentifier: 'example.orvantic.wallet', buildNumber: '1' },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
