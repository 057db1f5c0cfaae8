/*
 * Builds the map from transaction kind to screen title anew at each call, so that it holds the
 * texts of i18n as they are at that moment. useTransaction calls it once per mounted screen and
 * keeps the title of its own kind, so a title already shown does not follow a later change of
 * language.
 */
import { i18n } from '@/i18n/i18n';
import type { TransactionKind } from './kinds';

/** The titles of the transaction screens, in the current language. */
export function TRANSACTION_TITLE_MAP(): Partial<Record<TransactionKind, string>> {
  // Read inside the function: at module level the texts would stay those of the moment when the
  // module was loaded.
  const { header } = i18n;
  // Several kinds can share one text: 'staking.bond' and 'earn.join_pool' both give
  // header.addToBond. A kind without an entry gives undefined, which useTransaction turns into an
  // empty title.
  return {
    'transfer.balance': header.transfer,
    'transfer.token': header.transfer,
    'transfer.xcm': header.transfer,
    'nft.import': header.importNft,
    'token.import': header.importToken,
    send_nft: header.transferNft,
    crowdloan: header.crowdloans,
    'staking.join_pool': header.addToBond,
    'staking.bond': header.addToBond,
    'earn.join_pool': header.addToBond,
    'staking.leave_pool': header.unbond,
    'staking.unbond': header.unbond,
    'staking.withdraw': header.withDraw,
    'staking.pool_withdraw': header.withDraw,
    'staking.cancel_unstake': header.cancelUnstake,
    'staking.claim_reward': header.claimRewards,
    'earn.mint_vdot': header.mintVDOT,
    'earn.mint_vmanta': header.mintVMANTA,
    'earn.mint_ldot': header.mintLDOT,
    'earn.mint_sdot': header.mintSDOT,
    'earn.mint_qdot': header.mintQDOT,
    'earn.mint_stdot': header.mintSTDOT,
    'earn.redeem_vdot': header.redeemVDOT,
    'earn.redeem_vmanta': header.redeemVMANTA,
    'earn.redeem_ldot': header.redeemLDOT,
    'earn.redeem_sdot': header.redeemSDOT,
    'earn.redeem_qdot': header.redeemQDOT,
    'earn.redeem_stdot': header.redeemSTDOT,
    'earn.unstake_vdot': header.unstakeVDOT,
    'earn.unstake_vmanta': header.unstakeVMANTA,
    'earn.unstake_ldot': header.unstakeLDOT,
    'earn.unstake_sdot': header.unstakeSDOT,
    'earn.unstake_qdot': header.unstakeQDOT,
    'earn.unstake_stdot': header.unstakeSTDOT,
    'evm.token_approve': header.tokenApprove,
    'staking.compounding': 'Compound',
    'staking.cancel_compounding': 'Cancel Compound',
    'evm.execute': 'Execute',
    unknown: 'Unknown',
    swap: 'Swap',
  };
}
