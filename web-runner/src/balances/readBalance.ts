import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { type ChainLink, evmSide } from '../connections/openChainLink';
import type { Amounts, Holding } from './holdings';
import type { BalanceWatch } from './watch';
import { watchHoldings, wayOf } from './watchHoldings';

/** The current balance of one token at some addresses of one owner. The caller sets the time limit. */
export async function readBalance(
  link: ChainLink,
  chain: ChainInfo,
  asset: ChainAsset,
  addresses: readonly string[],
): Promise<Amounts> {
  const holding: Holding = { account: '', asset, addresses };
  if (link.kind !== 'bitcoin' && wayOf(chain, asset) === 'evm') {
    const [side, { readEvmBalance }] = await Promise.all([evmSide(link, chain), import('../evm/evm')]);
    return { free: await readEvmBalance(side, holding), locked: 0n };
  }
  let watch: BalanceWatch | undefined;
  try {
    return await new Promise<Amounts>((resolve, reject) => {
      watch = watchHoldings(link, chain, [holding], (news) => {
        const [amounts] = news.values();
        if (amounts) resolve(amounts);
        else reject(new Error('This balance cannot be read'));
      });
    });
  } finally {
    watch?.stop();
  }
}
