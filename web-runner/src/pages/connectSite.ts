import { SITE_BLOCKED } from '@/base/errors/pageErrors';
import type { AccountAuthType } from '@/base/records/accounts';
import type { Queue } from '../confirmations/queue';
import type { Keyring } from '../keyring/keyring';
import { accountsOf, covers, type Site, siteIdOf, withChoice } from './siteRules';
import type { SiteList } from './sites';

export interface ConnectRequest {
  /** The page's address. */
  url: string;
  kind: AccountAuthType;
  name?: string;
  onCancel: (cleanUp: () => void) => void;
}

/** A question that several callers wait for. */
interface Shared {
  answer: Promise<true>;
  callers: number;
  withdraw: () => void;
}

/** Asks the user whether a site may see accounts. */
export function createConnector(queue: Queue, sites: SiteList, keyring: Keyring) {
  const waiting = new Map<string, Shared>();

  function ask({ url, kind, name = '' }: ConnectRequest, setWithdraw: (withdraw: () => void) => void): Promise<true> {
    const allowed = accountsOf(sites.find(url), keyring.accounts.get());
    return queue.ask({
      kind: 'authorizeRequest',
      record: { url, request: { accountAuthType: kind, allowedAccounts: allowed.map(({ address }) => address) } },
      approve({ accounts }) {
        // As it is by now: the site may have asked for another kind of accounts meanwhile.
        const site: Site = sites.find(url) ?? {
          id: siteIdOf(url),
          url,
          name,
          kind,
          isAllowed: true,
          accounts: [],
        };
        sites.put(withChoice(site, kind, accounts ?? [], keyring.accounts.get()));
        return true as const;
      },
      onWithdraw: setWithdraw,
    });
  }

  return {
    /** Polkadot libraries ask twice at the same time: both get the one answer. */
    async connect(request: ConnectRequest): Promise<true> {
      const { url, kind, onCancel } = request;
      sites.check(url);
      const site = sites.find(url);
      if (site && covers(site, kind)) return true;

      const key = `${new URL(url).origin} ${kind}`;
      let shared = waiting.get(key);
      if (!shared) {
        const asked: Shared = { answer: Promise.resolve(true), callers: 0, withdraw: () => undefined };
        asked.answer = ask(request, (withdraw) => (asked.withdraw = withdraw)).finally(() => waiting.delete(key));
        waiting.set(key, asked);
        shared = asked;
      }
      const { answer } = shared;
      shared.callers += 1;
      onCancel(() => {
        shared.callers -= 1;
        if (shared.callers === 0) shared.withdraw();
      });
      return answer;
    },

    /** The user blocks the site that asks: nothing of it waits any longer. */
    block(requestId: string): void {
      const request = queue.read('authorizeRequest', requestId);
      if (request) {
        const { url } = request;
        const kind = request.request.accountAuthType ?? 'both';
        const site = sites.find(url) ?? { id: siteIdOf(url), url, name: '', kind, accounts: [] };
        sites.put({ ...site, isAllowed: false });
        queue.refuse('authorizeRequest', requestId);
        queue.refuseSite(url, new Error(SITE_BLOCKED));
      } else {
        queue.refuse('authorizeRequest', requestId); // says that it is gone
      }
    },
  };
}

export type Connector = ReturnType<typeof createConnector>;
