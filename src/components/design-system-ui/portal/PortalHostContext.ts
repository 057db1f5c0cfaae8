import { createContext } from 'react';

/** The host above all screens, and beneath the lock and the popup of waiting requests. */
export const SCREENS_HOST = 'SimpleModalHost';

/** Where portals draw: in the layer that contains them. */
export const PortalHostContext = createContext(SCREENS_HOST);
