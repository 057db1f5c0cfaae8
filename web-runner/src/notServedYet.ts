/**
 * Requests whose areas are not built yet: they get the error "This request is not supported". Whoever serves one takes it
 * off this list, and the compiler demands its handler from then on.
 */
export type NotServedYet =
  | 'pri(bonding.getBondingOptions)'
  | 'pri(bonding.getNominationPoolOptions)'
  | 'pri(bonding.nominationPool.submitBonding)'
  | 'pri(bonding.submitBondingTransaction)'
  | 'pri(campaign.unlockDot.canMint)'
  | 'pri(swapService.getLatestQuote)'
  | 'pri(swapService.handleSwapRequest)'
  | 'pri(swapService.handleSwapStep)'
  | 'pri(swapService.validateSwapProcess)'
  | 'pri(yield.cancelWithdrawal.submit)'
  | 'pri(yield.claimReward.submit)'
  | 'pri(yield.getTargets)'
  | 'pri(yield.join.earlyValidate)'
  | 'pri(yield.join.getOptimalPath)'
  | 'pri(yield.join.handleStep)'
  | 'pri(yield.join.validateProcess)'
  | 'pri(yield.leave.submit)'
  | 'pri(yield.withdraw.submit)';
