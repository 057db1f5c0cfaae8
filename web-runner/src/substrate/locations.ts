import { hexToU8a } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import { isRecord } from '@/base/isRecord';
import { _getXcmAssetMultilocation, _isNativeToken } from '@/chain-registry/assets';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { isEvmForm } from '../keyring/addresses';

/** One step of the way to a chain, a token or an account. */
export type Junction = Record<string, unknown>;
/** Where something is, seen from a chain. */
export interface Location {
  parents: number;
  way: readonly Junction[];
}

/** A token that goes from one chain to another. */
export interface Route {
  asset: ChainAsset;
  destAsset: ChainAsset;
  chain: ChainInfo;
  destChain: ChainInfo;
}

/** The number of a chain among its neighbours; the relay chain that joins them has none. */
const numberOf = ({ substrateInfo }: ChainInfo): number => substrateInfo?.paraId ?? 0;
const isRelay = (chain: ChainInfo) => numberOf(chain) === 0;
/** The relay chain's own helpers: they use its coin and trust one another. */
const isSystem = (chain: ChainInfo) => !isRelay(chain) && numberOf(chain) < 2000;

/** Chains that move tokens by burning them here and making them there. */
export const trustEachOther = (one: ChainInfo, other: ChainInfo): boolean =>
  (isRelay(one) || isSystem(one)) && (isRelay(other) || isSystem(other));

export function chainFrom(here: ChainInfo, there: ChainInfo): Location {
  const parents = isRelay(here) ? 0 : 1;
  return { parents, way: isRelay(there) ? [] : [{ Parachain: numberOf(there) }] };
}

/** The place of an account on its own chain. The network is left open, as all versions can write it. */
export const accountAt = (address: string, network: unknown): Junction =>
  isEvmForm(address)
    ? { AccountKey20: { network, key: hexToU8a(address) } }
    : { AccountId32: { network, id: decodeAddress(address) } };

/** The location that the chain lists name, as its own chain sees it. */
function listed(asset: ChainAsset): Location | null {
  const named = _getXcmAssetMultilocation(asset);
  const location = isRecord(named) && isRecord(named['Concrete']) ? named['Concrete'] : null;
  if (!location) return null;
  const { parents, interior } = location;
  const way = isRecord(interior) ? Object.values(interior).flat() : [];
  return { parents: Number(parents), way: way as Junction[] };
}

/** Where a token is at home, if that is on this chain; seen from there. */
function homeOn(chain: ChainInfo, asset: ChainAsset): Location | null {
  if (_isNativeToken(asset)) return isSystem(chain) ? { parents: 1, way: [] } : { parents: 0, way: [] };
  const { assetId } = asset.metadata ?? {};
  // The module that keeps the tokens of such chains.
  return isSystem(chain) && assetId ? { parents: 0, way: [{ PalletInstance: 50 }, { GeneralIndex: assetId }] } : null;
}

/** Where the token is, seen from the chain that sends it; null when only that chain itself knows. */
export function tokenFrom({ asset, destAsset, chain, destChain }: Route): Location | null {
  const known = listed(asset) ?? homeOn(chain, asset);
  if (known) return known;
  const home = listed(destAsset) ?? homeOn(destChain, destAsset);
  if (!home) return null;
  const there = chainFrom(chain, destChain);
  // What lies above the other chain lies above this one, too.
  return home.parents > 0 ? { parents: there.parents, way: home.way } : { ...there, way: [...there.way, ...home.way] };
}
