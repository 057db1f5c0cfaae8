/*
 * Checks isBridge on pairs of address and chain: the EVM address counts in any letter case but on
 * one chain only, while the Bitcoin address must match exactly.
 */
import { BRAND_TOKEN_ADDRESS, BRIDGE_ADDRESS, BTC_RECEIVE_ADDRESS } from '@/base/settings';
import { isBridge } from './isBridge';

test.each([
  [BRIDGE_ADDRESS.toLowerCase(), 'sepolia_ethereum', true],
  [BRIDGE_ADDRESS, 'ethereum', false],
  [BRIDGE_ADDRESS, 'moonbeam', false],
  [BRIDGE_ADDRESS, undefined, false],
  [BRAND_TOKEN_ADDRESS, 'sepolia_ethereum', false],
  [BTC_RECEIVE_ADDRESS, 'btc_test', true],
  [BTC_RECEIVE_ADDRESS.toLowerCase(), 'btc_test', false],
  [BTC_RECEIVE_ADDRESS, 'bitcoin', false],
])('%s on %s', (address, chain, expected) => {
  expect(isBridge(address, chain)).toBe(expected);
});
