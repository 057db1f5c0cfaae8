/*
 * Finds out what kind of host runs the code and which build target was chosen. `readRuntimeInfo`
 * works on a host object that is passed in, so it can be tried with any set of globals. When the
 * module loads, it is applied once to the real global object, and the results are exported as
 * constants that don't change afterwards.
 */
import { RuntimeEnvironment } from '@/base/enums/chain';
import { parseUserAgent } from './userAgent';

interface ExtensionApi {
  runtime?: { getManifest?: () => { version?: string; manifest_version?: number } };
}

/** What the global object of a host may offer. */
export interface Host {
  window?: object;
  document?: object;
  location?: { host: string; protocol: string };
  navigator?: { userAgent?: string };
  ServiceWorkerGlobalScope?: unknown;
  WorkerGlobalScope?: unknown;
  importScripts?: unknown;
  process?: { version?: string };
  chrome?: ExtensionApi;
  browser?: ExtensionApi;
}

export interface RuntimeInfoRecord {
  environment: RuntimeEnvironment;
  version: string;
  host?: string;
  protocol?: string;
}

/**
 * The first match wins, so the order matters. An extension page with a window and a document
 * counts as Web, and a service worker is tested before the plain worker because both have
 * WorkerGlobalScope.
 */
export function readRuntimeInfo(host: Host): RuntimeInfoRecord {
  const userAgent = host.navigator?.userAgent ?? '';
  const page = { host: host.location?.host, protocol: host.location?.protocol };

  // React Native has a window, but no document.
  if (host.window && host.document) return { environment: RuntimeEnvironment.Web, version: userAgent, ...page };
  if (host.ServiceWorkerGlobalScope && host.importScripts) {
    // The protocol is fixed and has no colon, whereas one taken from `location` has the form
    // "https:".
    return { environment: RuntimeEnvironment.ServiceWorker, version: userAgent, host: page.host, protocol: 'https' };
  }
  // Asks for the version because a bare `process` object can exist outside Node.
  if (host.process?.version) return { environment: RuntimeEnvironment.Node, version: host.process.version };
  const chromeManifest = host.chrome?.runtime?.getManifest?.();
  if (chromeManifest) {
    return { environment: RuntimeEnvironment.ExtensionChrome, version: chromeManifest.version ?? '', ...page };
  }
  const firefoxManifest = host.browser?.runtime?.getManifest?.();
  if (firefoxManifest) {
    return { environment: RuntimeEnvironment.ExtensionFirefox, version: firefoxManifest.version ?? '', ...page };
  }
  return {
    environment: host.WorkerGlobalScope ? RuntimeEnvironment.WebWorker : RuntimeEnvironment.Unknown,
    version: '',
  };
}

function readIsManifestV3({ chrome, browser }: Host): boolean {
  try {
    // If `chrome` exists, `browser` is not asked, even when `chrome` has no manifest. A missing
    // step gives undefined, which is not 3.
    return (chrome ?? browser)?.runtime?.getManifest?.().manifest_version === 3;
  } catch {
    // A host whose manifest call throws counts as not having version 3.
    return false;
  }
}

const thisHost: Host = globalThis;
const userAgentInfo = parseUserAgent(thisHost.navigator?.userAgent ?? '');

export const RuntimeInfo = readRuntimeInfo(thisHost);
export const browserName = userAgentInfo.browserName;
export const isFirefox = browserName === 'Firefox';
export const osName = userAgentInfo.osName;
export const isMobile = userAgentInfo.isMobile;
/**
 * Asks for the window alone, so it is also true in React Native, which `readRuntimeInfo` doesn't
 * take for Web.
 */
export const isSupportWindow = Boolean(thisHost.window);
export const isManifestV3 = readIsManifestV3(thisHost);

/**
 * With `||` an empty variable also falls back to "extension".
 */
export const TARGET_ENV: string = process.env.EXPO_PUBLIC_TARGET_ENV || 'extension';
export const targetIsExtension = TARGET_ENV === 'extension';
export const targetIsWeb = TARGET_ENV === 'webapp';
export const targetIsMobile = TARGET_ENV === 'mobile';
export const MODULE_SUPPORT = { MANTA_ZK: targetIsExtension };
