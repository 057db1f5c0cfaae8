import { DeleteModal, type DeleteModalProps } from '@/components/confirm-modals/DeleteModal';
import { i18n } from '@/i18n/i18n';

export const ForgetAccountSheet = (props: Omit<DeleteModalProps, 'title' | 'message'>) => (
  <DeleteModal title="Detele this account?" message={i18n.removeAccount.removeAccountMessage} {...props} />
);
