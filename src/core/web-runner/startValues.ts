import type { FastStore } from '@/platform/fast-store/types';
import type { PlatformName } from '@/platform/platform-name/types';

export const SERVER_PORT = 9135;

export const ANDROID_MOVED_KEY = 'backup-data-for-android';
export const DEVELOPMENT_ADDRESS_KEY = '__development_web_runner_url__';

export interface StartValues {
  isStoreEmpty: boolean;
  isMoved: boolean;
  /** False only for an old Android installation whose data still lies at the package's file address. */
  usesServer: boolean;
  /** Where the engine's site lies, without a slash at its end. */
  baseAddress: string;
  pageAddress: string;
}

interface Build {
  platformName: PlatformName;
  /** Where the app's own file server listens. */
  serverHost: string;
  appVersion: string;
  buildNumber: string;
  isDevelopmentBuild: boolean;
}

/** Taken once per process, before anything else writes to the store: it is empty only on a fresh Android install. */
export function readStartValues(store: FastStore, build: Build, startTime: number): StartValues {
  const isStoreEmpty = store.getAllKeys().length === 0;
  const isMoved = store.getBoolean(ANDROID_MOVED_KEY) ?? false;
  const usesServer = build.platformName === 'ios' || isStoreEmpty || isMoved;
  // The engine's page receives the keyring. Another address than the app's own is for development builds alone.
  const developmentAddress = build.isDevelopmentBuild ? store.getString(DEVELOPMENT_ADDRESS_KEY) : undefined;
  const ownAddress = usesServer
    ? `http://${build.serverHost}:${SERVER_PORT}/site`
    : 'file:///android_asset/FallbackWeb.bundle/site';
  const baseAddress = developmentAddress || ownAddress;
  const query = new URLSearchParams({
    platform: build.platformName,
    version: build.appVersion,
    build: build.buildNumber,
    time: String(startTime),
  });
  return { isStoreEmpty, isMoved, usesServer, baseAddress, pageAddress: `${baseAddress}/index.html?${query}` };
}
