import type { ChainInfo } from '@/chain-registry/types';
import type { EvmLink } from '../evm/openEvm';
import type { SubstrateLink } from '../substrate/openSubstrate';
import { type BitcoinLink, openEsplora } from './esplora';

export type ChainLink = SubstrateLink | EvmLink | BitcoinLink;

/** Opens a chain in the way of its family; each family's script is loaded when it is first needed. */
export async function openChainLink(chain: ChainInfo, endpoint: string, signal: AbortSignal): Promise<ChainLink> {
  if (endpoint.startsWith('light:')) throw new Error('The wallet cannot use light clients');
  if (chain.bitcoinInfo) return openEsplora(endpoint);
  if (chain.substrateInfo) {
    const { genesisHash } = chain.substrateInfo;
    if (!genesisHash) throw new Error('Any network could pass for this one');
    const { openSubstrate } = await import('../substrate/substrate');
    return openSubstrate(endpoint, genesisHash, signal);
  }
  const chainId = chain.evmInfo?.evmChainId ?? 0;
  const { openEvm, openEvmThrough } = await import('../evm/evm');
  if (endpoint.startsWith('http')) return openEvm(endpoint, chainId);
  const { openSocket } = await import('../substrate/substrate');
  return openEvmThrough(await openSocket(endpoint, signal), chainId);
}

const evmSides = new WeakMap<SubstrateLink, Promise<EvmLink>>();

/** The EVM side of a chain's connection: some Substrate chains have one too. */
export function evmSide(link: ChainLink, chain: ChainInfo): Promise<EvmLink> {
  if (link.kind === 'evm') return Promise.resolve(link);
  if (link.kind === 'bitcoin' || !chain.evmInfo) return Promise.reject(new Error('This network has no contracts'));
  const { evmChainId } = chain.evmInfo;
  const side =
    evmSides.get(link) ?? import('../evm/evm').then(({ openEvmThrough }) => openEvmThrough(link, evmChainId));
  evmSides.set(link, side);
  side.catch(() => evmSides.delete(link));
  return side;
}
