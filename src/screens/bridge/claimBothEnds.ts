import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import type { ChainAsset } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { isOwnAccount } from '@/core/accounts/isOwnAccount';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { reportHalvernAccount } from '@/services/user/reportNewAccount';
import { type AddressReport, isNewest, sendReport } from '@/services/user/userReports';
import { isHalvernToken } from './bridgeTokens';

/**
 * The user's account on Halvern. A wallet that was filled before somebody signed in has none yet: one of its own
 * accounts becomes it.
 */
function settleHalvernAccount(sender: string): string {
  const { accounts, userHalvernAddress } = store.getState().accountState;
  const own = accounts.filter((account) => isOwnAccount(account) && account.type === 'sr25519');
  const isOwn = (address: string) => own.some((account) => account.address === address);
  const address = [userHalvernAddress, sender].find(isOwn) ?? own[0]?.address;
  if (!address) throw new Error(i18n.bridge.createHalvernFirst);
  if (address !== userHalvernAddress) reportHalvernAccount(address);
  return address;
}

/**
 * A movement over the bridge names no recipient: the user service tells the bridge whose it is, and where it goes. When
 * this returns, the service knows both ends. Otherwise nothing may leave: it throws what the user has to read.
 *
 * That the service knew them before says nothing: another phone with the same account may have claimed them since.
 */
export async function claimBothEnds(email: string, token: ChainAsset, sender: string): Promise<void> {
  const { accounts } = store.getState().accountState;
  const halvernAddress = settleHalvernAccount(sender);
  const reportOf = ({ type, address, bitcoinAddresses }: WalletAccount): AddressReport => ({
    kind: type === 'bitcoin' ? 'bitcoin' : 'evm',
    email,
    halvernAddress,
    addresses: bitcoinAddresses ?? [address.toLowerCase()],
  });

  /** On the way home the service pays to the newest addresses, and the wallet has to hold their key. */
  function findHome(): AddressReport {
    const isBitcoin = token.symbol.toUpperCase() === 'HBTC';
    const homes = accounts
      .filter((account) => isOwnAccount(account) && account.type === (isBitcoin ? 'bitcoin' : 'ethereum'))
      .map(reportOf);
    const home = homes.find(isNewest) ?? homes[0];
    if (!home) throw new Error(isBitcoin ? i18n.bridge.createBitcoinFirst : i18n.bridge.createEthereumFirst);
    return home;
  }

  const isGoingHome = isHalvernToken(token);
  // The addresses are reported under the user's own Halvern account alone.
  if (isGoingHome && sender !== halvernAddress)
    throw new Error(i18n.formatString(i18n.bridge.otherHalvernAccount, toShort(halvernAddress)));
  const account = findAccountByAddress(accounts, sender);
  if (!account) throw new Error('Account not exists');
  const report = isGoingHome ? findHome() : reportOf(account);
  const { success, message } = await sendReport(report);
  if (!success) throw new Error(message || 'Failed to update user addresses');
}
