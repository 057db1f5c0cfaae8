import { createContext } from 'react';

/** False in a layer that is covered, or part of a covered one: a camera, for example, should pause there. */
export const InFrontContext = createContext(true);
