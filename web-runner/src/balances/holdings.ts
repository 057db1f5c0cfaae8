import { _isAssetFungibleToken } from '@/chain-registry/assets';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { NetworkMaps } from '../chains/networkMaps';
import { type BitcoinNetwork, shownAddress, type StoredAccount } from '../keyring/account';

/** One token of one account. */
export interface Holding {
  /** As the app knows it. */
  account: string;
  asset: ChainAsset;
  /** Where the chain keeps the account's coins: at several addresses on a Bitcoin chain. */
  addresses: readonly string[];
}

/** In the token's smallest unit. */
export interface Amounts {
  /** What can be transferred. */
  free: bigint;
  locked: bigint;
  /** What `locked` is made of, on Substrate chains. */
  parts?: { reserved: bigint; miscFrozen: bigint; feeFrozen: bigint };
}

const isEvmAccount = ({ address }: Pick<StoredAccount, 'address'>) => /^0x[\da-f]{40}$/i.test(address);

/**
 * The addresses under which a chain can know the account. Of the three kinds (Bitcoin, EVM, Substrate) each fits its own
 * chains only; a Substrate chain with an EVM part has EVM addresses.
 */
export function addressesOn(chain: ChainInfo, account: Pick<StoredAccount, 'address' | 'bitcoin'>): readonly string[] {
  const { bitcoin, address } = account;
  if (chain.bitcoinInfo || bitcoin)
    return chain.bitcoinInfo && bitcoin ? Object.values(bitcoin[chain.isTestnet ? 'testnet' : 'mainnet']) : [];
  return isEvmAccount(account) === Boolean(chain.evmInfo) ? [address] : [];
}

/** What the user wants to see, by chain: the visible tokens of each switched-on chain, for all who can hold them. */
export function holdingsByChain(
  { chainInfoMap, chainStateMap, assetRegistry, assetSettingMap }: NetworkMaps,
  accounts: readonly StoredAccount[],
  network: BitcoinNetwork,
): Map<string, Holding[]> {
  const byChain = new Map<string, Holding[]>();
  for (const asset of Object.values(assetRegistry)) {
    const { slug, originChain } = asset;
    const chain = chainInfoMap[originChain];
    const isWanted = assetSettingMap[slug]?.visible && chainStateMap[originChain]?.active;
    if (!chain || !isWanted || !_isAssetFungibleToken(asset)) continue;
    const holdings = accounts.flatMap((account): Holding[] => {
      const addresses = addressesOn(chain, account);
      return addresses.length > 0 ? [{ account: shownAddress(account, network), asset, addresses }] : [];
    });
    if (holdings.length > 0) byChain.set(originChain, [...(byChain.get(originChain) ?? []), ...holdings]);
  }
  return byChain;
}
