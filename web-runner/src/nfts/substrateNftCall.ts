import { _NFT_CHAIN_GROUP } from '@/chain-registry/constants';
import type { NftTransferParams } from '@/core/messages/records/nfts';
import type { CallOf } from '../transactions/family';

const { acala, karura, bitcountry, statemine, statemint, unique_network, rmrk } = _NFT_CHAIN_GROUP;
const pairChains: readonly string[] = [...acala, ...karura, ...bitcountry];
const hubChains: readonly string[] = [...statemine, ...statemint];
const uniqueChains: readonly string[] = unique_network;
const remarkChains: readonly string[] = rmrk;

const isNumber = (value: unknown): value is number => Number.isSafeInteger(value);

/** How a chain gives a piece to another account; null when the wallet does not know. */
export function substrateNftCall(
  chain: string,
  params: NftTransferParams,
  to: string,
): CallOf<'substrate'>['make'] | null {
  if ('isPsp34' in params) {
    const { contractAddress, onChainOption } = params;
    return async (api, sender) =>
      (await import('../substrate/substrateApi')).sendInkPiece(api, sender, contractAddress, to, onChainOption);
  }
  if ('remark' in params) return remarkChains.includes(chain) ? ({ tx }) => tx.system.remark(params.remark + to) : null;
  if (!('itemId' in params) || !isNumber(params.collectionId) || !isNumber(params.itemId)) return null;
  const { collectionId, itemId, assetHubType = 'nfts' } = params;
  if (pairChains.includes(chain)) return ({ tx }) => tx['nft']!['transfer']!(to, [collectionId, itemId]);
  if (uniqueChains.includes(chain))
    return ({ tx }) => tx['unique']!['transfer']!({ Substrate: to }, collectionId, itemId, 1);
  if (hubChains.includes(chain)) return ({ tx }) => tx[assetHubType].transfer(collectionId, itemId, to);
  return null;
}
