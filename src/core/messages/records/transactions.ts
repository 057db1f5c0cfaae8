/** Amounts are integer texts in the smallest unit of their token. Chains and tokens are named by slug. */
import type { StakingType } from '@/base/enums/earning';
import type { BasicTxWarningCode } from '@/base/enums/errorTypes';
import type { ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import type { AmountData } from './balances';
import type { NominationPoolInfo, UnstakingInfo } from './earning';
import type { NftItem } from './nfts';
import type { SwapTxData } from './swap';

export interface TransactionErrorRecord {
  /** Screens show it word for word, and know some of the texts. */
  message: string;
  name?: string;
  code?: number;
}

export interface TransactionWarning {
  message: string;
  warningType?: BasicTxWarningCode;
}

/**
 * The answer to every request that makes a transaction, after the user's decision.
 * It was accepted when there is an `id` and both lists are empty; it never comes with neither id, errors nor warnings.
 */
export interface TransactionResponse {
  /** Key of the transaction's record and `transactionId` of its history entry. */
  id?: string;
  errors: TransactionErrorRecord[];
  warnings: TransactionWarning[];
  /** Needed beside an insufficient-balance error. */
  estimateFee?: AmountData;
  extrinsicHash?: string;
  status?: ExtrinsicStatus;
}

/** A contract call; `abi` holds JSON ABI entries. */
export interface ContractCall {
  method: string;
  args: string[];
  abi: unknown[];
}

export interface TransferRequest {
  from: string;
  /** The source chain, twice. */
  networkKey: string;
  chain: string;
  to: string;
  tokenSlug: string;
  value: string;
  transferAll: boolean;
  isHalvernTransfer?: boolean;
  customContract?: ContractCall;
}

export interface CrossChainTransferRequest {
  originNetworkKey: string;
  destinationNetworkKey: string;
  from: string;
  to: string;
  tokenSlug: string;
  value: string;
  transferAll: boolean;
}

export interface MaxTransferableRequest {
  address: string;
  networkKey: string;
  token: string;
  isXcmTransfer: boolean;
  destChain: string;
}

type LiquidToken = 'vdot' | 'vmanta' | 'ldot' | 'sdot' | 'qdot' | 'stdot';
export type MintType = Extract<ExtrinsicType, `earn.mint_${LiquidToken}`>;
export type RedeemType = Extract<ExtrinsicType, `earn.redeem_${LiquidToken}`>;
export type UnstakeType = Extract<ExtrinsicType, `earn.unstake_${LiquidToken}`>;

export interface TransferTxData {
  from: string;
  /** May be "". */
  to: string;
  /** With `transferAll` what is really sent. */
  value: string;
  tokenSlug: string;
  transferAll?: boolean;
  customContract?: ContractCall;
}

export interface CrossChainTransferTxData extends TransferTxData {
  destinationNetworkKey: string;
}

export interface NftTxData {
  senderAddress: string;
  recipientAddress: string;
  nftItemName?: string;
  nftItem?: Pick<NftItem, 'name' | 'collectionId' | 'id'>;
}

export interface BondTxData {
  amount: string;
  type: StakingType;
  selectedValidators: { address: string }[];
}

export interface StakeAmountTxData {
  amount: string;
}

export interface JoinPoolTxData extends StakeAmountTxData {
  selectedPool?: Pick<NominationPoolInfo, 'id' | 'name'>;
}

export interface WithdrawTxData {
  slug: string;
  unstakingInfo: Pick<UnstakingInfo, 'chain' | 'claimable'>;
}

export interface ClaimRewardTxData {
  slug: string;
  unclaimedReward?: string;
  bondReward: boolean;
}

export interface CancelUnstakeTxData {
  selectedUnstaking: Pick<UnstakingInfo, 'chain' | 'claimable'>;
  /** The stake comes back without validators. */
  needsTargets?: boolean;
}

export interface MintTxData {
  amount: string;
  /** Never 0. */
  exchangeRate: number;
  inputTokenSlug: string;
  derivativeTokenSlug?: string;
  feeTokenSlug: string;
}

export interface LeavePoolTxData {
  amount: string;
  slug: string;
}

export interface TokenApproveTxData {
  inputTokenSlug: string;
  /** The asset whose contract may spend the token. */
  spenderTokenSlug: string;
}

interface TxDataByType {
  'transfer.balance': TransferTxData;
  'transfer.token': TransferTxData;
  'transfer.xcm': CrossChainTransferTxData;
  send_nft: NftTxData;
  'staking.bond': BondTxData;
  'staking.join_pool': JoinPoolTxData;
  'staking.unbond': StakeAmountTxData;
  'staking.leave_pool': StakeAmountTxData;
  'staking.withdraw': WithdrawTxData;
  'staking.claim_reward': ClaimRewardTxData;
  'staking.cancel_unstake': CancelUnstakeTxData;
  'evm.token_approve': TokenApproveTxData;
  swap: SwapTxData;
}

type TxDataOf<Type extends ExtrinsicType> = Type extends keyof TxDataByType
  ? TxDataByType[Type]
  : Type extends MintType
    ? MintTxData
    : Type extends RedeemType | UnstakeType
      ? LeavePoolTxData
      : unknown;

/** The data that belong to each kind of transaction; testing `extrinsicType` narrows the type of `data`. */
export type TypedTxData = { [Type in ExtrinsicType]: { extrinsicType: Type; data: TxDataOf<Type> } }[ExtrinsicType];

/** A transaction that waits for its signature, kept under the id of its confirmation. */
export type InternalTransaction = TypedTxData & {
  chain: string;
  address: string;
  /** `tooHigh`: gas is in high demand, so the estimate is less accurate. */
  estimateFee?: AmountData & { tooHigh?: boolean };
};

export type InternalTransactionMap = Record<string, InternalTransaction>;
