import type { InAppBrowserOptions } from '@/platform/in-app-browser/types';

/** How the page opens on which the token is bought. */
export const BrowserOptions: InAppBrowserOptions = {
  dismissButtonStyle: 'done',
  controlsColor: '#fff',
  toolbarColor: '#0c0c0c',
  secondaryToolbarColor: '#0c0c0c',
  showTitle: true,
  enableBarCollapsing: true,
  enableDefaultShareMenuItem: true,
  showInRecents: true,
};
