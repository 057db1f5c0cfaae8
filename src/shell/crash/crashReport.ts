import { BUNDLE_ENV } from '@/base/settings';
import { appVersion, buildNumber, deviceBrand, systemVersion } from '@/platform/device-info';
import { platformName } from '@/platform/platform-name';
import { getBundleLabel } from './bundleVersion';

export interface CrashReport {
  /** The error's own fields as JSON. */
  content: string;
  short_message: string;
  platform: string;
  device_version: string;
  app_version: string;
  /** The open routes, the lowest first, as JSON. */
  current_routes?: string;
}

/** Some errors carry these as texts. */
const PRIVATE_FIELD = /request|response|config|header|body|password|secret/i;

/**
 * The error's own plain values. Errors of HTTP clients also hold requests with headers, passwords and credentials,
 * mostly as objects, which must not leave the device.
 */
const getPlainFields = (error: unknown) =>
  Object.fromEntries(
    Object.entries(error ?? {}).filter(
      ([name, value]) => ['string', 'number', 'boolean'].includes(typeof value) && !PRIVATE_FIELD.test(name),
    ),
  );

export function createCrashReport(error: unknown, routeNames: string[] | undefined): CrashReport {
  const label = getBundleLabel(BUNDLE_ENV, platformName);
  return {
    content: JSON.stringify(getPlainFields(error)),
    short_message: error instanceof Error ? error.message : String(error),
    platform: platformName,
    device_version: `${systemVersion} ${deviceBrand}`,
    app_version: `${appVersion}-(${buildNumber}) b-${label}`,
    current_routes: routeNames && JSON.stringify(routeNames),
  };
}
