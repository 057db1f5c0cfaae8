import type { TransactionStatusInfo } from '@/core/transactions/useTransactionStatus';
import type { BridgeSteps } from './bridgeSteps';

export interface BridgeButtonState extends Pick<BridgeSteps, 'approval' | 'isConfirmed'> {
  /** The token has to be approved first. */
  isErc20: boolean;
  needsReset: boolean;
  isBusy: boolean;
  /** Of the transaction that is followed. */
  status: TransactionStatusInfo['status'];
  /** The destination's. */
  buttonText: string;
}

function getBusyLabel({ approval, isErc20 }: BridgeButtonState): string {
  if (approval === 'resetting') return 'Resetting Approval...';
  return isErc20 && approval === 'approving' ? 'Approving Token...' : 'Transferring...';
}

function getLabel(state: BridgeButtonState): string {
  const { approval, isConfirmed, isErc20, needsReset, isBusy, status, buttonText } = state;
  if (isBusy) return getBusyLabel(state);
  if (!isErc20) return buttonText;
  switch (approval) {
    case 'idle':
      return needsReset ? 'Reset Approval' : 'Approve Token';
    case 'resetting':
      return 'Reset Approval';
    case 'reset_approved':
      if (status === 'processing') return 'Processing Reset...';
      return status === 'success' ? 'Approve Token' : 'Waiting for Reset...';
    case 'approving':
      return 'Approve Token';
    case 'approved':
      if (status === 'processing') return 'Processing Approval...';
      return status === 'success' || isConfirmed ? buttonText : 'Waiting for Approval...';
    default: // Depositing.
      return buttonText;
  }
}

/** The main button, as far as the steps decide about it. */
export function getBridgeButton(state: BridgeButtonState) {
  const { approval, isBusy, status } = state;
  const isWaiting = approval === 'approved' || approval === 'reset_approved';
  return {
    label: getLabel(state),
    isLoading: isBusy || (isWaiting && status === 'processing'),
    canPress: !isBusy && (!isWaiting || status === 'success'),
  };
}
