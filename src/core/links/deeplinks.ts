import { UNIVERSAL_LINK_ORIGIN } from '@/base/settings';

/** What the app's own links begin with: its scheme, and the site whose addresses the system hands to the app. */
export const deeplinks = ['quillet://', UNIVERSAL_LINK_ORIGIN] as const;

/** The same link in the app's own scheme, which never ends in another browser. */
export const transformUniversalToNative = (link: string): string =>
  link.replace(`${UNIVERSAL_LINK_ORIGIN}/`, () => deeplinks[0]);
