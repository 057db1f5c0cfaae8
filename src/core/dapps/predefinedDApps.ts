import { i18n } from '@/i18n/i18n';
import { type KnownCategory, knownSites } from './knownSites';

/** A site that the app knows by itself. */
export interface PredefinedDApp {
  id: string;
  name: string;
  /** Begins with "https://". */
  url: string;
  icon: string;
  categories: KnownCategory[];
  /** On this site the wallet offers its Substrate accounts without being asked. */
  isSupportSubstrateAccount: boolean;
  /** The same for EVM accounts. */
  isSupportEthereumAccount: boolean;
}

export interface PredefinedCategory {
  id: KnownCategory;
  name: string;
  /** A colour of the kit's tag palette. */
  theme: string;
}

/** The addresses of these sites have changed; their ids have not. */
const keptIds: Record<string, string> = {
  'curve.finance': 'https://curve.finance',
  'dydx.trade': 'https://dydx.trade',
  'opensea.io': 'www.opensea.io',
  'yearn.fi': 'www.yearn.fi',
};

const dapps = knownSites.flatMap(({ categories, accounts, sites }) =>
  Object.entries(sites).map(([name, address]): PredefinedDApp => ({
    id: keptIds[address] ?? address,
    name,
    url: `https://${address}`,
    icon: `https://${address.split('/', 1).join()}/favicon.ico`,
    categories,
    isSupportSubstrateAccount: accounts === 'substrate' || accounts === 'both',
    isSupportEthereumAccount: accounts === 'evm' || accounts === 'both',
  })),
);

export const predefinedDApps = {
  dapps,
  /** In the language of the moment. */
  get categories(): PredefinedCategory[] {
    const { browser } = i18n;
    return [
      { id: 'defi', name: browser.defi, theme: 'cyan' },
      { id: 'nft', name: browser.nft, theme: 'primary' },
      { id: 'evm', name: browser.EVM, theme: 'magenta' },
      { id: 'community', name: browser.community, theme: 'volcano' },
      { id: 'utilities', name: browser.utilities, theme: 'orange' },
      { id: 'crowdloans', name: browser.crowdloans, theme: 'blue' },
      { id: 'staking', name: browser.staking, theme: 'geekblue' },
      { id: 'test', name: browser.test, theme: 'red' },
      { id: 'data', name: browser.data, theme: 'green' },
    ];
  },
};
