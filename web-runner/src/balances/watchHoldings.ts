import { _AssetType, type ChainAsset, type ChainInfo } from '@/chain-registry/types';
import { type ChainLink, evmSide } from '../connections/openChainLink';
import { watchBitcoinBalances } from './bitcoinBalances';
import type { Holding } from './holdings';
import { watchInkBalances } from './inkBalances';
import { watchSubstrateBalances } from './substrateBalances';
import type { BalanceWatch, Tell } from './watch';

/** The EVM side may still have to be opened: the watch begins then. */
function watchContracts(link: ChainLink, chain: ChainInfo, holdings: readonly Holding[], tell: Tell): BalanceWatch {
  const opening = Promise.all([evmSide(link, chain), import('../evm/evm')]).then(([side, { watchEvmBalances }]) =>
    watchEvmBalances(side, holdings, tell),
  );
  opening.catch(link.close);
  return {
    refresh: async () => (await opening).refresh(),
    stop: () => void opening.then(({ stop }) => stop()).catch(() => undefined),
  };
}

/** How a balance is read. */
export function wayOf(chain: ChainInfo, { assetType }: ChainAsset): 'evm' | 'ink' | 'storage' {
  if (assetType === _AssetType.ERC20 || !chain.substrateInfo) return 'evm';
  return assetType === _AssetType.PSP22 ? 'ink' : 'storage';
}

/** Watches what some accounts hold on one chain, each token in the way of its kind. */
export function watchHoldings(
  link: ChainLink,
  chain: ChainInfo,
  holdings: readonly Holding[],
  tell: Tell,
): BalanceWatch {
  if (link.kind === 'bitcoin') return watchBitcoinBalances(link, holdings, tell);
  const [evm, ink, storage] = (['evm', 'ink', 'storage'] as const).map((way) =>
    holdings.filter(({ asset }) => wayOf(chain, asset) === way),
  ) as [Holding[], Holding[], Holding[]];

  const watches: BalanceWatch[] = [];
  if (evm.length > 0) watches.push(watchContracts(link, chain, evm, tell));
  if (link.kind === 'substrate' && ink.length > 0) watches.push(watchInkBalances(link, ink, tell));
  if (link.kind === 'substrate' && storage.length > 0) watches.push(watchSubstrateBalances(link, storage, tell));
  return {
    async refresh() {
      await Promise.all(watches.map((watch) => watch.refresh()));
    },
    stop: () => watches.forEach((watch) => watch.stop()),
  };
}
