import type EventEmitter from 'eventemitter3';
import { createContext, type RefObject } from 'react';
import type { WebViewRef } from '@/platform/web-view/types';

/** What the engine's page reports about itself; one shared record that only the host writes. */
export interface WebRunnerState {
  status: string;
  url: string;
  version: string;
  userAgent: string;
}

export interface WebRunnerContextValue {
  webState: WebRunnerState;
  webRef: RefObject<WebViewRef | null>;
  isReady: boolean;
  eventEmitter: EventEmitter;
  reload: () => void;
  isNetConnected: boolean;
  isUpdateComplete: boolean;
  setUpdateComplete: (isComplete: boolean) => void;
}

/** A screen drawn outside the provider sees an empty record and nothing else. */
export const WebRunnerContext = createContext<
  Partial<Omit<WebRunnerContextValue, 'webState'>> & { webState: Partial<WebRunnerState> }
>({ webState: {} });
