/** Runs in every page of the wallet's browser, before the page's own scripts, and gives it the wallet's providers. */
import { randomBytes } from './channel';
import { createEvmProvider, type EvmProvider } from './evmProvider';
import { logo } from './logo';
import { createSubstrateWallet } from './substrateWallet';

// Filled in by the build.
declare const ENGINE_VERSION: string;

declare global {
  interface Window {
    injectedWeb3?: Record<string, unknown>;
    Quillet?: EvmProvider;
    ethereum?: unknown;
  }
}

const provider = createEvmProvider();
window.Quillet = provider;
window.ethereum = provider;
// On old phones the page's first scripts may have run already, and have made the list.
window.injectedWeb3 = window.injectedWeb3 ?? {};
window.injectedWeb3['quillet-js'] = createSubstrateWallet(ENGINE_VERSION);

const uuid = randomBytes(16).replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12})$/, '$1-$2-4$3-a$4-$5');
const info = Object.freeze({ uuid, name: 'Orvantic', icon: logo, rdns: 'example.orvantic.wallet' });
const announce = () =>
  window.dispatchEvent(new CustomEvent('eip6963:announceProvider', { detail: Object.freeze({ info, provider }) }));
window.addEventListener('eip6963:requestProvider', announce);
announce();
