/*
 * Picks the heading of the popup for one item of the confirmation queue. An internal item with a
 * transaction record is titled by the record's extrinsic type; otherwise the kind of the request
 * decides. Both tables hold keys of the header texts and not the texts, which are read from i18n
 * only when a title is asked for.
 */
import { ExtrinsicType } from '@/base/enums/transaction';
import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import type { InternalTransactionMap } from '@/core/messages/records/transactions';
import type { ConfirmationQueueItem } from '@/core/store/useConfirmationsInfo';
import { i18n } from '@/i18n/i18n';
import type { StringTable } from '@/i18n/StringTable';
import { isInternal, type WalletsOwnKind } from './chooseBody';

/**
 * Ties both tables to the string table: a key without a header text does not compile.
 */
type HeaderKey = keyof StringTable['header'];

/**
 * The type is Partial because the wallet's own kinds have no entry, while the satisfies clause
 * makes the compiler demand one for each other kind. A new kind thus has to be added here or to
 * WalletsOwnKind.
 */
const kindTitles: Partial<Record<ConfirmationKind, HeaderKey>> = {
  addNetworkRequest: 'addNetworkRequest',
  switchNetworkRequest: 'addNetworkRequest',
  addTokenRequest: 'addTokenRequest',
  authorizeRequest: 'connectWithQuillet',
  evmSendTransactionRequest: 'transactionRequest',
  evmSignatureRequest: 'signatureRequest',
  signingRequest: 'signatureRequest',
  metadataRequest: 'updateMetadata',
  connectWCRequest: 'walletConnect',
} satisfies Record<Exclude<ConfirmationKind, WalletsOwnKind>, HeaderKey>;

/**
 * Here the compiler does not ask for missing types; they get the general title in
 * getTransactionTitle. Types may share a title, as joining a pool and bonding do.
 */
const transactionTitles: Partial<Record<ExtrinsicType, HeaderKey>> = {
  [ExtrinsicType.TRANSFER_BALANCE]: 'transferConfirmation',
  [ExtrinsicType.TRANSFER_TOKEN]: 'transferConfirmation',
  [ExtrinsicType.TRANSFER_XCM]: 'transferConfirmation',
  [ExtrinsicType.SEND_NFT]: 'nftTransferConfirmation',
  [ExtrinsicType.STAKING_JOIN_POOL]: 'addToBondConfirm',
  [ExtrinsicType.STAKING_BOND]: 'addToBondConfirm',
  [ExtrinsicType.STAKING_LEAVE_POOL]: 'unbondConfirmation',
  [ExtrinsicType.STAKING_UNBOND]: 'unbondConfirmation',
  [ExtrinsicType.STAKING_WITHDRAW]: 'withdrawalConfirm',
  [ExtrinsicType.STAKING_CLAIM_REWARD]: 'claimRewardsConfirmation',
  [ExtrinsicType.STAKING_CANCEL_UNSTAKE]: 'cancelUnstakeConfirmation',
  [ExtrinsicType.MINT_VDOT]: 'mintVDOTTransaction',
  [ExtrinsicType.MINT_VMANTA]: 'mintVMANTATransaction',
  [ExtrinsicType.MINT_LDOT]: 'mintLDOTTransaction',
  [ExtrinsicType.MINT_SDOT]: 'mintSDOTTransaction',
  [ExtrinsicType.MINT_QDOT]: 'mintQDOTTransaction',
  [ExtrinsicType.MINT_STDOT]: 'mintSTDOTTransaction',
  [ExtrinsicType.REDEEM_VDOT]: 'redeemVDOTTransaction',
  [ExtrinsicType.REDEEM_VMANTA]: 'redeemVMANTATransaction',
  [ExtrinsicType.REDEEM_LDOT]: 'redeemLDOTTransaction',
  [ExtrinsicType.REDEEM_SDOT]: 'redeemSDOTTransaction',
  [ExtrinsicType.REDEEM_QDOT]: 'redeemQDOTTransaction',
  [ExtrinsicType.REDEEM_STDOT]: 'redeemSTDOTTransaction',
  [ExtrinsicType.UNSTAKE_VDOT]: 'unstakeVDOTTransaction',
  [ExtrinsicType.UNSTAKE_VMANTA]: 'unstakeVMANTATransaction',
  [ExtrinsicType.UNSTAKE_LDOT]: 'unstakeLDOTTransaction',
  [ExtrinsicType.UNSTAKE_SDOT]: 'unstakeSDOTTransaction',
  [ExtrinsicType.UNSTAKE_STDOT]: 'unstakeSTDOTTransaction',
  [ExtrinsicType.UNSTAKE_QDOT]: 'unstakeQDOTTransaction',
  [ExtrinsicType.TOKEN_APPROVE]: 'tokenApproveTransaction',
};

function getTransactionTitle(type: ExtrinsicType): string {
  // No language has a text for it.
  if (type === ExtrinsicType.SWAP) return 'Swap confirmation';
  return i18n.header[transactionTitles[type] ?? 'transactionConfirmation'];
}

export function getConfirmationTitle(
  confirmation: ConfirmationQueueItem,
  transactions: InternalTransactionMap,
): string {
  // Ids are looked up for internal items only, so a site's request whose id matches a record is
  // still titled by its kind. An internal item without a record also falls through to its kind.
  const transaction = isInternal(confirmation) ? transactions[confirmation.item.id] : undefined;
  if (transaction) return getTransactionTitle(transaction.extrinsicType);
  const key = kindTitles[confirmation.type];
  // A kind without an entry, such as bitcoinSignPsbtRequest, gives an empty title.
  return key ? i18n.header[key] : '';
}
