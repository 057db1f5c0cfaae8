import { findAccountByExactAddress } from '@/base/accounts/findAccountByExactAddress';
import { isEthereumAddress } from '@/base/addresses/codec';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import type { NetworkModes } from '@/core/assets/useNetworkModes';

export const HALVERN = 'halvernDevelopment';
export const BITCOIN_TEST = 'btc_test';

const getHomeChains = ({ eth, btc }: NetworkModes) => ({
  ethereum: eth === 'mainnet' ? 'ethereum' : 'sepolia_ethereum',
  bitcoin: btc === 'mainnet' ? 'bitcoin' : BITCOIN_TEST,
});

/**
 * The chains whose history can be chosen: the same for every kind of account.
 *
 * @param wantedChain that of the transaction which the user came to see, such as a swap
 */
export function getChainOptions(
  chains: Record<string, ChainInfo>,
  modes: NetworkModes,
  wantedChain?: string,
): Pick<ChainInfo, 'name' | 'slug'>[] {
  const offeredChains = [HALVERN, ...Object.values(getHomeChains(modes)), wantedChain];
  return Object.values(chains)
    .filter(({ slug }) => offeredChains.includes(slug))
    .map(({ name, slug }) => ({ name, slug }));
}

/** The one chain of an account on a Ledger device. */
export function findLedgerChainOfSelectedAccount(
  accounts: WalletAccount[],
  address: string,
  chainInfoMap: ChainInfoMap,
): string | undefined {
  const account = findAccountByExactAddress(accounts, address);
  if (!account?.isHardware) return undefined;
  if (isEthereumAddress(address)) return 'ethereum';
  for (const hash of account.availableGenesisHashes ?? []) {
    const chain = findNetworkJsonByGenesisHash(chainInfoMap, hash);
    if (chain) return chain.slug;
  }
  return undefined;
}

interface ChainQuestion {
  /** What was chosen last. */
  chain: string;
  address: string;
  ledgerChain: string | undefined;
  options: { slug: string }[];
  modes: NetworkModes;
  chainInfoMap: ChainInfoMap;
}

/** The chain whose history is shown: the chosen one as long as it can be chosen. */
export function chooseChain({ chain, address, ledgerChain, options, modes, chainInfoMap }: ChainQuestion): string {
  if (options.length === 0) return chain;
  if (ledgerChain && !isEthereumAddress(address)) return ledgerChain;
  if (ownValue(chainInfoMap, chain) && options.some(({ slug }) => slug === chain)) return chain;
  const homeChains = getHomeChains(modes);
  if (isBitcoinAddress(address)) return homeChains.bitcoin;
  return isEthereumAddress(address) ? homeChains.ethereum : HALVERN;
}
