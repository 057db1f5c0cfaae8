import { XCircleIcon } from 'phosphor-react-native';
import { type ComponentType, type ReactNode, useState } from 'react';
import { CODE_EXPIRED, CODE_OUTDATED } from '@/base/errors/signingErrors';
import type { WalletAccount } from '@/base/records/accounts';
import { getButtonIcon } from '@/components/getButtonIcon';
import { AccountSignMode, getSignMode } from '@/core/accounts/signMode';
import { WebviewNotReadyError } from '@/core/messages/errors';
import { explainError } from '@/core/messages/explainError';
import { updateIsDeepLinkConnect } from '@/core/store/slices/settings';
import { store } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { returnToCaller } from '@/platform/links';
import type { PopupNavigation } from '../ConfirmationBody';
import { ConfirmationFooter } from '../parts/ConfirmationFooter';
import { FooterButton } from '../parts/FooterButton';
import { QrApproval } from '../qr-signer/QrApproval';
import type { ApprovalProps } from './ApprovalProps';
import { PasswordApproval } from './PasswordApproval';
import { useDeadline } from './useDeadline';

/** What "Approve" does, by the way in which the account signs. The engine refuses those that can't. */
const approvals: Record<AccountSignMode, ComponentType<ApprovalProps>> = {
  [AccountSignMode.PASSWORD]: PasswordApproval,
  [AccountSignMode.LEDGER]: PasswordApproval,
  [AccountSignMode.READ_ONLY]: PasswordApproval,
  [AccountSignMode.ALL_ACCOUNT]: PasswordApproval,
  [AccountSignMode.UNKNOWN]: PasswordApproval,
  [AccountSignMode.QR]: QrApproval,
};

export interface SignAreaProps {
  account: WalletAccount;
  /** Whoever has asked for a transaction hears what became of it, also when the engine has restarted. */
  isTransaction: boolean;
  /** Sends the approval, with the signature when a cold device has made one. */
  approve: (signature?: string) => Promise<unknown>;
  /** Sends the refusal. */
  cancel: () => Promise<unknown>;
  /** What a cold device is asked to sign, as a code. */
  code: ReactNode;
  canApprove?: boolean;
  /** False while nothing at all can be answered. */
  isReady?: boolean;
  /** Asked once more when the keyring is open; it tells the user why not. */
  checkReadiness?: () => boolean;
  /** After an approval the user goes back to the app whose link brought them here. */
  isReturning?: boolean;
  /** In ms since 1970. */
  txExpirationTime?: number;
  navigation: PopupNavigation;
}

/** The two buttons below everything that needs a signature. */
export function SignArea({
  account,
  isTransaction,
  approve,
  cancel,
  code,
  canApprove = true,
  isReady = true,
  checkReadiness = () => true,
  isReturning = false,
  txExpirationTime,
  navigation,
}: SignAreaProps) {
  const [isBusy, setIsBusy] = useState(false);
  const { isExpired, isPast } = useDeadline(txExpirationTime);
  const mode = getSignMode(account);
  const Approval = approvals[mode];

  const answer = async (send: () => Promise<unknown>) => {
    setIsBusy(true);
    try {
      await send();
    } finally {
      store.dispatch(updateIsDeepLinkConnect(false));
      setIsBusy(false);
    }
  };

  const refuse = () => void answer(cancel).catch(() => null);

  const checkDeadline = (): boolean => {
    if (!isPast()) return true;
    toast.hideAll();
    toast.show('Transaction expired', { type: 'danger' });
    refuse();
    return false;
  };

  const confirm = async (signature?: string): Promise<boolean> => {
    if (!checkReadiness()) {
      setIsBusy(false);
      return false;
    }
    try {
      await answer(async () => {
        await approve(signature);
        if (isReturning && !signature && store.getState().settings.isDeepLinkConnect) returnToCaller();
      });
      return false;
    } catch (error) {
      if (isTransaction && error instanceof WebviewNotReadyError) return false;
      const text = explainError(error as Error, i18n.errorMessage.walletRestarted);
      toast.show(text || 'Failed to approve transaction', { type: 'danger' });
      return [CODE_OUTDATED, CODE_EXPIRED].includes((error as Error).message);
    }
  };

  return (
    <ConfirmationFooter>
      <FooterButton type="secondary" icon={getButtonIcon(XCircleIcon)} disabled={isBusy || !isReady} onPress={refuse}>
        {i18n.common.cancel}
      </FooterButton>
      <Approval
        mode={mode}
        isBusy={isBusy}
        isDisabled={!canApprove || !isReady || isExpired}
        setIsBusy={setIsBusy}
        checkDeadline={checkDeadline}
        approve={confirm}
        code={code}
        navigation={navigation}
      />
    </ConfirmationFooter>
  );
}
