import type { Clock } from './Clock.ts';
import type { Files } from './Files.ts';

type Module = Record<string, unknown>;
type Callback = (...values: unknown[]) => void;

const ignore = () => undefined;
const SCREEN = { width: 1080, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 };
export const INSETS = {
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
  frame: { x: 0, y: 0, width: 411, height: 914 },
};

/** Has the known members; all others do nothing. */
const module = (known: Module = {}): Module =>
  new Proxy(known, {
    get: (target, name) =>
      typeof name === 'symbol' || name === 'then' || name in target ? target[name as string] : ignore,
  });

const constants = (values: Module, more: Module = {}) => module({ getConstants: () => values, ...more });

/** Known to be there, but nothing that they do matters here. */
const silentModules = [
  'BlobModule',
  'DeviceEventManager',
  'DialogManagerAndroid',
  'HeadlessJsTaskSupport',
  'ImageLoader',
  'KeyboardObserver',
  'ModalManager',
  'NativeAnimatedModule',
  'NativeDOMCxx',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
  'NativePerformanceObserverCxx',
  'Networking',
  'PermissionsAndroid',
  'ReanimatedModule',
  'RNCWebViewModule',
  'RNGestureHandlerModule',
  'RNShare',
  'RNSModule',
  'SoundManager',
  'StatusBarManager',
  'UIManager',
  'Vibration',
  'WebSocketModule',
  'WorkletsModule',
];

export interface FileServer {
  isRunning: boolean;
}

interface Parts {
  clock: Clock;
  files: Files;
  server: FileServer;
  onError: (text: string) => void;
}

/** The native modules of React Native and of the libraries that are built like them, by name. */
export function createNativeModules({ clock, files, server, onError }: Parts): Record<string, Module> {
  const { later } = clock;
  const texts = new Map<string, string>();
  const answer = (callback: Callback, ...values: unknown[]) => void clock.setTimeout(() => callback(...values), 1);
  const change = async (work: () => void) => {
    await later();
    work();
  };

  return {
    ...Object.fromEntries(silentModules.map((name) => [name, constants({})])),
    AccessibilityInfo: module({
      isReduceMotionEnabled: (callback: Callback) => callback(false),
      isTouchExplorationEnabled: (callback: Callback) => callback(false),
      isAccessibilityServiceEnabled: (callback: Callback) => callback(false),
    }),
    Appearance: module({ getColorScheme: () => 'dark' }),
    // The scripts start a moment before the app is in front.
    AppState: constants(
      { initialAppState: 'background' },
      { getCurrentAppState: (callback: Callback) => answer(callback, { app_state: 'active' }) },
    ),
    DeviceInfo: constants({
      Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
      isEdgeToEdge: true,
    }),
    ExceptionsManager: module({
      reportException: ({ message, stack }: { message: string; stack: { methodName: string }[] }) =>
        onError([message.slice(0, 500), ...stack.slice(0, 9).map(({ methodName }) => methodName)].join('\n  ')),
    }),
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    IntentAndroid: module({ getInitialURL: () => later(null), openURL: () => later(true) }),
    NativeIdleCallbacksCxx: module({
      requestIdleCallback: (run: Callback) =>
        clock.setTimeout(() => run({ didTimeout: false, timeRemaining: () => 40 }), 1),
      cancelIdleCallback: clock.clear,
    }),
    NativeMicrotasksCxx: module({ queueMicrotask }),
    NativePerformanceCxx: module({ now: () => performance.now(), getEntries: () => [] }),
    NativeReactNativeFeatureFlagsCxx: {
      enableBridgelessArchitecture: () => true,
      useFabricInterop: () => true,
    },
    NitroModules: module(),
    PlatformConstants: constants({
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 88, patch: 2, prerelease: null },
      Version: 35,
      Release: '15',
      Model: 'Simulated',
      uiMode: 'normal',
    }),
    ReactNativeFs: module({
      getConstants: () => files.constants,
      exists: (path: string) => later(files.exists(path)),
      mkdir: (path: string) => change(() => files.makeFolder(path)),
      readDirAssets: (path: string) => later(files.listPackage(path)),
      readFileAssets: (path: string) => later(files.readPackage(path)),
      copyFileAssets: (from: string, to: string) => change(() => files.write(to, { copyOf: from })),
      moveFile: (from: string, to: string) => change(() => files.move(from, to)),
      unlink: (path: string) => change(() => files.delete(path)),
      writeFile: (path: string, text: string) => change(() => files.write(path, { text })),
      readFile: (path: string) => later(files.read(path)),
    }),
    ReactNativeStaticServer: constants(
      { CRASHED: 'CRASHED', LAUNCHED: 'LAUNCHED', TERMINATED: 'TERMINATED' },
      {
        onServerEvent: () => ({ remove: ignore }),
        start: () =>
          change(() => {
            if (server.isRunning) throw new Error('Server #1 crashed: Another Server instance is active');
            server.isRunning = true;
          }),
        stop: () => change(() => (server.isRunning = false)),
      },
    ),
    RNCAsyncStorage: module({
      multiGet: (keys: string[], callback: Callback) =>
        answer(
          callback,
          null,
          keys.map((key) => [key, texts.get(key) ?? null]),
        ),
      multiSet: (entries: [string, string][], callback: Callback) => {
        entries.forEach(([key, text]) => texts.set(key, text));
        answer(callback, null);
      },
      multiRemove: (keys: string[], callback: Callback) => {
        keys.forEach((key) => texts.delete(key));
        answer(callback, null);
      },
      getAllKeys: (callback: Callback) => answer(callback, null, [...texts.keys()]),
    }),
    RNCSafeAreaContext: constants({ initialWindowMetrics: INSETS }),
    RNViewShot: module({ captureScreen: () => later('file:///cache/screen.jpg') }),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  };
}
