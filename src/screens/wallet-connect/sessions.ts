import { stripUrl } from '@/base/links/stripUrl';
import type { WalletAccount } from '@/base/records/accounts';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';

/** By what the dApp says of itself. */
export function getSessionHost({ peer }: WalletConnectSessionRecord): string {
  const { url } = peer.metadata;
  try {
    return stripUrl(url);
  } catch {
    return url;
  }
}

/** The wallet's accounts in a session, each once. */
export function getWCAccountList(
  accounts: WalletAccount[],
  namespaces: WalletConnectSessionRecord['namespaces'],
): Pick<WalletAccount, 'address' | 'name'>[] {
  const found = new Map<string, string | undefined>();
  for (const id of Object.values(namespaces).flatMap((namespace) => namespace.accounts ?? [])) {
    const account = findAccountByAddress(accounts, id.split(':')[2]);
    if (account) found.set(account.address, account.name);
  }
  return [...found].map(([address, name]) => ({ address, name }));
}

export function searchFunc(sessions: WalletConnectSessionRecord[], text: string): WalletConnectSessionRecord[] {
  const wanted = text.toLowerCase();
  return sessions.filter((session) =>
    [getSessionHost(session), session.peer.metadata.name].some((name) => name.toLowerCase().includes(wanted)),
  );
}
