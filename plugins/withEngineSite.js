const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');
const { createHash } = require('node:crypto');
const { existsSync, readFileSync } = require('node:fs');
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

/** An over-the-air update brings no engine: it is only for apps that have the one that was built with it. */
function withEngineVersion(config) {
  // The site's page names its script by a digest, and that one all others.
  const files = [`${BUILT_SITE}/site/index.html`, `${PAGE_SCRIPT}/page.js`].map((file) => join(__dirname, '..', file));
  // Without an engine there are neither apps nor updates.
  if (!files.every((file) => existsSync(file))) return config;
  const digest = createHash('sha256')
    .update(files.map((file) => readFileSync(file, 'utf8')).join('\n'))
    .digest('hex');
  return { ...config, runtimeVersion: `${config.version}-${digest.slice(0, 16)}` };
}

/** Puts the engine's built site and the page script into the apps. */
module.exports = (config) => withIosResources(withAndroidAssets(withEngineVersion(config)));
