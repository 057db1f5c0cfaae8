import { useState } from 'react';
import { dismissKeyboard } from '@/platform/keyboard';

/** In ms: the keyboard is on its way out by then. */
const DETAILS_DELAY = 100;

/** The sheet with the details of one row, above its list. */
export function useTargetDetails<Target>() {
  const [detailItem, setDetailItem] = useState<Target>();
  const [detailModalVisible, setVisible] = useState(false);
  const showDetails = (target: Target) => {
    dismissKeyboard();
    setDetailItem(target);
    setTimeout(() => setVisible(true), DETAILS_DELAY);
  };
  return { detailItem, detailModalVisible, setVisible, showDetails };
}
