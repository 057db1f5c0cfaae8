import { useContext } from 'react';
import { store } from '@/core/store/store';
import { getHistoryKey } from './contentRules';
import { getDuePopup } from './dueContent';
import { getRoutePosition, type ShownRoute } from './getRoutePosition';
import { GlobalModalContext } from './GlobalModalContext';
import { openContentLink } from './openContentLink';
import { updatePopupHistoryMap } from './showings';

/** Opens the pop-up that is due for what the user now sees. It counts as shown once one of its buttons was pressed. */
export function useShowAppPopup(): (route: ShownRoute) => void {
  const { setGlobalModal } = useContext(GlobalModalContext);
  return (route) => {
    const popup = getDuePopup(getRoutePosition(route), store.getState());
    if (!popup) return;
    setGlobalModal({
      type: 'popup',
      visible: true,
      title: popup.info.name,
      message: popup.content,
      buttons: popup.buttons,
      onPressBtn: (url) => {
        updatePopupHistoryMap(getHistoryKey(popup));
        openContentLink(url);
      },
    });
  };
}
