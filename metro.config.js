const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The QR decoder of the browser build.
config.resolver.assetExts.push('wasm');

module.exports = config;
