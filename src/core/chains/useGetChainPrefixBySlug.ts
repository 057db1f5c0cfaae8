import { GENERIC_PREFIX } from '@/base/constants';
import { useFetchChainInfo } from './useFetchChainInfo';

/** How the chain writes its SS58 addresses; the generic way when it has none of its own. */
export const useGetChainPrefixBySlug = (chainSlug?: string): number =>
  useFetchChainInfo(chainSlug)?.substrateInfo?.addressPrefix ?? GENERIC_PREFIX;
