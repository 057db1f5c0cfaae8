import { useEffect } from 'react';
import { getId } from '@/core/messages/client';
import type { RestingSite } from '@/core/messages/records/pages';
import { cancelSubscription, subscribeRestingSite } from '@/core/messages/requests';
import { toast } from '@/core/toast/toast';
import { useEnginePage } from '@/core/web-runner/useEnginePage';
import { i18n } from '@/i18n/i18n';

/** The end of the rest that was explained last: the engine names it again whenever the browser opens. */
let explained = 0;

function explain({ site, until }: RestingSite): void {
  if (until === explained || until <= Date.now()) return;
  explained = until;
  toast.show(i18n.formatString(i18n.warningMessage.siteRests, site), { type: 'warning' });
}

/** Says why nothing happens when the user wants to connect a site after all, having refused it again and again. */
export function useRestingSite(): void {
  const enginePage = useEnginePage();
  useEffect(() => {
    if (!enginePage) return undefined;
    const id = getId();
    subscribeRestingSite(explain, id).catch(() => undefined);
    return () => void cancelSubscription(id).catch(() => undefined);
  }, [enginePage]);
}
