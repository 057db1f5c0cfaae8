import { _getTokenTypesSupportedByChain } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';

type TokenContractType = 'ERC20' | 'PSP22';

/** The standards of the chain's tokens, as rows of a chooser. */
export const listTokenTypes = (chain: ChainInfo | undefined): { label: string; value: TokenContractType }[] =>
  chain ? _getTokenTypesSupportedByChain(chain).map((type) => ({ label: type, value: type as TokenContractType })) : [];

/** The only standard of a chain; "" when there is a choice, or none. */
export function getDefaultTokenType(chain: ChainInfo | undefined): TokenContractType | '' {
  const [first, second] = listTokenTypes(chain);
  return first && !second ? first.value : '';
}
