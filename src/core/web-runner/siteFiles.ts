import { getDevMode } from '@/core/devMode';
import { kvStore, trySet } from '@/core/kvStore';
import { createFileServer } from '@/platform/file-server';
import {
  copyPackageFile,
  deleteFile,
  documentsFolder,
  fileExists,
  listPackageFolder,
  makeFolder,
  moveFolder,
  readPackageText,
} from '@/platform/package-files';
import { platformName } from '@/platform/platform-name';
import { SERVER_PORT } from './startValues';

const COPIED_SITE_KEY = 'last-app-copy-version';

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
 * Android's packaged files have no path that a server could serve, so each site that the app brings is copied out once.
 * It takes its place when it is complete: two versions never mix. The old one goes first, since it is of no use any more
 * and a full phone may have no room for both.
 */
async function copySite(folder: string): Promise<void> {
  // The page names its script by a digest, and that one all others. The copy of the other mode may be an older one.
  const site = `${folder} ${await readPackageText(`${folder}/site/index.html`)}`;
  const isComplete = await fileExists(`${documentsFolder}/${folder}/index.html`);
  if (isComplete && kvStore.getString(COPIED_SITE_KEY) === site) return;

  const fresh = `${documentsFolder}/next-site`;
  await deleteFile(fresh);
  await deleteFile(`${documentsFolder}/${folder}`);
  const files = await getAllFiles(fresh, folder);
  await Promise.all(files.map((file) => copyPackageFile(file, `${fresh}/${file}`)));
  await moveFolder(`${fresh}/${folder}`, `${documentsFolder}/${folder}`);
  trySet(COPIED_SITE_KEY, site);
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
