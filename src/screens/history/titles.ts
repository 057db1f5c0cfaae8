/*
 * Builds the headings for history entries out of the texts of the current language. Kinds of
 * transaction with a heading of their own go into a lookup table, and three more headings serve
 * entries that were sent, received or have no row in the table. The result is a plain object made
 * anew at each call, so after a change of language it has to be made again.
 */
import { ExtrinsicType } from '@/base/enums/transaction';
import { i18n } from '@/i18n/i18n';

/** What an entry's details are headed, in the current language. */
export function createTitles() {
  // Read inside the function, because texts taken at import would stay in the language of that
  // moment.
  const texts = i18n.historyScreen.title;
  // Partial, so a lookup can come back undefined, and the reader must then fall back to `other`.
  // Kinds may share a text: STAKING_BOND and JOIN_YIELD_POOL both get the bond heading.
  const byKind: Partial<Record<ExtrinsicType, string>> = {
    [ExtrinsicType.SEND_NFT]: texts.nftTransaction,
    [ExtrinsicType.CROWDLOAN]: texts.crowdloanTransaction,
    [ExtrinsicType.STAKING_JOIN_POOL]: texts.stakeTransaction,
    [ExtrinsicType.STAKING_BOND]: texts.bondTransaction,
    [ExtrinsicType.JOIN_YIELD_POOL]: texts.bondTransaction,
    [ExtrinsicType.STAKING_LEAVE_POOL]: texts.unstakeTransaction,
    [ExtrinsicType.STAKING_UNBOND]: texts.unbondTransaction,
    [ExtrinsicType.STAKING_CLAIM_REWARD]: texts.claimRewardTransaction,
    [ExtrinsicType.STAKING_WITHDRAW]: texts.withdrawTransaction,
    [ExtrinsicType.STAKING_CANCEL_UNSTAKE]: texts.cancelUnstakeTransaction,
    [ExtrinsicType.MINT_VDOT]: texts.mintVDOTTransaction,
    [ExtrinsicType.MINT_VMANTA]: texts.mintVMANTATransaction,
    [ExtrinsicType.MINT_LDOT]: texts.mintLDOTTransaction,
    [ExtrinsicType.MINT_SDOT]: texts.mintSDOTTransaction,
    [ExtrinsicType.MINT_QDOT]: texts.mintQDOTTransaction,
    [ExtrinsicType.MINT_STDOT]: texts.mintSTDOTTransaction,
    [ExtrinsicType.REDEEM_VDOT]: texts.redeemVDOTTransaction,
    [ExtrinsicType.REDEEM_VMANTA]: texts.redeemVMANTATransaction,
    [ExtrinsicType.REDEEM_LDOT]: texts.redeemLDOTTransaction,
    [ExtrinsicType.REDEEM_SDOT]: texts.redeemSDOTTransaction,
    [ExtrinsicType.REDEEM_QDOT]: texts.redeemQDOTTransaction,
    [ExtrinsicType.REDEEM_STDOT]: texts.redeemSTDOTTransaction,
    [ExtrinsicType.UNSTAKE_VDOT]: texts.unstakeVDOTTransaction,
    [ExtrinsicType.UNSTAKE_VMANTA]: texts.unstakeVMANTATransaction,
    [ExtrinsicType.UNSTAKE_LDOT]: texts.unstakeLDOTTransaction,
    [ExtrinsicType.UNSTAKE_SDOT]: texts.unstakeSDOTTransaction,
    [ExtrinsicType.UNSTAKE_STDOT]: texts.unstakeSTDOTTransaction,
    [ExtrinsicType.UNSTAKE_QDOT]: texts.unstakeQDOTTransaction,
    [ExtrinsicType.TOKEN_APPROVE]: texts.tokenApproveTransaction,
    [ExtrinsicType.EVM_EXECUTE]: texts.evmTransaction,
    [ExtrinsicType.SWAP]: 'Swap transaction',
    [ExtrinsicType.BRIDGE_RECEIVE]: 'Bridge receive transaction',
  };
  // Sent and received stand outside the table because for a transfer the direction decides, not
  // the kind.
  return { byKind, other: texts.transaction, sent: texts.sendTransaction, received: texts.receiveTransaction };
}

/**
 * Derived from the function, so a heading added there is in the type at once.
 */
export type Titles = ReturnType<typeof createTitles>;
