import { _getChainNativeTokenBasicInfo } from '@/chain-registry/chains';
import { useFetchChainInfo } from './useFetchChainInfo';

/** Symbol and decimals of the chain's own coin; "" and 0 when the chain does not name one, as on Bitcoin. */
export function useGetNativeTokenBasicInfo(chainSlug?: string): { symbol: string; decimals: number } {
  const { symbol, decimals } = _getChainNativeTokenBasicInfo(useFetchChainInfo(chainSlug));
  return { symbol, decimals: Math.max(decimals, 0) };
}
