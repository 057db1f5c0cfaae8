/*
 * Holds the services that sell tokens and builds the list of tokens they sell. Each row of
 * `buyTokens` is an asset slug followed by the slugs of its sellers; when the module loads, every
 * row becomes one config, with chain and symbol read from the asset slug. The service slugs link
 * the two lists.
 */
import { buyTokens, serviceNetworks } from '../data/buyTokens';
import { _getOriginChainOfAsset } from '../keys';

/** A service that sells tokens. A service without links has a single space in their place. */
export interface BuyServiceInfo {
  id: number;
  /** Its key in `BuyTokenConfig`. */
  slug: string;
  name: string;
  contactUrl: string;
  termUrl: string;
  policyUrl: string;
  url: string;
}

/** A token that can be bought. */
export interface BuyTokenConfig {
  /** How each service that sells the token names it. */
  serviceInfo: Record<string, { network: string; symbol: string; isSuspended: boolean }>;
  /** The token's chain. */
  network: string;
  slug: string;
  /**
   * The symbol as the asset slug spells it; a service's own spelling is in `serviceInfo`.
   */
  symbol: string;
  /** The kind of address that receives the token. */
  support: 'SUBSTRATE' | 'ETHEREUM';
}

const noLinks = { contactUrl: ' ', termUrl: ' ', policyUrl: ' ', url: ' ' };

export const buyServiceInfos: readonly BuyServiceInfo[] = [
  {
    id: 1,
    slug: 'transak',
    name: 'Transak',
    contactUrl: 'https://support.transak.com',
    termUrl: 'https://transak.com/terms-of-service',
    policyUrl: 'https://transak.com/privacy-policy',
    url: 'https://transak.com',
  },
  {
    id: 2,
    slug: 'banxa',
    name: 'Banxa',
    contactUrl: 'https://support.banxa.com',
    termUrl: 'https://banxa.com/wp-content/uploads/2022/10/Customer-Terms-and-Conditions-1-July-2022.pdf',
    policyUrl: 'https://banxa.com/wp-content/uploads/2022/10/Privacy-and-Cookies-Policy-1-July-2022.pdf',
    url: 'https://banxa.com',
  },
  {
    id: 3,
    slug: 'coinbase',
    name: 'Coinbase',
    contactUrl: 'https://help.coinbase.com/en/contact-us',
    termUrl: 'https://www.coinbase.com/legal/user_agreement/united_states',
    policyUrl: 'https://www.coinbase.com/legal/privacy',
    url: 'https://www.coinbase.com',
  },
  { id: 4, slug: 'moonpay', name: 'Moonpay', ...noLinks },
  { id: 5, slug: 'onramper', name: 'OnRamper', ...noLinks },
];

/**
 * A chain that is not in this set counts as `ETHEREUM`, so a new chain whose buyers receive on
 * Substrate addresses has to be added here.
 */
const chainsWithSubstrateAddresses = new Set([
  'polkadot',
  'kusama',
  'astar',
  'ternoa',
  'dockPosMainnet',
  'pioneer',
  'aleph',
]);

function makeConfig(slug: string, services: string[]): BuyTokenConfig {
  const network = _getOriginChainOfAsset(slug);
  // The third piece of the slug: a slug of the form `chain-TYPE-DOT` gives `DOT`, one with fewer
  // pieces an empty text.
  const symbol = slug.split('-')[2] ?? '';
  // What one service calls the token. The network is empty when the service has no name for the
  // chain. The two exceptions are tied to a single service: Banxa gets `CAKE` while the config
  // itself keeps `Cake`, and BUSD on `binance` is suspended at Transak alone.
  const sale = (service: string) => ({
    network: serviceNetworks[service]?.[network] ?? '',
    symbol: service === 'banxa' && symbol === 'Cake' ? 'CAKE' : symbol,
    isSuspended: service === 'transak' && network === 'binance' && symbol === 'BUSD',
  });
  return {
    serviceInfo: Object.fromEntries(services.map((service) => [service, sale(service)])),
    network,
    slug,
    symbol,
    support: chainsWithSubstrateAddresses.has(network) ? 'SUBSTRATE' : 'ETHEREUM',
  };
}

export const buyTokenConfigs: readonly BuyTokenConfig[] = buyTokens.map(([slug, ...services]) =>
  makeConfig(slug, services),
);
