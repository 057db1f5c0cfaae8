import type { RunnerEvent } from './WebRunnerHandler';

export interface RunnerPage {
  /** The web view exists only while there is an address. */
  uri: string | undefined;
}

export const webRunnerReducer =
  (pageAddress: string) =>
  (page: RunnerPage, event: RunnerEvent): RunnerPage => {
    if (event.type === 'active') return { uri: pageAddress };
    return page.uri === undefined ? page : { uri: undefined };
  };
