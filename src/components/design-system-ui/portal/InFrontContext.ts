import { createContext } from 'react';

/** False in a layer that is covered, or stands in a covered one: a camera, for one, should rest there. */
export const InFrontContext = createContext(true);
