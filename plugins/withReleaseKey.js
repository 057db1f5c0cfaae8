const { withAppBuildGradle } = require('expo/config-plugins');

/** Read when the app is built, so that no password lands in the project. */
const RELEASE_KEY = `
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            storeFile keystore ? file(keystore) : null
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`;

function signWithOwnKey(gradle) {
  const signed = gradle
    .replace(/signingConfigs \{/, (start) => start + RELEASE_KEY)
    .replace(/(\n {8}release \{[^}]*signingConfig signingConfigs\.)debug/, '$1release');
  if (!signed.includes('signingConfig signingConfigs.release')) throw new Error('The project names no release key');
  return signed;
}

/** The generated project signs releases with a key that everybody has. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (process.env.ANDROID_KEYSTORE) mod.modResults.contents = signWithOwnKey(mod.modResults.contents);
    else if (process.env.EXPO_PUBLIC_BUNDLE_ENV === 'PRODUCTION') {
      throw new Error('This is no build for the stores: ANDROID_KEYSTORE is missing');
    }
    return mod;
  });
