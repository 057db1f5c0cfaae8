/*
 * Lays flipped but unconfirmed values over the site's record.
 */
import { useState } from 'react';
import { ownValue } from '@/base/ownValue';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { changeAuthorizationPerAccount } from '@/core/messages/requests';

/** The switches of a site's accounts. One that was flipped waits, at its new place, for the site's next record. */
export function useAccountSwitches(site: AuthUrlInfo | undefined) {
  // The values are kept with the record they were made against.
  const [pending, setPending] = useState({ site, values: new Map<string, boolean>() });
  // Compared by identity: any new record object makes the waiting values void, without an effect
  // to clear them.
  const values = pending.site === site ? pending.values : new Map<string, boolean>();
  const isConnected = (address: string) => ownValue(site?.isAllowedMap, address) ?? false;

  const flip = (address: string) => {
    if (!site) return;
    const connectValue = !isConnected(address);
    setPending({ site, values: new Map(values).set(address, connectValue) });
    // Success changes nothing here, as the next record settles it. A failure removes this address
    // alone, and the switch falls back to the record.
    changeAuthorizationPerAccount(address, connectValue, site.id).catch(() =>
      setPending((last) => ({
        ...last,
        values: new Map([...last.values].filter(([other]) => other !== address)),
      })),
    );
  };

  return {
    isOn: (address: string) => values.get(address) ?? isConnected(address),
    isPending: (address: string) => values.has(address),
    flip,
  };
}
