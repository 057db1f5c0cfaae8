import type { WalletAccount } from '@/base/records/accounts';
import { findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainInfoMap } from '@/chain-registry/types';
import type { TokenRecord } from '@/components/select-items/chooserRows';

/** The token that takes the place of the chosen one; undefined when that can stay, or when there is none. */
export function getDefaultToken(
  chosenSlug: string,
  tokens: TokenRecord[],
  sender: WalletAccount | null,
  chainInfoMap: ChainInfoMap,
): TokenRecord | undefined {
  if (tokens.some(({ slug }) => slug === chosenSlug)) return undefined;
  const ownChain = chosenSlug ? null : findNetworkJsonByGenesisHash(chainInfoMap, sender?.originGenesisHash);
  return tokens.find(({ originChain }) => originChain === ownChain?.slug) ?? tokens[0];
}
