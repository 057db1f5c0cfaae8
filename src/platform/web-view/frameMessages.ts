import type { PageState } from './types';

/** How the browser came to a page. */
export type Arrival = 'push' | 'replace' | 'reload' | 'traverse';

/** From the agent in the page to the app. */
export type FrameMessage = { frame: Pick<PageState, 'url' | 'title'> } & (
  | { type: 'started'; arrival: Arrival }
  /** The page has changed its own address. */
  | { type: 'moved'; arrival: Arrival }
  | { type: 'progress'; progress: number }
  | { type: 'ended' }
  /** Its text follows in a line of its own. */
  | { type: 'message' }
  /** The page wants to go there: the app decides. */
  | { type: 'navigate'; url: string; arrival: Arrival }
  /** The page wants to open a window. */
  | { type: 'open'; url: string }
  | { type: 'touched' }
);

/** From the app to the agent. */
export type FrameOrder =
  /** Its script follows in a line of its own. */
  | { order: 'run' }
  /** With what now has to run before the pages' own scripts. */
  | { order: 'reload'; firstScript: string }
  | { order: 'stop' };
