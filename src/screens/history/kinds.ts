import { ExtrinsicType } from '@/base/enums/transaction';
import type { MintType, RedeemType, UnstakeType } from '@/core/messages/records/transactions';

const transfers: ReadonlySet<string> = new Set([
  ExtrinsicType.TRANSFER_BALANCE,
  ExtrinsicType.TRANSFER_TOKEN,
  ExtrinsicType.TRANSFER_XCM,
]);

/** Without rewards, and without what pools alone know. */
const staking: ReadonlySet<string> = new Set([
  ExtrinsicType.STAKING_JOIN_POOL,
  ExtrinsicType.STAKING_LEAVE_POOL,
  ExtrinsicType.STAKING_BOND,
  ExtrinsicType.STAKING_UNBOND,
  ExtrinsicType.STAKING_WITHDRAW,
  ExtrinsicType.STAKING_COMPOUNDING,
  ExtrinsicType.STAKING_CANCEL_UNSTAKE,
]);

export const isTypeTransfer = (type: string): boolean => transfers.has(type);

export const isTypeStaking = (type: string): boolean => staking.has(type);

export const isTypeMint = (type: ExtrinsicType): type is MintType => type.startsWith('earn.mint_');

/** Out of a pool of a liquid token, at once or after its waiting time. */
export const isPoolLeave = (type: ExtrinsicType): type is RedeemType | UnstakeType =>
  type.startsWith('earn.redeem_') || type.startsWith('earn.unstake_');
