/*
 * Describes sending an NFT: one block for the two accounts and the network, one for the item and
 * the fee.
 */
import { i18n } from '@/i18n/i18n';
import { type Details, getCoinUnit, type KnownRecords, toFeeRow, toRows, type TransactionOf } from './details';

export function describeNft({ chain, estimateFee, data }: TransactionOf<'send_nft'>, records: KnownRecords): Details {
  const { senderAddress, recipientAddress, nftItemName, nftItem } = data;
  // Takes the first name that isn't empty, and otherwise builds one from the ids: collection 12
  // and item 7 give "12_7". Without a name and an item there is no row for it.
  const name = nftItemName || nftItem?.name || (nftItem && `${nftItem.collectionId}_${nftItem.id}`);
  const { inputLabel } = i18n;
  return {
    isSenderNamed: true,
    blocks: [
      [
        { type: 'account', label: inputLabel.sendFrom, address: senderAddress, chain },
        { type: 'account', label: inputLabel.sendTo, address: recipientAddress, chain },
        { type: 'chain', label: inputLabel.network, chain },
      ],
      toRows(
        !!name && { type: 'text', label: inputLabel.nft, text: name },
        toFeeRow(inputLabel.estimateFee, estimateFee, getCoinUnit(chain, records)),
      ),
    ],
  };
}
