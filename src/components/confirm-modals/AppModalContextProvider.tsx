import { useEffect, useState, type ReactNode } from 'react';
import { AppModalContext, type ConfirmModalInfo } from '@/core/confirm-modal/AppModalContext';
import { ConfirmModal } from './ConfirmModal';

/** In ms: until then the closing sheet still shows its texts. */
const CLEAR_DELAY = 300;

export function AppModalContextProvider({ children }: { children: ReactNode }) {
  const [info, setInfo] = useState<ConfirmModalInfo>({});
  const { visible = false, title = '', message = '' } = info;

  useEffect(() => {
    if (visible) return undefined;
    // A new question within that time ends the timer, and keeps its texts.
    const timer = setTimeout(() => setInfo({}), CLEAR_DELAY);
    return () => clearTimeout(timer);
  }, [visible]);

  const hideConfirmModal = () => setInfo((shown) => ({ ...shown, visible: false }));
  return (
    <AppModalContext value={{ setConfirmModal: setInfo, hideConfirmModal }}>
      {children}
      <ConfirmModal
        {...info}
        visible={visible}
        title={title}
        message={message}
        onCancelModal={info.onCancelModal ?? hideConfirmModal}
      />
    </AppModalContext>
  );
}
