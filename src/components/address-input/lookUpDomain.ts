import { isSs58Address } from '@/base/addresses/codec';
import { resolveAddressToDomain, resolveDomainToAddress } from '@/core/messages/requests';
import { CHAINS_SUPPORTED_DOMAIN, isAzeroDomain } from './domains';

/** A name and the address it stands for, on one chain. */
export interface DomainRecord {
  chain: string;
  name: string;
  address: string;
}

export const hasDomains = (chain: string | undefined): chain is string =>
  chain !== undefined && CHAINS_SUPPORTED_DOMAIN.includes(chain);

/** Asks the engine for the other half of what was entered, a name or an address. */
export async function lookUpDomain(chain: string, text: string): Promise<DomainRecord | null> {
  if (isAzeroDomain(text)) {
    const address = await resolveDomainToAddress({ chain, domain: text });
    return address ? { chain, name: text, address } : null;
  }
  const name = isSs58Address(text) && (await resolveAddressToDomain({ chain, address: text }));
  return name ? { chain, name, address: text } : null;
}
