import { useState } from 'react';
import { changeAuthorizationBlock, changeAuthorizationPerSite } from '@/core/messages/requests';

/** The changes that the connect sheet asks the engine for. Their result comes back with the site's record. */
export function useSiteChange(id: string | undefined) {
  const [isBusy, setIsBusy] = useState(false);
  const run = async (change: (siteId: string) => Promise<unknown>) => {
    if (isBusy || !id) return;
    setIsBusy(true);
    // After a failure the record stays as it was, and the sheet with it.
    await change(id).catch(() => undefined);
    setIsBusy(false);
  };
  return {
    isBusy,
    unblock: () => run((siteId) => changeAuthorizationBlock({ connectedValue: true, id: siteId })),
    connect: (values: Record<string, boolean>) => run((siteId) => changeAuthorizationPerSite({ values, id: siteId })),
  };
}
