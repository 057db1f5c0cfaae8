import type { Connections, Links } from '../connections/connections';
import type { Networks } from './networks';

/** Some chains are listed without the least that an account must hold: once connected, they report it themselves. */
export function learnLeastBalances(networks: Networks, { links }: Pick<Connections, 'links'>): void {
  const asked = new WeakSet<object>();
  const ask = (all: Links) => {
    for (const [slug, link] of all) {
      const isMissing = networks.maps.get().chainInfoMap[slug]?.substrateInfo?.existentialDeposit === null;
      if (!isMissing || link.kind !== 'substrate' || asked.has(link)) continue;
      asked.add(link);
      link
        .api()
        .then(({ consts }) => networks.learnLeastBalance(slug, consts.balances?.existentialDeposit?.toString() ?? '0'))
        .catch(() => undefined); // the next connection is asked again
    }
  };
  links.watch(ask);
}
