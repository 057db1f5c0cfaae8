import { ActionHeader } from './ActionHeader';
import { QlModal } from './QlModal';

export const Modal = { QLModal: QlModal, ActionHeader };
