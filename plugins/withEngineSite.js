const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const { cp, rm } = require('node:fs/promises');
const { basename, join } = require('node:path');

const BUILT_SITE = 'Web.bundle';
/** The script of the browser's pages. */
const PAGE_SCRIPT = 'PageJs.bundle';
/** The names by which the app asks for the engine's site; the last is for old Android installations. */
const NAMES = {
  android: ['Web.bundle', 'DevModeWeb.bundle', 'FallbackWeb.bundle', PAGE_SCRIPT],
  ios: ['Web.bundle', 'DevModeWeb.bundle', PAGE_SCRIPT],
};

async function copyBundles(projectRoot, target, names) {
  for (const name of names) {
    const built = name === PAGE_SCRIPT ? PAGE_SCRIPT : BUILT_SITE;
    await rm(join(target, name), { recursive: true, force: true });
    await cp(join(projectRoot, built), join(target, name), { recursive: true });
  }
}

const withAndroidAssets = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      await copyBundles(projectRoot, join(platformProjectRoot, 'app/src/main/assets'), NAMES.android);
      return mod;
    },
  ]);

const withIosResources = (config) =>
  withXcodeProject(config, async (mod) => {
    const { projectRoot, platformProjectRoot } = mod.modRequest;
    const app = basename(IOSConfig.Paths.getSourceRoot(projectRoot));
    await copyBundles(projectRoot, join(platformProjectRoot, app), NAMES.ios);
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

/** Puts the engine's built site and the page script into the apps. */
module.exports = (config) => withIosResources(withAndroidAssets(config));
