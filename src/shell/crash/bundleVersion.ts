import type { PlatformName } from '@/platform/platform-name/types';

/** The releases of the script bundle: of Android, then of iOS. */
const bundleVersion = 'a(v11)-i(v7)';
const bundleVersionStaging = 'a(v11)-i(v16)';

/** The name of the release on this platform, such as "v11". */
export function getBundleLabel(bundleEnvironment: string, platform: PlatformName): string {
  const versions = bundleEnvironment === 'PRODUCTION' ? bundleVersion : bundleVersionStaging;
  const [android = '', ios = ''] = versions.split('-');
  return (platform === 'android' ? android : ios).slice('a('.length, -')'.length);
}
