import { findChainInfoByChainId, findChainInfoByHalfGenesisHash } from './chains';
import type { ChainInfo } from './types';

export const WALLET_CONNECT_EIP155_NAMESPACE = 'eip155';
export const WALLET_CONNECT_POLKADOT_NAMESPACE = 'polkadot';
export const WALLET_CONNECT_SUPPORT_NAMESPACES = [
  WALLET_CONNECT_EIP155_NAMESPACE,
  WALLET_CONNECT_POLKADOT_NAMESPACE,
] as const;
export type WalletConnectNamespace = (typeof WALLET_CONNECT_SUPPORT_NAMESPACES)[number];

/** A chain as dApps name it, and the wallet's chain behind the name. */
export interface WalletConnectChainInfo {
  chainInfo: ChainInfo | null;
  /** The name itself where the wallet knows no such chain. */
  slug: string;
  supported: boolean;
}

type ChainInfoMap = Record<string, ChainInfo>;

export const isSupportWalletConnectNamespace = (namespace: string): namespace is WalletConnectNamespace =>
  (WALLET_CONNECT_SUPPORT_NAMESPACES as readonly string[]).includes(namespace);

/** "eip155:" and the EVM chain's id, or "polkadot:" and the first half of the genesis hash. */
export function findWalletConnectChain(chainInfoMap: ChainInfoMap, chainId: string): ChainInfo | null {
  const [namespace, reference = ''] = chainId.split(':');
  if (namespace === WALLET_CONNECT_EIP155_NAMESPACE) return findChainInfoByChainId(chainInfoMap, parseInt(reference));
  if (namespace === WALLET_CONNECT_POLKADOT_NAMESPACE) return findChainInfoByHalfGenesisHash(chainInfoMap, reference);
  return null;
}

export const isSupportWalletConnectChain = (chainId: string, chainInfoMap: ChainInfoMap): boolean =>
  findWalletConnectChain(chainInfoMap, chainId) !== null;

export const chainsToWalletConnectChainInfos = (
  chainInfoMap: ChainInfoMap,
  chainIds: readonly string[],
): WalletConnectChainInfo[] =>
  chainIds.map((chainId) => {
    const chainInfo = findWalletConnectChain(chainInfoMap, chainId);
    return { chainInfo, slug: chainInfo?.slug ?? chainId, supported: chainInfo !== null };
  });
