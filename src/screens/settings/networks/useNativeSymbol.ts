import { ownValue } from '@/base/ownValue';
import { useGetNativeTokenSlug } from '@/core/chains/useGetNativeTokenSlug';
import { useAppSelector } from '@/core/store/store';

/** The symbol of a network's own coin, also where only the coin itself names it, as on Bitcoin. */
export function useNativeSymbol(chainSlug: string): string {
  const tokenSlug = useGetNativeTokenSlug(chainSlug);
  return useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, tokenSlug)?.symbol) ?? '';
}
