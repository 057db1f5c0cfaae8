import type { PageState } from './types';

/** From the agent in the page to the app. */
export type FrameMessage = { frame: PageState } & (
  | { type: 'started' }
  | { type: 'progress'; progress: number }
  | { type: 'ended' }
  | { type: 'message'; data: string }
  /** The page wants to go there and waits for the app's "go". */
  | { type: 'navigate'; url: string }
);

/** From the app to the agent. */
export type FrameOrder =
  | { order: 'run'; script: string }
  | { order: 'go'; url: string }
  | { order: 'reload' | 'back' | 'forward' | 'stop' };
