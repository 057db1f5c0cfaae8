import { within } from '@/base/within';
import type { Connections } from '../connections/connections';
import type { AreaHandlers } from '../transport/call';

const TIME_LIMIT = 19_000;

/** On-chain names. Fields ask at each change of their text, so it goes over the one connection that the chain has anyway. */
export function createNameHandlers(connections: () => Connections) {
  async function open(chain: string) {
    const link = await connections().use(chain);
    if (link.kind !== 'substrate') throw new Error('This network has no names');
    return { rpc: link.rpc, names: await import('../substrate/substrate') };
  }

  return {
    'pri(accounts.resolveDomainToAddress)': ({ chain, domain }) => {
      const answer = open(chain).then(({ rpc, names }) => names.resolveAzeroDomainToAddress(domain, chain, rpc));
      return within(TIME_LIMIT, answer);
    },
    'pri(accounts.resolveAddressToDomain)': ({ chain, address }) => {
      const answer = open(chain).then(({ rpc, names }) => names.resolveAzeroAddressToDomain(address, chain, rpc));
      return within(TIME_LIMIT, answer);
    },
  } satisfies Partial<AreaHandlers>;
}
