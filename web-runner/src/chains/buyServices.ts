import { buyServiceInfos, buyTokenConfigs } from '@/chain-registry/static-data/buyServices';
import type { BuyService, BuyableToken } from '@/core/messages/records/chains';

export function readBuyServices(): Record<string, BuyService> {
  return Object.fromEntries(
    buyServiceInfos.map(({ slug, name, url, termUrl, policyUrl, contactUrl }) => [
      slug,
      { name, url, termUrl, policyUrl, contactUrl },
    ]),
  );
}

/** The tokens that can be bought, each with the services that sell it now. */
export function readBuyTokens(): Record<string, BuyableToken> {
  return Object.fromEntries(
    buyTokenConfigs.map(({ slug, symbol, network, support, serviceInfo }) => {
      const sales = Object.entries(serviceInfo).filter(([, { isSuspended }]) => !isSuspended);
      return [slug, { slug, symbol, network, support, services: sales.map(([service]) => service) }];
    }),
  );
}
