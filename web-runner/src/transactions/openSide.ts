import type { ChainInfo } from '@/chain-registry/types';
import { type ChainLink, evmSide } from '../connections/openChainLink';
import type { ChainSide, FamilyName } from './family';

/** Each family's script is loaded when it is first needed. */
export async function openSide(link: ChainLink, chain: ChainInfo, family: FamilyName): Promise<ChainSide> {
  if (family === 'evm') {
    const [side, { createEvmSide }] = await Promise.all([evmSide(link, chain), import('../evm/evm')]);
    return createEvmSide(side, chain.evmInfo?.evmChainId ?? 0);
  }
  if (family === 'bitcoin' && link.kind === 'bitcoin') {
    const { createBitcoinSide } = await import('../bitcoin/bitcoin');
    return createBitcoinSide(link, chain.isTestnet ? 'testnet' : 'mainnet');
  }
  if (family === 'substrate' && link.kind === 'substrate') {
    const api = await link.api(); // loads what the next script needs
    const { createSubstrateSide } = await import('../substrate/substrateApi');
    return createSubstrateSide(link, api);
  }
  throw new Error('This network has no such transactions');
}
