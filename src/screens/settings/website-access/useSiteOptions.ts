/*
 * Builds the option list for MoreOptionModal from a site's current state. Each option sends its
 * request and at once closes the sheet or leaves the screen, without waiting for an answer.
 */
import { useNavigation } from '@react-navigation/native';
import { PlugsConnectedIcon, PlugsIcon, ShieldIcon, ShieldSlashIcon, XIcon } from 'phosphor-react-native';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { changeAuthorization, forgetSite, toggleAuthorization } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import type { MoreOption } from './MoreOptionModal';

/** What can be done with a site. Changes to it arrive through the feed of sites; after a failure it stays as it is. */
export function useSiteOptions(site: AuthUrlInfo | undefined, onClose: () => void): MoreOption[] {
  const navigation = useNavigation();
  // Has to stay below the useNavigation call, because hooks must run on every render, with or
  // without a site.
  if (!site) return [];
  const { id, isAllowed } = site;
  // A rejected request is swallowed, so it causes no unhandled rejection and shows no message
  // here.
  const ask = (request: () => Promise<unknown>, next = onClose) => ({
    onPress: () => {
      request().catch(() => undefined);
      next();
    },
  });
  const { forgetSite: forget, disconnectAll, connectAll, block, unblock } = i18n.common;
  // Forgetting the site goes back from the screen instead of calling onClose.
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };

  const connections: MoreOption[] = [
    {
      key: 'disconnectAll',
      name: disconnectAll,
      icon: PlugsIcon,
      backgroundColor: 'gray-3',
      ...ask(() => changeAuthorization(false, id)),
    },
    {
      key: 'connectAll',
      name: connectAll,
      icon: PlugsConnectedIcon,
      backgroundColor: 'green-6',
      ...ask(() => changeAuthorization(true, id)),
    },
  ];
  // An allowed site gets four options: forget, disconnect all, connect all, block. A blocked one
  // gets two: forget and unblock.
  return [
    { key: 'forgetSite', name: forget, icon: XIcon, backgroundColor: 'yellow-6', ...ask(() => forgetSite(id), leave) },
    ...(isAllowed ? connections : []),
    {
      key: 'blockOrUnblock',
      ...(isAllowed
        ? { name: block, icon: ShieldSlashIcon, backgroundColor: 'red-6' }
        : { name: unblock, icon: ShieldIcon, backgroundColor: 'green-6' }),
      ...ask(() => toggleAuthorization(id)),
    },
  ];
}
