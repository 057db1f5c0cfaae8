import { GENERIC_PREFIX } from '@/base/constants';
import { useAccountRecoded } from './useAccountRecoded';

/** The address to show for an account, and the SS58 prefix that it is written with. */
export function useAccountAvatarInfo(
  address = '',
  preventPrefix = false,
  genesisHash?: string | null,
): { address: string; prefix: number } {
  const { formatted, originGenesisHash, prefix } = useAccountRecoded(address, genesisHash);
  if (preventPrefix && !originGenesisHash) return { address, prefix: GENERIC_PREFIX };
  return { address: formatted ?? '', prefix };
}
