const { appendFile } = require('node:fs/promises');
const { withDangerousMod } = require('expo/config-plugins');

const RULES = `
# The app's own native modules: the list of them is looked up by its name.
-keep class inline.modules.ExpoInlineModulesList { public <init>(); }
# The parts of the barcode reader are, too: without them each scanner ends on the crash screen.
-keep class * implements com.google.firebase.components.ComponentRegistrar { <init>(); }
`;

/** Release builds are shrunk, and the shrinker does not see that these are used. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      await appendFile(`${mod.modRequest.platformProjectRoot}/app/proguard-rules.pro`, RULES);
      return mod;
    },
  ]);
