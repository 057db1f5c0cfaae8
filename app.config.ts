import type { ExpoConfig } from 'expo/config';

const universalLinks = new URL(process.env.EXPO_PUBLIC_UNIVERSAL_LINK_ORIGIN || 'https://orvantic.example');
/** Where the site's addresses name a screen of the app. */
const LINK_PATHS = ['/home', '/drawer', '/browser', '/earning-preview', '/wc'];

// An update is code: without the certificate that its signature is checked against there are no updates.
const updatesUrl = process.env.UPDATES_URL;
const updatesCertificate = process.env.UPDATES_CERTIFICATE;

// Left out, they are those of the local world, whose keys everybody knows, and of test networks.
const storeSettings = [
  'EXPO_PUBLIC_BRIDGE_ADDRESS',
  'EXPO_PUBLIC_BRAND_TOKEN_ADDRESS',
  'EXPO_PUBLIC_BTC_RECEIVE_ADDRESS',
  'EXPO_PUBLIC_BRIDGE_HALVERN_ADDRESS',
  'EXPO_PUBLIC_HALVERN_ENDPOINT',
  'EXPO_PUBLIC_HALVERN_GENESIS_HASH',
  'EXPO_PUBLIC_ETHEREUM_MODE',
  'EXPO_PUBLIC_BITCOIN_MODE',
  // By its endpoint alone the wallet could not recognise the second network.
  ...(process.env.EXPO_PUBLIC_HALVERN_MAIN_ENDPOINT ? ['EXPO_PUBLIC_HALVERN_MAIN_GENESIS_HASH'] : []),
];
// Left out, they lead to invented hosts.
const addressSettings = [
  'EXPO_PUBLIC_API_BASE_URL',
  'EXPO_PUBLIC_CHAT_API_URL',
  'EXPO_PUBLIC_STATIC_DATA_DOMAIN',
  'EXPO_PUBLIC_STATIC_CACHE_URL',
  'EXPO_PUBLIC_PHISHING_LIST_URL',
  'EXPO_PUBLIC_SIGN_UP_URL',
  'EXPO_PUBLIC_CHAIN_LIST_ASSETS',
  'EXPO_PUBLIC_CHAIN_LISTS',
  'EXPO_PUBLIC_FAVICON_SERVICE_URL',
  'EXPO_PUBLIC_CRASH_REPORT_URL',
  'EXPO_PUBLIC_UNIVERSAL_LINK_ORIGIN',
  'EXPO_PUBLIC_WEBSITE_URL',
  'EXPO_PUBLIC_REFERRAL_URL',
  'EXPO_PUBLIC_DOCUMENTATION_URL',
  'EXPO_PUBLIC_TELEGRAM_URL',
  'EXPO_PUBLIC_TWITTER_URL',
  'EXPO_PUBLIC_DISCORD_URL',
];
const isInvented = (address = '') => !URL.canParse(address) || new URL(address).hostname.endsWith('.example');
const isMailbox = (address = '') => address.includes('@') && !address.endsWith('.example');
const isOpenAddress = (value = '') => /^(http|ws):/i.test(value);
const faults = [
  ...storeSettings.filter((name) => !process.env[name]).map((name) => `${name} is missing`),
  ...addressSettings
    .filter((name) => isInvented(process.env[name]))
    .map((name) => `${name} has to lead to a real host`),
  ...(isMailbox(process.env.EXPO_PUBLIC_SUPPORT_EMAIL) ? [] : ['EXPO_PUBLIC_SUPPORT_EMAIL has to be a real mailbox']),
  ...Object.keys(process.env)
    .filter((name) => /^(EXPO_PUBLIC_|UPDATES_)/.test(name) && isOpenAddress(process.env[name]))
    .map((name) => `${name} has to begin with https: or wss:`),
  // Any text switches the development mode on.
  ...(process.env.EXPO_PUBLIC_DEBUG ? ['EXPO_PUBLIC_DEBUG has to be empty'] : []),
];
if (process.env.EXPO_PUBLIC_BUNDLE_ENV === 'PRODUCTION' && faults.length > 0) {
  throw new Error(`This is no build for the stores: ${faults.join(', ')}`);
}

const config: ExpoConfig = {
  name: 'Orvantic',
  slug: 'orvantic',
  // Sites name a pairing by its bare "wc:" address.
  scheme: ['quillet', 'wc'],
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#0C0C0C',
  icon: './src/assets/app-icon.png',
  runtimeVersion: { policy: 'appVersion' }, // plugins/withEngineSite.js adds the engine's
  updates:
    updatesUrl && updatesCertificate
      ? {
          url: updatesUrl,
          codeSigningCertificate: updatesCertificate,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
          checkAutomatically: 'NEVER', // The app asks by itself, once per start.
        }
      : { enabled: false },
  android: {
    package: 'example.orvantic.wallet',
    versionCode: 1,
    allowBackup: false, // The wallet's data does not belong in the cloud.
    softwareKeyboardLayoutMode: 'resize',
    adaptiveIcon: { foregroundImage: './src/assets/app-mark.png', backgroundColor: '#0C0C0C' },
    permissions: ['android.permission.CAMERA'],
    // The picker of photos would bring the microphone along, which pages don't get on Android.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW', 'android.permission.RECORD_AUDIO'],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        // Of the site's other pages the system would hand each back to the app that wants to show it in the browser.
        data: LINK_PATHS.map((pathPrefix) => ({ scheme: 'https', host: universalLinks.host, pathPrefix })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  ios: {
    bundleIdentifier: 'example.orvantic.wallet',
    buildNumber: '1',
    associatedDomains: [`applinks:${universalLinks.host}`],
    infoPlist: {
      // The share sheet offers to keep a picture, and ends an app that has no reason to name.
      NSPhotoLibraryAddUsageDescription: 'Pictures of QR codes are saved to your photos.',
      NSFaceIDUsageDescription: 'Unlock the wallet with your face instead of the master password.',
      // The wallet's browser opens old sites as well.
      NSAppTransportSecurity: { NSAllowsArbitraryLoadsInWebContent: true, NSAllowsLocalNetworking: true },
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app-icon.png' },
  plugins: [
    './plugins/withEngineSite',
    './plugins/withCleartextPages',
    './plugins/withReleaseKey',
    './plugins/withKeptClasses',
    ['expo-splash-screen', { image: './src/assets/app-mark.png', imageWidth: 200, backgroundColor: '#0C0C0C' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Photos are searched for QR codes.',
        cameraPermission: 'The camera reads QR codes of addresses, accounts and transactions.',
        // Without a reason to name, the system ends the app as soon as a page asks for the microphone.
        microphonePermission: 'Websites that you open can record sound when you allow it.',
      },
    ],
  ],
  experiments: {
    reactCompiler: true,
    // Otherwise the browser would load at the start all code that two later parts share.
    chunking: { mode: 'granular' },
    inlineModules: { watchedDirectories: ['src/platform'] },
  },
};

export default config;
