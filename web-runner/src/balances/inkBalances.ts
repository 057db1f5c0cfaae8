import { _getContractAddressOfToken } from '@/chain-registry/assets';
import type { SubstrateLink } from '../substrate/openSubstrate';
import type { Amounts, Holding } from './holdings';
import type { BalanceWatch, Tell } from './watch';

const LOOK_AGAIN = 12_000;

/** Contracts that run on a Substrate chain report no changes: they are asked now and then, one question a balance. */
export function watchInkBalances(link: SubstrateLink, holdings: readonly Holding[], tell: Tell): BalanceWatch {
  let isStopped = false;

  async function refresh(): Promise<void> {
    const { readInkBalance } = await import('../substrate/substrate');
    const news = holdings.map(async (holding): Promise<[Holding, Amounts | null]> => {
      const contract = _getContractAddressOfToken(holding.asset);
      const free = await readInkBalance(link.rpc, contract, holding.addresses[0] ?? '').catch(() => null);
      return [holding, free === null ? null : { free, locked: 0n }];
    });
    const told = new Map(await Promise.all(news));
    if (!isStopped) tell(told);
  }

  const look = () => void refresh().catch(link.close);
  const timer = setInterval(look, LOOK_AGAIN);
  look();
  return {
    refresh,
    stop() {
      isStopped = true;
      clearInterval(timer);
    },
  };
}
