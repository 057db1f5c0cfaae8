import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetChainPrefixBySlug } from '@/core/chains/useGetChainPrefixBySlug';

/** An account, written as the chain writes addresses. */
export function AccountOfChain({ label, address, chain }: { label: string; address: string; chain: string }) {
  return <MetaInfo.Account label={label} address={address} networkPrefix={useGetChainPrefixBySlug(chain)} />;
}
