import { useUnlockModal } from '@/core/lock/useUnlockModal';
import type { ApprovalProps } from './ApprovalProps';
import { ApproveButton } from './ApproveButton';

/** Asks for the master password while the keyring is locked; the engine signs with the open one. */
export function PasswordApproval({ setIsBusy, checkDeadline, approve, navigation, ...button }: ApprovalProps) {
  const { onPress } = useUnlockModal(navigation, setIsBusy);
  const start = () => {
    if (!checkDeadline()) return;
    setIsBusy(true);
    void onPress(() => approve())();
  };
  return <ApproveButton {...button} onPress={start} />;
}
