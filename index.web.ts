// What `import()` names is loaded by it.
import 'expo';
import { registerRootComponent } from 'expo';

// The gallery of the component kit is a page of the browser build only; the phones start with index.ts.
const isGallery = /^\/gallery(\/|$)/.test(window.location.pathname);
const root = isGallery
  ? import('./dev/gallery/Gallery').then(({ Gallery }) => Gallery)
  : import('@/core/shell/Root').then(({ Root }) => Root);

void root.then(registerRootComponent);
