// Needed by `import()` to load anything.
import 'expo';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

// Pages of the browser build only; the phones start with index.ts.
const pages: Record<string, () => Promise<ComponentType>> = {
  gallery: async () => (await import('./dev/gallery/Gallery')).Gallery,
};
const openWallet = async () => (await import('@/shell/Root')).Root;
const [, page = ''] = window.location.pathname.split('/');

void (pages[page] ?? openWallet)().then(registerRootComponent);
