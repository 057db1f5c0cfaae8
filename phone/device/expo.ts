import type { Clock } from './Clock.ts';

type Listener = (...values: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const group = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, group.add(listener));
    return { remove: () => group.delete(listener) };
  }

  removeListener(name: string, listener: Listener) {
    this.listeners.get(name)?.delete(listener);
  }

  removeAllListeners(name: string) {
    this.listeners.delete(name);
  }

  listenerCount(name: string) {
    return this.listeners.get(name)?.size ?? 0;
  }

  emit(name: string, ...values: unknown[]) {
    this.listeners.get(name)?.forEach((listener) => listener(...values));
  }
}

class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

const silentModules = [
  'ExpoAsset',
  'ExpoClipboard',
  'ExpoCrypto',
  'ExpoCryptoAES',
  'ExpoDocumentPicker',
  'ExpoFetchModule',
  'ExpoFontUtils',
  'ExpoImage',
  'ExpoNavigationBar',
  'ExponentImagePicker',
  'ExpoStoreReview',
  'ExpoSystemUI',
  'ExpoWebBrowser',
  'FileSystem',
  'SoftKeyboardModule',
];

/** `note` hears of each call to a native module of Expo, as "Module.method". */
export function createExpo({ later }: Clock, note: (call: string) => void) {
  /** What is not in `known` is a class when its name begins like one, and otherwise a call without an answer. */
  const module = (name: string, known: Record<string, unknown> = {}) =>
    new Proxy(Object.assign(new NativeModule(), known), {
      get(target, key) {
        if (typeof key === 'symbol' || key === 'then' || key in target) return Reflect.get(target, key) as unknown;
        if (/^[A-Z]/.test(key)) return Object.assign(target, { [key]: class extends SharedRef {} })[key];
        return () => {
          note(`${name}.${key}`);
          return later();
        };
      },
    });

  const known = {
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1', applicationId: 'wallet' },
    ExpoDevice: { brand: 'google', modelName: 'Simulated', osVersion: '15', isDevice: true },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoNetwork: { getNetworkStateAsync: () => later({ isConnected: true, isInternetReachable: true }) },
    ExponentConstants: {
      executionEnvironment: 'bare',
      manifest: '{"name":"Wallet","slug":"wallet"}',
      platform: { android: {} },
    },
    ExpoSecureStore: { canUseBiometricAuthentication: () => false },
    ExpoSplashScreen: { hide: () => note('ExpoSplashScreen.hide') },
    ExpoUpdates: { isEnabled: false, isEmbeddedLaunch: true, initialContext: {}, manifestString: undefined },
    NativeModulesProxy: { modulesConstants: {}, exportedMethods: {} },
  };
  const modules = Object.fromEntries([
    ...silentModules.map((name) => [name, module(name)]),
    ...Object.entries(known).map(([name, values]) => [name, module(name, values)]),
  ]) as Record<string, NativeModule>;

  return {
    modules,
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    uuidv4: () => '00000000-0000-4000-8000-000000000000',
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    reloadAppAsync: () => later(),
    /** As native code does when something happens on the phone. */
    emit: (name: string, event: string, payload: object) => modules[name]?.emit(event, payload),
  };
}
