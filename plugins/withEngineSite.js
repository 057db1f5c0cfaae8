const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const { cp, rm } = require('node:fs/promises');
const { basename, join } = require('node:path');

const BUILT_SITE = 'Web.bundle';
/** The names by which the app asks for the engine's site; the last is for old Android installations. */
const NAMES = {
  android: ['Web.bundle', 'DevModeWeb.bundle', 'FallbackWeb.bundle'],
  ios: ['Web.bundle', 'DevModeWeb.bundle'],
};

async function copySite(projectRoot, target, names) {
  for (const name of names) {
    await rm(join(target, name), { recursive: true, force: true });
    await cp(join(projectRoot, BUILT_SITE), join(target, name), { recursive: true });
  }
}

const withAndroidAssets = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      await copySite(projectRoot, join(platformProjectRoot, 'app/src/main/assets'), NAMES.android);
      return mod;
    },
  ]);

const withIosResources = (config) =>
  withXcodeProject(config, async (mod) => {
    const { projectRoot, platformProjectRoot } = mod.modRequest;
    const app = basename(IOSConfig.Paths.getSourceRoot(projectRoot));
    await copySite(projectRoot, join(platformProjectRoot, app), NAMES.ios);
    for (const name of NAMES.ios) {
      IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: `${app}/${name}`,
        groupName: app,
        project: mod.modResults,
        isBuildFile: true,
      });
    }
    return mod;
  });

/** Puts the engine's built site into the apps. */
module.exports = (config) => withIosResources(withAndroidAssets(config));
