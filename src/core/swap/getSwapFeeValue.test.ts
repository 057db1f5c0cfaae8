/*
 * Checks the sum over four fees, of which two count: 1.5 tokens at 4 and 0.001 at 2500 make 6 +
 * 2.5.
 */
import type { AssetRegistry } from '@/chain-registry/types';
import { getSwapFeeValue } from './getSwapFeeValue';

test('fees in several tokens add up; one that is unknown or has no price adds nothing', () => {
  // Object literals inherit "constructor", so a plain lookup of that price would find a function.
  const registry = {
    dot: { decimals: 10, priceId: 'polkadot' },
    eth: { decimals: 18, priceId: 'ethereum' },
    new: { decimals: 0, priceId: 'constructor' },
  } as unknown as AssetRegistry;
  const fees = [
    { tokenSlug: 'dot', amount: '15000000000' },
    { tokenSlug: 'eth', amount: '1000000000000000' },
    { tokenSlug: 'new', amount: '1000' },
    { tokenSlug: 'gone', amount: '1000' },
  ];
  expect(getSwapFeeValue(fees, registry, { polkadot: 4, ethereum: 2500 }).toFixed()).toBe('8.5');
});
