import { getDevMode } from '@/core/devMode';
import { kvStore, trySet } from '@/core/kvStore';
import { appVersion, buildNumber } from '@/platform/device-info';
import { createFileServer } from '@/platform/file-server';
import {
  copyPackageFile,
  deleteFile,
  documentsFolder,
  fileExists,
  listPackageFolder,
  makeFolder,
  moveFolder,
} from '@/platform/package-files';
import { platformName } from '@/platform/platform-name';
import { SERVER_PORT } from './startValues';

const COPIED_VERSION_KEY = 'last-app-copy-version';

const siteFolder = () => (getDevMode() ? 'DevModeWeb.bundle' : 'Web.bundle');

/** Every file below a folder of the app package, as paths from the package's root; makes the same folders below `target`. */
async function getAllFiles(target: string, folder: string): Promise<string[]> {
  await makeFolder(`${target}/${folder}`);
  const entries = await listPackageFolder(folder);
  const files = entries.filter((entry) => !entry.isFolder).map(({ path }) => path);
  for (const { path } of entries.filter((entry) => entry.isFolder)) files.push(...(await getAllFiles(target, path)));
  return files;
}

/**
 * Android's packaged files have no path that a server could serve, so the site is copied out once per build of the app.
 * It takes its place when it is complete: two versions never mix. The old one goes first, since it is of no use any more
 * and a full phone may have no room for both.
 */
async function copySite(folder: string): Promise<void> {
  // An update may keep the version's text, and the copy of the other mode may be an older one.
  const version = `${appVersion} (${buildNumber}) ${folder}`;
  const isComplete = await fileExists(`${documentsFolder}/${folder}/index.html`);
  if (isComplete && kvStore.getString(COPIED_VERSION_KEY) === version) return;

  const fresh = `${documentsFolder}/next-site`;
  await deleteFile(fresh);
  await deleteFile(`${documentsFolder}/${folder}`);
  const files = await getAllFiles(fresh, folder);
  await Promise.all(files.map((file) => copyPackageFile(file, `${fresh}/${file}`)));
  await moveFolder(`${fresh}/${folder}`, `${documentsFolder}/${folder}`);
  trySet(COPIED_VERSION_KEY, version);
}

export interface SiteServer {
  /** Settles once the complete site is served by this very app; rejects when it cannot be. */
  ready(): Promise<void>;
  stop(): Promise<void>;
}

/** Serves the engine's site to this device only. */
export function createSiteServer(): SiteServer {
  const folder = siteFolder();
  const isCopied = platformName === 'android';
  const server = createFileServer({
    folder: isCopied ? `${documentsFolder}/${folder}` : folder,
    port: SERVER_PORT,
  });
  const start = async () => {
    if (isCopied) await copySite(folder);
    if (!(await server.isRunning())) await server.start();
  };
  let starting: Promise<void> | undefined;

  return {
    ready() {
      starting ??= start().finally(() => (starting = undefined));
      return starting;
    },
    stop: () => server.stop(),
  };
}
