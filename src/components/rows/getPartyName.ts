import { BRIDGE_ADDRESS, BRIDGE_ERC20_TOKENS, BTC_RECEIVE_ADDRESS } from '@/base/settings';
import { toShort } from '@/base/toShort';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';

const isOneOf = (addresses: readonly string[], address: string) =>
  addresses.some((known) => known.toLowerCase() === address.toLowerCase());

/** Where the bridge takes coins in. */
export const isBridge = (address: string): boolean =>
  address === BTC_RECEIVE_ADDRESS || isOneOf([BRIDGE_ADDRESS], address);

/**
 * What the bridge takes ends in the user's own account. A site can ask for any call of the tokens' contracts, also for
 * one that gives the tokens away: in its requests they keep their address.
 */
const belongsToBridge = (address: string, isDappRequest: boolean): boolean =>
  isBridge(address) || (!isDappRequest && isOneOf(BRIDGE_ERC20_TOKENS, address));

/** How a transfer names its sender or recipient. */
export const getPartyName = (address: string, name: string | undefined, isDappRequest = false): string =>
  belongsToBridge(address, isDappRequest) ? HALVERN_ACCOUNT_NAME : name || toShort(address);
