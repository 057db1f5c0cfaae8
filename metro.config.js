const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The QR decoder of the browser build.
config.resolver.assetExts.push('wasm');
// A module runs when something of it is first used: most of what the app can do is not needed for its start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
