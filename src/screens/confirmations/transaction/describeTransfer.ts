/*
 * Describes transfers within a chain and between chains. The first block says who sends to whom
 * and on which networks, the second holds the amount and the fee, and the notes warn about fees
 * and cross-chain transfers. A recipient that is the bridge is shown as the user's own protected
 * account instead of an address.
 */
import { ownValue } from '@/base/ownValue';
import { _isNativeToken } from '@/chain-registry/assets';
import { isBridge } from '@/core/accounts/isBridge';
import { getTokenUnit } from '@/core/chains/getNativeTokenUnit';
import type { TransferTxData } from '@/core/messages/records/transactions';
import { i18n } from '@/i18n/i18n';
import { getHighFeeNotice } from '../parts/getHighFeeNotice';
import {
  type Details,
  getCoinUnit,
  type KnownRecords,
  type TransactionNotice,
  toFeeRow,
  toRows,
  type TransactionOf,
} from './details';

/**
 * Matches the main chain by its exact slug, but any slug that contains 'btc_test', so variants of
 * the test network count too.
 */
const isBitcoinChain = (chain: string): boolean => chain === 'bitcoin' || chain.includes('btc_test');

/**
 * What ends in the user's own account. The contract of a token is no such recipient by itself: tokens that are sent to
 * it are lost. Only the call that lets the bridge take them is one.
 */
export const isBridgeDeposit = (
  { to, customContract }: Pick<TransferTxData, 'to' | 'customContract'>,
  chain: string,
): boolean => isBridge(to, chain) || (customContract?.method === 'approve' && isBridge(customContract.args[0], chain));

const bitcoinFeeNotice: TransactionNotice = {
  title: 'Bitcoin Network Fee',
  description:
    'Bitcoin network requires a minimum relay fee to broadcast transactions. The displayed fee includes this requirement (minimum 250 sats or 2 sat/vByte) to ensure your transaction is accepted by the network.',
};

export function describeTransfer(
  transaction: TransactionOf<'transfer.balance' | 'transfer.token' | 'transfer.xcm'>,
  records: KnownRecords,
): Details {
  const { chain, estimateFee, data } = transaction;
  const isCrossChain = transaction.extrinsicType === 'transfer.xcm';
  // Reads `transaction.data` because the check narrows `transaction`, not the `data` taken out of
  // it before. Within one chain the destination is the chain itself, so the rows below need no
  // second case.
  const destination = isCrossChain ? transaction.data.destinationNetworkKey : chain;
  // Undefined for a chain that is gone; the network rows are then left out, while the accounts
  // stay.
  const chainInfo = ownValue(records.chainInfoMap, chain);
  // The amount is passed to the fee notice only for a native token, since raw values of different
  // coins can't be compared. A fee of 310 against 309 of the same coin is marked, but against 1 of
  // a LOCAL token it is not. An unknown token also has no amount to compare.
  const token = ownValue(records.assetRegistry, data.tokenSlug);
  const isBitcoin = isBitcoinChain(chain);
  const { inputLabel, message } = i18n;
  // A missing recipient becomes '', which leaves out the whole "send to" row and the bridge check
  // with it.
  const to = data.to ?? '';
  return {
    isSenderNamed: true,
    blocks: [
      toRows(
        { type: 'account', label: inputLabel.sendFrom, address: data.from, chain },
        isCrossChain && !!chainInfo && { type: 'chain', label: inputLabel.senderNetwork, chain },
        to !== '' &&
          (isBridgeDeposit({ ...data, to }, destination)
            ? { type: 'text', label: 'Send to     Protect in My Orvantic Account' }
            : { type: 'account', label: inputLabel.sendTo, address: to, chain: destination }),
        !!chainInfo && {
          type: 'chain',
          label: isCrossChain ? inputLabel.destinationNetwork : inputLabel.network,
          chain: destination,
        },
      ),
      [
        {
          type: 'amount',
          label: inputLabel.amount,
          value: data.value ?? '0',
          unit: getTokenUnit(token),
        },
        toFeeRow(
          isBitcoin ? `${inputLabel.estimatedFee} (incl. relay fee)` : inputLabel.estimatedFee,
          estimateFee,
          getCoinUnit(chain, records),
        ),
      ],
    ],
    notes: [
      getHighFeeNotice({
        fee: estimateFee,
        amount: token && _isNativeToken(token) ? data.value : undefined,
        chainName: chainInfo?.name,
      }),
      isBitcoin && bitcoinFeeNotice,
      isCrossChain && {
        type: 'warning' as const,
        title: message.xcmTransferWarningTitle,
        description: message.xcmTransferWarningMessage,
      },
    ].filter((notice) => !!notice),
  };
}
