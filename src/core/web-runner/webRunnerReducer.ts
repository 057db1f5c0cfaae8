import { BACKUP_REVISION } from '@/core/messages/records/transport';
import type { RunnerEvent } from './WebRunnerHandler';

export interface RunnerPage {
  /** The web view exists only while there is an address. */
  uri: string | undefined;
  /** A new one for each web view: React may see a "sleep" and the "active" after it in one step. */
  view: number;
}

export const webRunnerReducer =
  (pageAddress: string) =>
  (page: RunnerPage, event: RunnerEvent): RunnerPage => {
    if (event.type === 'active') {
      return { uri: `${pageAddress}&${BACKUP_REVISION}=${event.backupRevision}`, view: page.view + 1 };
    }
    return page.uri === undefined ? page : { ...page, uri: undefined };
  };
