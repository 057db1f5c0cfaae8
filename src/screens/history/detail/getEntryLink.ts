/*
 * Finds the explorer page for a history entry. Chainflip swaps go by their deposit channel, the
 * rest by transaction hash.
 */
import { SwapProviderId } from '@/base/enums/swap';
import { ExtrinsicType } from '@/base/enums/transaction';
import { ownValue } from '@/base/ownValue';
import type { ChainInfoMap } from '@/chain-registry/types';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { getChainflipExplorerLink, getExplorerLink } from './explorerLinks';

/**
 * Typed as plain strings so that `includes` accepts the '' used for a missing provider.
 */
const chainflip: readonly string[] = [SwapProviderId.CHAIN_FLIP_TESTNET, SwapProviderId.CHAIN_FLIP_MAINNET];

/** Where an entry can be seen on a block explorer: cross-chain transfers on the chain that they left. */
export function getEntryLink(item: TransactionHistoryItem, chainInfoMap: ChainInfoMap): string | undefined {
  const ownChain = ownValue(chainInfoMap, item.chain);
  // Returns even without a link: a Chainflip swap doesn't fall back to its hash.
  if (item.type === ExtrinsicType.SWAP && chainflip.includes(item.additionalInfo?.provider?.id ?? ''))
    return ownChain && getChainflipExplorerLink(item.additionalInfo!, ownChain);
  const origin = item.type === ExtrinsicType.TRANSFER_XCM ? item.additionalInfo?.originalChain : undefined;
  // An origin chain that is missing from the map gives way to the entry's own.
  const chain = ownValue(chainInfoMap, origin ?? '') ?? ownChain;
  return item.extrinsicHash ? getExplorerLink(chain, item.extrinsicHash, 'tx') : undefined;
}
