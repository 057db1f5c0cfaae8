import { registerRootComponent } from 'expo';

// The gallery of the component kit is a page of the browser build only; the phones start with index.ts.
const isGallery = /^\/gallery(\/|$)/.test(window.location.pathname);
const root = isGallery
  ? import('./dev/gallery/Gallery').then(({ Gallery }) => Gallery)
  : // Before any module that may write to the key-value store, as in index.ts.
    import('@/core/web-runner/host').then(() => import('@/core/shell/Root')).then(({ Root }) => Root);

void root.then(registerRootComponent);
