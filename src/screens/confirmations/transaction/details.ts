import { ownValue } from '@/base/ownValue';
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import type { AlertBoxProps } from '@/components/alert-box/AlertBox';
import { getNativeTokenUnit, type TokenUnit } from '@/core/chains/getNativeTokenUnit';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import type { InternalTransaction } from '@/core/messages/records/transactions';

export type TransactionDetailRow =
  /** Written as its chain writes addresses. */
  | { type: 'account'; label: string; address: string; chain: string }
  | { type: 'accounts'; label: string; addresses: string[]; text: string }
  | { type: 'chain'; label: string; chain: string }
  | { type: 'text'; label: string; text?: string }
  /** An "amount" is signed, so all its digits are shown; an "estimate" is cut to a readable length. */
  | { type: 'amount' | 'estimate'; label: string; value: string; unit: TokenUnit };

export interface TransactionNotice extends AlertBoxProps {
  description: string;
}

/** What the user reads before signing one of the wallet's own transactions. */
export interface Details {
  /** Otherwise the account that signs is shown above the blocks. */
  isSenderNamed?: boolean;
  /** Each on a panel of its own. */
  blocks: TransactionDetailRow[][];
  /** A plain line of text, or a notice. */
  notes?: (string | TransactionNotice)[];
}

/** What the wallet knows of the things that a transaction names by their slugs. */
export interface KnownRecords {
  chainInfoMap: ChainInfoMap;
  assetRegistry: AssetRegistry;
  poolInfoMap: Record<string, YieldPoolInfo>;
  minAmountPercentMap: Record<string, number>;
}

/** A kind of transaction, with the data that belong to it. */
export type TransactionOf<Type extends InternalTransaction['extrinsicType']> = Extract<
  InternalTransaction,
  { extrinsicType: Type }
>;

/** Leaves out the rows that a transaction doesn't have. */
export const toRows = (...rows: (TransactionDetailRow | false)[]): TransactionDetailRow[] =>
  rows.filter((row) => row !== false);

/** The unit of a chain's own coin. */
export const getCoinUnit = (chain: string, { chainInfoMap, assetRegistry }: KnownRecords): TokenUnit =>
  getNativeTokenUnit(ownValue(chainInfoMap, chain), assetRegistry);

/** Shows 0 where the engine gives no fee. */
export const toFeeRow = (
  label: string,
  fee: InternalTransaction['estimateFee'],
  unit: TokenUnit,
): TransactionDetailRow => ({
  type: 'estimate',
  label,
  value: fee?.value ?? '0',
  // Of a chain that the wallet doesn't know any more: the fee brings its own unit.
  unit: unit.symbol || !fee ? unit : fee,
});
