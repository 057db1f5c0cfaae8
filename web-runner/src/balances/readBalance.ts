import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { ChainLink } from '../connections/openLink';
import type { Amounts } from './holdings';
import type { BalanceWatch } from './watch';
import { watchHoldings } from './watchHoldings';

/** What the chain says now of one token at some addresses of one owner. */
export async function readBalance(
  link: ChainLink,
  chain: ChainInfo,
  asset: ChainAsset,
  addresses: readonly string[],
): Promise<Amounts> {
  let watch: BalanceWatch | undefined;
  try {
    return await new Promise<Amounts>((resolve, reject) => {
      void link.lost.then(() => reject(new Error('Network is disconnected')));
      watch = watchHoldings(link, chain, [{ account: '', asset, addresses }], (news) => {
        const [amounts] = news.values();
        if (amounts) resolve(amounts);
        else reject(new Error('This balance cannot be read'));
      });
    });
  } finally {
    watch?.stop();
  }
}
