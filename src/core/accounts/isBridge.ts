import { BRIDGE_ADDRESS, BRIDGE_BITCOIN_CHAIN, BRIDGE_EVM_CHAIN, BTC_RECEIVE_ADDRESS } from '@/base/settings';

/**
 * Where the bridge takes coins in for the user's own account. On any other network nobody holds its addresses: what is
 * sent there is lost. The contracts of its tokens are no such recipients either.
 */
export function isBridge(address: string | undefined, chain: string | undefined): boolean {
  if (chain === BRIDGE_BITCOIN_CHAIN) return address === BTC_RECEIVE_ADDRESS;
  return chain === BRIDGE_EVM_CHAIN && address?.toLowerCase() === BRIDGE_ADDRESS.toLowerCase();
}
