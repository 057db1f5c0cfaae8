import { ownValue } from '@/base/ownValue';
import { _getNftTypesSupportedByChain } from '@/chain-registry/chains';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';

export type NftContractType = 'ERC721' | 'PSP34';

/** The standards of the chain's collections, as rows of a chooser. */
export const getNftTypeSupported = (chain: ChainInfo | undefined): { label: string; value: NftContractType }[] =>
  chain ? _getNftTypesSupportedByChain(chain).map((type) => ({ label: type, value: type as NftContractType })) : [];

/** The only standard of a chain; "" when there is a choice, or none. */
export function getNftType(chainSlug: string, chainInfoMap: ChainInfoMap): NftContractType | '' {
  const [first, second] = getNftTypeSupported(ownValue(chainInfoMap, chainSlug));
  return first && !second ? first.value : '';
}
