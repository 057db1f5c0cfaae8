import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { _getContractAddressOfToken } from '@/chain-registry/assets';
import type { NftTransferRequest } from '@/core/messages/records/nfts';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import type { Networks } from '../chains/networks';
import { canonicalAddress } from '../keyring/addresses';
import { later } from '../state/observable';
import type { ChainCall } from '../transactions/family';
import { Problem, problem, toResponse } from '../transactions/problems';
import { checkRecipientAddress } from '../transactions/sources';
import type { Transactions } from '../transactions/transactions';
import { pieceTransferData } from '../transfers/transferCall';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Nfts } from './nfts';
import { substrateNftCall } from './substrateNftCall';

interface Areas {
  networks: () => Networks;
  nfts: () => Nfts;
  transactions: Transactions;
}

type MakeCall = (request: NftTransferRequest) => ChainCall | null;

/** The number comes from the item: as a number of the request a long one has lost digits. */
const evmCall: MakeCall = ({ params, nftItem, senderAddress, recipientAddress }) => {
  if (!('contractAddress' in params) || 'isPsp34' in params || !/^\d+$/.test(nftItem.id)) return null;
  const data = pieceTransferData(senderAddress, recipientAddress, BigInt(nftItem.id));
  return { family: 'evm', to: params.contractAddress, value: 0n, data };
};

const substrateCall: MakeCall = ({ networkKey, params, recipientAddress }) => {
  const make = substrateNftCall(networkKey, params, recipientAddress);
  return make && { family: 'substrate', make };
};

export function createNftHandlers({ networks, nfts, transactions }: Areas) {
  async function send(
    requestId: string,
    request: NftTransferRequest,
    makeCall: MakeCall,
  ): Promise<TransactionResponse> {
    const { senderAddress, networkKey, recipientAddress, nftItemName, nftItem } = request;
    const { chainInfoMap, assetRegistry } = networks().maps.get();
    const chain = chainInfoMap[networkKey];
    if (!chain || nftItem.chain !== networkKey) throw new Problem('This piece cannot be found');
    await checkRecipientAddress(chain, recipientAddress);
    const call = makeCall(request);
    if (!call) throw problem(BasicTxErrorType.UNSUPPORTED);
    const { id, collectionId, name } = nftItem;
    const collection = Object.values(assetRegistry).find(
      (asset) => asset.originChain === networkKey && _getContractAddressOfToken(asset) === collectionId,
    );
    return transactions.submit(requestId, {
      chain: networkKey,
      from: senderAddress,
      extrinsicType: ExtrinsicType.SEND_NFT,
      data: { senderAddress, recipientAddress, nftItemName, nftItem: { id, collectionId, name } },
      call,
      to: recipientAddress,
      info: { collectionName: collection?.name ?? '' },
      sameAs: [[canonicalAddress(recipientAddress), collectionId, id]],
    });
  }

  return {
    'pri(nft.getSubscription)': feed(
      later(() => nfts().items),
      () => nfts().wasRead,
    ),
    'pri(nftCollection.getSubscription)': feed(later(() => nfts().collections)),
    'pri(evmNft.submitTransaction)': (request, { id }) => send(id, request, evmCall).catch(toResponse),
    'pri(substrateNft.submitTransaction)': (request, { id }) => send(id, request, substrateCall).catch(toResponse),
  } satisfies Partial<AreaHandlers>;
}
