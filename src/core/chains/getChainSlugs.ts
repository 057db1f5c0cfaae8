/*
 * Picks the chains that fit an account or address: the one chain an account is bound to, or else
 * those of the matching kind.
 */
import { getAccountType, type AccountType } from '@/base/addresses/getAccountType';
import type { WalletAccount } from '@/base/records/accounts';
import { _isChainEvmCompatible, findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainInfoMap } from '@/chain-registry/types';

const typeOfKey: Partial<Record<string, AccountType>> = {
  ethereum: 'ETHEREUM',
  ed25519: 'SUBSTRATE',
  sr25519: 'SUBSTRATE',
  ecdsa: 'SUBSTRATE',
};

/** The slugs of the chains that fit the address or, without one, the current account. */
export function getChainSlugs(
  chainInfoMap: ChainInfoMap,
  accounts: WalletAccount[],
  currentAccount: WalletAccount | null,
  address?: string,
): string[] {
  const account = address ? accounts.find((candidate) => candidate.address === address) : currentAccount;
  const boundChain = findNetworkJsonByGenesisHash(chainInfoMap, account?.originGenesisHash);
  if (boundChain) return [boundChain.slug];
  // The address itself decides, so it needn't belong to a known account. Without an address, an
  // unlisted key type or no account gives "ALL".
  const type = address ? getAccountType(address) : (typeOfKey[currentAccount?.type ?? ''] ?? 'ALL');
  // "SUBSTRATE" means not EVM-compatible here, which lets Bitcoin chains through.
  return Object.entries(chainInfoMap)
    .filter(([, chain]) => type === 'ALL' || (type === 'ETHEREUM') === _isChainEvmCompatible(chain))
    .map(([slug]) => slug);
}
