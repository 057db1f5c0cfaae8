/*
 * Hosts the engine's page in a web view of no height and ties it to webRunnerHandler, which
 * decides when the page is shown, renewed or put to sleep. The component hands the handler its
 * ref, state, emitter and dispatch; the handler dispatches events, the reducer turns them into an
 * address and a view number, and the web view reports messages, failures and ended processes back.
 * A side task moves the data of old Android installations.
 */
import type EventEmitter from 'eventemitter3';
import { useEffect, useReducer, useRef, type RefObject } from 'react';
import { View } from 'react-native';
import { isDevMode } from '@/base/settings';
import { kvStore } from '@/core/kvStore';
import { platformName } from '@/platform/platform-name';
import { WebView } from '@/platform/web-view';
import { originOf } from '@/platform/web-view/originOf';
import type { WebViewRef } from '@/platform/web-view/types';
import { backupStorageData } from './backup';
import { startValues, webRunnerHandler } from './host';
import { captureStorageScript, getJsInjectContent } from './pageScripts';
import { ANDROID_MOVED_KEY } from './startValues';
import type { WebRunnerState } from './WebRunnerContext';
import { webRunnerReducer } from './webRunnerReducer';

interface WebRunnerProps {
  webRunnerRef: RefObject<WebViewRef | null>;
  webRunnerState: WebRunnerState;
  webRunnerEventEmitter: EventEmitter;
  isReady: boolean;
  setUpdateComplete: (isComplete: boolean) => void;
}

const reducer = webRunnerReducer(startValues.pageAddress);
/**
 * The slash closes the host and port: without it a base address with port 80 would also let port
 * 8080 through.
 */
const isOwnPage = (url: string) => url.startsWith(`${startValues.baseAddress}/`);
const ownOrigin = originOf(startValues.baseAddress);

/**
 * An old Android installation keeps the engine's data at the package's file address. Once it is backed up, the next
 * start loads the page from the file server, which finds nothing and asks for the backup.
 */
function useAndroidMove(isReady: boolean, setUpdateComplete: (isComplete: boolean) => void) {
  useEffect(() => {
    if (platformName !== 'android' || startValues.isMoved) return;
    // An empty store has nothing to back up, so the move counts as done at once, without waiting
    // for the engine.
    if (startValues.isStoreEmpty) {
      kvStore.set(ANDROID_MOVED_KEY, true);
    } else if (isReady) {
      // The key is set only when the backup calls back. If the app ends before that, the move is
      // not marked as done.
      backupStorageData(true, false, () => {
        kvStore.set(ANDROID_MOVED_KEY, true);
        setUpdateComplete(true);
      });
    }
  }, [isReady, setUpdateComplete]);
}

/** The engine's page, in a web view that nobody sees. */
export function WebRunner(props: WebRunnerProps) {
  const { webRunnerRef, webRunnerState, webRunnerEventEmitter, isReady, setUpdateComplete } = props;
  // Until the first event brings a uri, no web view is drawn. The view number is its key, so a new
  // number mounts a new web view even for the same address.
  const [{ uri, view }, dispatch] = useReducer(reducer, { uri: undefined, view: 0 });
  // A ref, because it must outlive the web views that are replaced and needs no drawing when it
  // changes.
  const hasHadHttpError = useRef(false);

  useEffect(() => {
    // The handler lives outside React and can dispatch only once it has been given these.
    webRunnerHandler.show({
      webRef: webRunnerRef,
      runnerState: webRunnerState,
      eventEmitter: webRunnerEventEmitter,
      dispatch,
    });
  }, [webRunnerRef, webRunnerState, webRunnerEventEmitter]);

  useAndroidMove(isReady, setUpdateComplete);

  // Runs at the start of a load and at each progress report, so the script can be injected several
  // times during one load.
  const capture = () => webRunnerRef.current?.injectJavaScript(captureStorageScript);

  const onHttpError = () => {
    // Only once: an address that keeps failing would otherwise get new web views without end.
    if (hasHadHttpError.current) return;
    hasHadHttpError.current = true;
    webRunnerHandler.renew();
  };

  return (
    <View style={{ height: 0 }}>
      {uri !== undefined && (
        <WebView
          key={view}
          ref={webRunnerRef}
          source={{ uri }}
          injectedJavaScript={getJsInjectContent()}
          onLoadStart={capture}
          onLoadProgress={capture}
          onMessage={(message) => message.origin === ownOrigin && webRunnerHandler.onRunnerMessage(message)}
          onShouldStartLoad={({ url }) => isOwnPage(url)}
          onError={() => webRunnerHandler.onLoadError()}
          onHttpError={onHttpError}
          onProcessEnded={() => webRunnerHandler.onProcessEnded()}
          debuggingEnabled={isDevMode}
          allowFileAccess={!startValues.usesServer}
        />
      )}
    </View>
  );
}
