const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Android blocks http otherwise: the engine's page on this device, and old sites in the browser. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:usesCleartextTraffic'] = 'true';
    return mod;
  });
