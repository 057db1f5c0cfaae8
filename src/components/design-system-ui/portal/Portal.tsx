import { useContext, useId, useLayoutEffect, type ReactNode } from 'react';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { InFrontContext } from './InFrontContext';
import { PortalHostContext } from './PortalHostContext';
import { portalStore } from './portalStore';

interface PortalProps {
  /** The back button comes here while nothing lies above. */
  onBack: () => void;
  children: ReactNode;
}

/**
 * Covers its host, and the portals that came before. The children see the contexts of the host, not those of the place
 * where the portal is used.
 */
export function Portal({ onBack, children }: PortalProps) {
  const id = useId();
  const hostName = useContext(PortalHostContext);
  useLayoutEffect(() => portalStore.set(hostName, id, <Content onBack={onBack}>{children}</Content>));
  useLayoutEffect(() => () => portalStore.remove(hostName, id), [hostName, id]);
  return null;
}

/** It listens from where it is drawn, so it is asked before the screens, which listen again when the lock goes. */
function Content({ onBack, children }: PortalProps) {
  useBackButton(useContext(InFrontContext), () => {
    onBack();
    return true;
  });
  return children;
}
