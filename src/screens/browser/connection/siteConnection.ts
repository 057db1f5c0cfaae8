import { isEthereumAddress } from '@/base/addresses/codec';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { countsFor } from '@/base/links/countsFor';
import type { WalletAccount } from '@/base/records/accounts';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';
import type { AuthUrlInfo, AuthUrls } from '@/core/messages/records/pages';
import { useAppSelector } from '@/core/store/store';

export enum SiteConnectionStatus {
  NOT_CONNECTED = 'not-connected',
  CONNECTED = 'connected',
  PARTIAL_CONNECTED = 'partial-connected',
  DISCONNECTED = 'disconnected',
  BLOCKED = 'blocked',
}

/** What the wallet has noted of the site of a page. */
export const findSite = (authUrls: AuthUrls, url: string): AuthUrlInfo | undefined =>
  Object.values(authUrls).find((site) => countsFor(site, url));

export const useGetCurrentAuth = (url = ''): AuthUrlInfo | undefined =>
  useAppSelector(({ settings }) => findSite(settings.authUrls, url));

/** The site's accounts that fit the kind it has asked for, each with whether it is connected. */
export function getSelection({ accountAuthType, isAllowedMap }: AuthUrlInfo): Record<string, boolean> {
  const isWanted = (address: string) => {
    if (isBitcoinAddress(address)) return false;
    return accountAuthType === 'both' || isEthereumAddress(address) === (accountAuthType === 'evm');
  };
  return Object.fromEntries(Object.entries(isAllowedMap).filter(([address]) => isWanted(address)));
}

/** @param currentAddress undefined while all accounts are shown together */
export function getSiteStatus(
  site: AuthUrlInfo | undefined,
  accounts: WalletAccount[],
  currentAddress: string | undefined,
): SiteConnectionStatus {
  if (!site) return SiteConnectionStatus.NOT_CONNECTED;
  if (!site.isAllowed) return SiteConnectionStatus.BLOCKED;
  const selection = getSelection(site);
  if (currentAddress !== undefined) {
    const isConnected = Object.hasOwn(selection, currentAddress) ? selection[currentAddress] : undefined;
    if (isConnected !== undefined)
      return isConnected ? SiteConnectionStatus.CONNECTED : SiteConnectionStatus.DISCONNECTED;
    // The site has not asked for accounts of this kind; others it may have all the same.
    const hasOthers = filterAuthorizeAccounts(accounts).some(({ address }) => selection[address]);
    return hasOthers ? SiteConnectionStatus.PARTIAL_CONNECTED : SiteConnectionStatus.NOT_CONNECTED;
  }
  const total = filterAuthorizeAccounts(accounts, site.accountAuthType).length;
  const connected = Object.values(selection).filter(Boolean).length;
  if (connected === 0) return SiteConnectionStatus.DISCONNECTED;
  return connected < total ? SiteConnectionStatus.PARTIAL_CONNECTED : SiteConnectionStatus.CONNECTED;
}
