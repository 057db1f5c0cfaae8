/*
 * Gives the texts, icons and colours by which the history names kinds of transactions and their
 * statuses. Two maps hold the kinds, the wider one built on the narrower, and a third holds the
 * statuses. `getKindName` and `getStatusBadge` look up one entry; the first has a fallback built
 * in, while the second leaves that to its caller.
 */
import {
  CheckCircleIcon,
  ClockCounterClockwiseIcon,
  PaperPlaneTiltIcon,
  ProhibitInsetIcon,
  QueueIcon,
  SpinnerIcon,
  StopCircleIcon,
  type Icon as PhosphorIcon,
} from 'phosphor-react-native';
import { type ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import { ownValue } from '@/base/ownValue';
import type { ColorSchema } from '@/components/rows/getSchemaColor';
import { i18n } from '@/i18n/i18n';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';

// Functions, so that the texts are always those of the current language.

/** The short names of kinds of transactions. Some have none. */
export function StakingTypeNameMap(): Partial<Record<ExtrinsicType, string>> {
  // Kinds may share a text: the three transfers do, and so do the two ways to join a pool. A kind
  // that is left out has no name here, hence the `Partial`, and callers need a fallback.
  const texts = i18n.historyScreen.extrinsicType;
  return {
    [ExtrinsicType.TRANSFER_BALANCE]: texts.transfer,
    [ExtrinsicType.TRANSFER_TOKEN]: texts.transfer,
    [ExtrinsicType.TRANSFER_XCM]: texts.transfer,
    [ExtrinsicType.BRIDGE_RECEIVE]: 'Bridge Received',
    [ExtrinsicType.SEND_NFT]: texts.nft,
    [ExtrinsicType.CROWDLOAN]: texts.crowdloan,
    [ExtrinsicType.STAKING_JOIN_POOL]: texts.stake,
    [ExtrinsicType.JOIN_YIELD_POOL]: texts.stake,
    [ExtrinsicType.STAKING_BOND]: texts.bond,
    [ExtrinsicType.STAKING_LEAVE_POOL]: texts.unstake,
    [ExtrinsicType.STAKING_UNBOND]: texts.unbond,
    [ExtrinsicType.STAKING_WITHDRAW]: texts.withdraw,
    [ExtrinsicType.STAKING_COMPOUNDING]: texts.compounding,
    [ExtrinsicType.STAKING_CLAIM_REWARD]: texts.claimReward,
    [ExtrinsicType.STAKING_CANCEL_UNSTAKE]: texts.cancelUnstake,
    [ExtrinsicType.MINT_VDOT]: texts.mintVDOT,
    [ExtrinsicType.MINT_VMANTA]: texts.mintVMANTA,
    [ExtrinsicType.MINT_LDOT]: texts.mintLDOT,
    [ExtrinsicType.MINT_SDOT]: texts.mintSDOT,
    [ExtrinsicType.MINT_QDOT]: texts.mintQDOT,
    [ExtrinsicType.MINT_STDOT]: texts.mintSTDOT,
    [ExtrinsicType.REDEEM_VDOT]: texts.redeemVDOT,
    [ExtrinsicType.REDEEM_VMANTA]: texts.redeemVMANTA,
    [ExtrinsicType.REDEEM_LDOT]: texts.redeemLDOT,
    [ExtrinsicType.REDEEM_SDOT]: texts.redeemSDOT,
    [ExtrinsicType.REDEEM_QDOT]: texts.redeemQDOT,
    [ExtrinsicType.REDEEM_STDOT]: texts.redeemSTDOT,
    [ExtrinsicType.UNSTAKE_VDOT]: texts.unstakeVDOT,
    [ExtrinsicType.UNSTAKE_VMANTA]: texts.unstakeVMANTA,
    [ExtrinsicType.UNSTAKE_LDOT]: texts.unstakeLDOT,
    [ExtrinsicType.UNSTAKE_SDOT]: texts.unstakeSDOT,
    [ExtrinsicType.UNSTAKE_STDOT]: texts.unstakeSTDOT,
    [ExtrinsicType.UNSTAKE_QDOT]: texts.unstakeQDOT,
    [ExtrinsicType.EVM_EXECUTE]: texts.evmExecute,
    [ExtrinsicType.TOKEN_APPROVE]: texts.tokenApprove,
    [ExtrinsicType.SWAP]: 'Swap',
  };
}

/**
 * Unlike the kinds, these are required in the map below, so `names.transaction` can serve as a
 * fallback without a check. `receive` and `received` give the same text.
 */
type OtherName = 'transaction' | 'submitting' | 'processing' | 'send' | 'receive' | 'received';

/** The names of kinds, and what else a row can be called; `transaction` stands for a kind without a name. */
export const TxTypeNameMap = (): Partial<Record<ExtrinsicType, string>> & Record<OtherName, string> => ({
  ...StakingTypeNameMap(),
  transaction: i18n.historyScreen.title.transaction,
  submitting: i18n.common.submitting,
  processing: i18n.common.processing,
  send: i18n.common.send,
  receive: i18n.cryptoScreen.receive,
  received: i18n.cryptoScreen.receive,
});

/**
 * How a status looks, in a list row or in the details.
 */
export interface StatusBadge {
  /**
   * Colours the status text in the detail rows, which take a schema and not a theme colour.
   */
  schema: ColorSchema;
  icon: PhosphorIcon;
  name: string;
  /**
   * The name of a theme token, not a colour value: it has to be looked up in the current theme.
   */
  color: keyof ThemeTokens;
}

/**
 * The `Record` type makes the map complete: a status added to the enum won't compile until it has
 * a badge here. `pending` is accepted beside the statuses of the enum.
 */
export function HistoryStatusMap(): Record<ExtrinsicStatus | 'pending', StatusBadge> {
  const texts = i18n.historyScreen.extrinsicStatus;
  // Shared by submitting, pending, processing and timeout, which differ in icon or text. `as
  // const` keeps 'gold' a literal; as a mere string it wouldn't fit `ColorSchema`.
  const waiting = { schema: 'gold', color: 'gold-6' } as const;
  return {
    success: { schema: 'success', icon: CheckCircleIcon, name: texts.completed, color: 'colorSuccess' },
    fail: { schema: 'danger', icon: ProhibitInsetIcon, name: texts.failed, color: 'colorError' },
    queued: { schema: 'light', icon: QueueIcon, name: texts.queued, color: 'gray-6' },
    submitting: { ...waiting, icon: PaperPlaneTiltIcon, name: texts.submitting },
    pending: { ...waiting, icon: PaperPlaneTiltIcon, name: texts.pending },
    processing: { ...waiting, icon: SpinnerIcon, name: texts.processing },
    cancelled: { schema: 'gray', icon: StopCircleIcon, name: texts.cancelled, color: 'gray-3' },
    unknown: { schema: 'danger', icon: StopCircleIcon, name: texts.unknown, color: 'gray-6' },
    timeout: { ...waiting, icon: ClockCounterClockwiseIcon, name: texts.timeout },
  };
}

export function getKindName(type: ExtrinsicType): string {
  const names = TxTypeNameMap();
  // For example, 'transfer.xcm' gives the transfer text, while 'staking.pool_withdraw' isn't in
  // the map and gives the `transaction` text.
  return ownValue(names, type) ?? names.transaction;
}

/**
 * The match is exact and the keys are in lower case, so 'SUCCESS' finds nothing. The detail
 * layouts then ask again for the unknown badge.
 */
export const getStatusBadge = (status: string): StatusBadge | undefined => ownValue(HistoryStatusMap(), status);
