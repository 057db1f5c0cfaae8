/*
 * Builds registries from static Substrate metadata for two chains. The first has both parts: its
 * Substrate values must win, and its prefix 0 must not count as missing. The second has only an
 * EVM part and must get prefix 42.
 */
import metadata from '@polkadot/types-support/metadata/static-substrate';
import { createRegistry } from './createRegistry';
import type { ChainInfo } from './types';

const part = (symbol: string, decimals: number) => ({ symbol, decimals });

test.each([
  [{ substrateInfo: { ...part('DOT', 10), addressPrefix: 0 }, evmInfo: part('ETH', 18) }, 0, 'DOT', 10],
  [{ substrateInfo: null, evmInfo: part('ETH', 18) }, 42, 'ETH', 18],
])('a registry knows its chain: %#', (chain, prefix, symbol, decimals) => {
  // The rows hold just the fields that `createRegistry` reads, hence the cast.
  const registry = createRegistry(chain as ChainInfo, metadata);
  expect([registry.chainSS58, registry.chainTokens, registry.chainDecimals]).toEqual([prefix, [symbol], [decimals]]);
  expect(registry.metadata.pallets.length).toBeGreaterThan(0);
});
