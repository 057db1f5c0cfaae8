import { useState } from 'react';
import { createConfirmation } from './createConfirmation';

/** Asks before a step that can't be undone; the result fits the props of `DeleteModal`. */
export function useConfirmModal(onComplete: () => void) {
  const [visible, show] = useState(false);
  const [confirmation] = useState(() => createConfirmation(show));
  return {
    visible,
    setVisible: confirmation.setVisible,
    onPress: confirmation.ask,
    onCompleteModal: () => confirmation.confirm(onComplete),
    onCancelModal: confirmation.decline,
  };
}
