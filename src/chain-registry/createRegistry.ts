/*
 * Combines a runtime's metadata with the prefix, symbol and decimals from the chain record in a
 * fresh type registry, so registries of different chains share no state.
 */
import { GenericChainProperties, Metadata, TypeRegistry } from '@polkadot/types';
import { GENERIC_PREFIX } from '@/base/constants';
import { _getChainNativeTokenBasicInfo, _getChainSubstrateAddressPrefix } from './chains';
import type { ChainInfo } from './types';

/** The types with which a chain's data are read and written. `metadata` is the runtime's, in hexadecimal. */
export function createRegistry(chain: ChainInfo, metadata: `0x${string}`): TypeRegistry {
  const registry = new TypeRegistry();
  const prefix = _getChainSubstrateAddressPrefix(chain);
  const { symbol, decimals } = _getChainNativeTokenBasicInfo(chain);
  // -1 means that there is no Substrate part, and the generic prefix replaces it. The exact
  // comparison lets Polkadot's 0 through.
  const properties = new GenericChainProperties(registry, {
    ss58Format: prefix === -1 ? GENERIC_PREFIX : prefix,
    tokenDecimals: decimals,
    tokenSymbol: symbol,
  });
  registry.setMetadata(new Metadata(registry, metadata), undefined, undefined, true);
  // Must follow `setMetadata`, which can itself set the prefix from a constant in the metadata and
  // would then override the chain record's.
  registry.setChainProperties(properties);
  return registry;
}
