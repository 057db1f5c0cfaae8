import type { TransactionStatusInfo } from '@/core/transactions/useTransactionStatus';

/**
 * Tokens of Ethereum take several transactions: the bridge has to be approved to take them, on some tokens after the
 * old approval was set back to 0. Everything else goes in one and stays "idle".
 */
export type BridgeApprovalState = 'idle' | 'resetting' | 'reset_approved' | 'approving' | 'approved' | 'depositing';

export interface BridgeSteps {
  approval: BridgeApprovalState;
  /** Of the last reset or approval, and of the last transaction of any kind. */
  approvalId?: string;
  lastId?: string;
  /** The most that the bridge may take, in the token's smallest unit. */
  approvedAmount: string;
  /** The approval was seen in a block. */
  isConfirmed: boolean;
  isDone: boolean;
  /** What the user was told already. */
  told: readonly string[];
}

export const firstSteps: BridgeSteps = {
  approval: 'idle',
  approvedAmount: '0',
  isConfirmed: false,
  isDone: false,
  told: [],
};

export type BridgeEvent =
  /** An approval or deposit of a token is on its way to the engine. */
  | { type: 'pressed'; needsReset: boolean }
  /** The engine has sent the transaction. `step` is the one that the press led to. */
  | { type: 'answered'; step: BridgeApprovalState; id: string; amount: string }
  /** The request has failed. `isAllowanceMissing`: the bridge may not take that much. */
  | { type: 'failed'; isAllowanceMissing: boolean }
  | { type: 'statusSeen'; news: StatusNews }
  /** In the token's smallest unit; a text that is not an amount counts as none. */
  | { type: 'amountChanged'; amount: string }
  /** Another token or sender was picked: the earlier approvals don't apply to it. */
  | { type: 'routeChanged' };

/** Where a press leads. */
export function getNextStep(approval: BridgeApprovalState, needsReset: boolean): BridgeApprovalState {
  if (approval === 'idle') return needsReset ? 'resetting' : 'approving';
  if (approval === 'reset_approved') return 'approving';
  return approval === 'approved' ? 'depositing' : approval;
}

const isWhole = (text: string): boolean => /^\d+$/.test(text);

export function changeSteps(steps: BridgeSteps, event: BridgeEvent): BridgeSteps {
  switch (event.type) {
    case 'pressed':
      return { ...steps, approval: getNextStep(steps.approval, event.needsReset) };
    case 'answered': {
      const { step, id, amount } = event;
      if (step === 'resetting') return { ...steps, approval: 'reset_approved', approvalId: id, lastId: id };
      if (step === 'approving')
        return {
          ...steps,
          approval: 'approved',
          approvalId: id,
          lastId: id,
          approvedAmount: amount,
          isConfirmed: false,
        };
      return { ...steps, lastId: id, isDone: true };
    }
    case 'failed':
      return event.isAllowanceMissing ? firstSteps : { ...steps, isConfirmed: false, isDone: false };
    case 'statusSeen': {
      const { key, outcome, kind } = event.news;
      const told = [...steps.told, key];
      if (outcome === 'fail') return { ...firstSteps, told };
      return { ...steps, told, isConfirmed: steps.isConfirmed || (kind === 'approval' && outcome === 'success') };
    }
    case 'amountChanged': {
      const { approval, approvedAmount } = steps;
      const isApproved = approval === 'approved' || approval === 'depositing';
      const isMore = isWhole(event.amount) && BigInt(event.amount) > BigInt(approvedAmount);
      return isApproved && isMore ? firstSteps : steps;
    }
    default: // Another route.
      return firstSteps;
  }
}

type WatchedKind = 'reset' | 'approval' | 'deposit';
type Outcome = 'processing' | 'success' | 'fail';
interface Notice {
  type: 'info' | 'success' | 'danger';
  text: string;
}

const notices: Record<WatchedKind, Partial<Record<Outcome, Notice>>> = {
  reset: {
    processing: { type: 'info', text: 'Reset approval transaction is being processed...' },
    success: { type: 'success', text: 'Reset approval confirmed!' },
    fail: { type: 'danger', text: 'Reset approval failed. Please try again.' },
  },
  approval: {
    processing: { type: 'info', text: 'Approval transaction is being processed...' },
    success: { type: 'success', text: 'Token approval confirmed!' },
    fail: { type: 'danger', text: 'Approval transaction failed. Please try again.' },
  },
  deposit: { fail: { type: 'danger', text: 'Transfer failed. Please try again.' } },
};

function getWatchedKind({ approval, approvalId, lastId }: BridgeSteps): WatchedKind | null {
  if (!lastId) return null;
  if (lastId !== approvalId) return approval === 'depositing' ? 'deposit' : null;
  if (approval === 'reset_approved') return 'reset';
  return approval === 'approved' ? 'approval' : null;
}

function getOutcome(kind: WatchedKind, status: TransactionStatusInfo['status']): Outcome | null {
  if (status === 'processing' || status === 'success' || status === 'fail') return status;
  // A deposit with an unknown outcome may still arrive, and would be paid twice. Approvals can be made again.
  const isLost = status === 'timeout' || status === 'cancelled' || status === 'unknown';
  return isLost && kind !== 'deposit' ? 'fail' : null;
}

/** Something about a transaction that the user has not been told yet. */
export interface StatusNews {
  key: string;
  kind: WatchedKind;
  outcome: Outcome;
  notice: Notice;
}

export function readStatus(
  steps: BridgeSteps,
  { internalId, status }: Pick<TransactionStatusInfo, 'internalId' | 'status'>,
): StatusNews | null {
  const kind = internalId === steps.lastId ? getWatchedKind(steps) : null;
  const outcome = kind && getOutcome(kind, status);
  const notice = outcome && notices[kind][outcome];
  if (!notice) return null;
  const key = `${kind}-${outcome}-${internalId}`;
  return steps.told.includes(key) ? null : { key, kind, outcome, notice };
}
