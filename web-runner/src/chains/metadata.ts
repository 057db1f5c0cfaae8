import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import type { MetadataDefinition } from '@/core/messages/records/chains';

function toDefinition({ name, evmInfo }: ChainInfo, info: NonNullable<ChainInfo['substrateInfo']>): MetadataDefinition {
  return {
    chain: name,
    genesisHash: info.genesisHash,
    icon: 'polkadot',
    ss58Format: info.addressPrefix,
    chainType: evmInfo ? 'ethereum' : 'substrate',
    specVersion: 0,
    tokenDecimals: info.decimals,
    tokenSymbol: info.symbol,
    types: {},
  };
}

/** A chain's definition by its genesis hash; null for chains that the wallet does not know. */
export function findMetadata(chains: ChainInfoMap, genesisHash: string): MetadataDefinition | null {
  const chain = Object.values(chains).find(({ substrateInfo }) => substrateInfo?.genesisHash === genesisHash);
  return genesisHash && chain?.substrateInfo ? toDefinition(chain, chain.substrateInfo) : null;
}
