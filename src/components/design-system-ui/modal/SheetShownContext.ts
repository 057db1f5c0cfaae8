import { createContext } from 'react';

/** False in the content of a sheet that is kept, but out of sight: a camera, for one, should rest there. */
export const SheetShownContext = createContext(true);
