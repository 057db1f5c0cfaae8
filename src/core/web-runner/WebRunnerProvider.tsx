import EventEmitter from 'eventemitter3';
import { useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { setupWebview } from '@/core/messages/client';
import type { WebViewRef } from '@/platform/web-view/types';
import { webRunnerHandler } from './host';
import { watchReachability } from './watchReachability';
import { WebRunner } from './WebRunner';
import { WebRunnerContext, type WebRunnerState } from './WebRunnerContext';

// These live as long as the process, whatever happens to the component.
const eventEmitter = new EventEmitter();
const webState: WebRunnerState = { status: 'init', url: '', version: 'unknown', userAgent: '' };
let wasReady = false;
let wasReachable = true;

const reload = () => webRunnerHandler.reload();

function useRunnerReadiness(): boolean {
  const [isReady, setIsReady] = useState(wasReady);
  useEffect(() => {
    const onStatus = (status: string) => {
      wasReady = status === 'crypto_ready';
      setIsReady(wasReady);
    };
    eventEmitter.on('update-status', onStatus);
    return () => void eventEmitter.off('update-status', onStatus);
  }, []);
  return isReady;
}

/**
 * Connections that died with the network come back only with the page. Those that Android has cut during a visit to
 * another app are made again by the page itself: it need not wait until it would try the next time.
 */
function useReachability(webRef: RefObject<WebViewRef | null>): boolean {
  const [isNetConnected, setIsNetConnected] = useState(wasReachable);
  useEffect(
    () =>
      watchReachability((isReachable) => {
        if (!wasReachable && isReachable) reload();
        else if (isReachable) webRef.current?.injectJavaScript("dispatchEvent(new Event('online')); true;");
        wasReachable = isReachable;
        setIsNetConnected(isReachable);
      }),
    [webRef],
  );
  return isNetConnected;
}

/** Hosts the engine and reports its state to the screens. */
export function WebRunnerProvider({ children }: { children: ReactNode }) {
  const webRef = useRef<WebViewRef>(null);
  const [isUpdateComplete, setUpdateComplete] = useState(false);

  // Before the listeners below: the client's own status must be right when others hear of a change.
  useEffect(() => setupWebview(webRef, eventEmitter), []);
  const isReady = useRunnerReadiness();
  const isNetConnected = useReachability(webRef);

  return (
    <WebRunnerContext
      value={{ webState, webRef, isReady, eventEmitter, reload, isNetConnected, isUpdateComplete, setUpdateComplete }}
    >
      <WebRunner
        webRunnerRef={webRef}
        webRunnerState={webState}
        webRunnerEventEmitter={eventEmitter}
        isReady={isReady}
        setUpdateComplete={setUpdateComplete}
      />
      {children}
    </WebRunnerContext>
  );
}
