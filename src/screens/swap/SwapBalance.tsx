import { _getOriginChainOfAsset } from '@/chain-registry/keys';
import type { ChainInfo } from '@/chain-registry/types';
import { FreeBalance } from '@/components/free-balance/FreeBalance';
import { FreeBalanceToYield } from '@/components/free-balance/FreeBalanceToYield';
import { useGetNativeTokenSlug } from '@/core/chains/useGetNativeTokenSlug';
import { i18n } from '@/i18n/i18n';

export interface SwapBalanceProps {
  address: string;
  /** The chain of the token that is given. */
  chain: ChainInfo;
  tokenSlug: string;
  /** From where the swap first brings in what is missing. */
  alternativeAsset?: string;
  isCrossChain: boolean;
}

/** What the account can give. */
export function SwapBalance({ address, chain, tokenSlug, alternativeAsset, isCrossChain }: SwapBalanceProps) {
  const label = `${i18n.inputLabel.availableBalance}:`;
  const nativeTokenSlug = useGetNativeTokenSlug(chain.slug);
  if (!isCrossChain) {
    return (
      <FreeBalance address={address} chain={chain.slug} tokenSlug={tokenSlug} label={label} isSubscribe showNetwork />
    );
  }
  const slugs = new Set([tokenSlug, nativeTokenSlug, alternativeAsset]);
  const tokens = [...slugs].flatMap((token) => (token ? { token, chain: _getOriginChainOfAsset(token) } : []));
  return <FreeBalanceToYield address={address} tokens={tokens} label={label} />;
}
