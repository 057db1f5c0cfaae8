import { isDevMode } from '@/base/settings';
import { kvStore } from '@/core/kvStore';
import { observeMessages } from '@/core/messages/client';
import { appVersion, buildNumber } from '@/platform/device-info';
import { serverHost } from '@/platform/file-server';
import { platformName } from '@/platform/platform-name';
import { backupAfterRemoval, changesKeys, moveLegacyBackup, needBackup, triggerBackup } from './backup';
import { createSiteServer } from './siteFiles';
import { readStartValues } from './startValues';
import { WebRunnerHandler } from './WebRunnerHandler';

// The entry loads this module before any other that may write to the store: an empty store means a fresh install.
export const startValues = readStartValues(
  kvStore,
  { platformName, serverHost, appVersion, buildNumber, isDevelopmentBuild: isDevMode },
  Date.now(),
);

const siteServer = startValues.usesServer ? createSiteServer() : null;
export const webRunnerHandler = new WebRunnerHandler(siteServer);
/** For an app that is about to reload its scripts: the server would outlive them. */
export const stopSiteServer = async (): Promise<void> => siteServer?.stop();

// While the first screen is being drawn. After a failure the handler tries again.
siteServer?.ready().catch(() => undefined);

moveLegacyBackup();

const backUpIfChanged = (messageType: string) => {
  if (needBackup(messageType)) triggerBackup();
};
observeMessages({
  onPosted: backUpIfChanged,
  // Once more: a slow change may end only after the first backup has run.
  onAnswered: (messageType) => {
    backUpIfChanged(messageType);
    if (changesKeys(messageType)) webRunnerHandler.captureStorage();
    if (messageType === 'pri(keyring.reset)' || messageType === 'pri(accounts.forget)') backupAfterRemoval();
  },
});
