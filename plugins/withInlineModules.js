const { appendFile } = require('node:fs/promises');
const { withDangerousMod } = require('expo/config-plugins');

const RULE = `
# The app's own native modules: the list of them is looked up by its name.
-keep class inline.modules.ExpoInlineModulesList { public <init>(); }
`;

/** Release builds are shrunk, and the shrinker may not see that the list is used. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      await appendFile(`${mod.modRequest.platformProjectRoot}/app/proguard-rules.pro`, RULE);
      return mod;
    },
  ]);
