import { expect, type Browser } from '@playwright/test';
import { Clock } from './device/Clock.ts';
import { createExpo } from './device/expo.ts';
import { Files } from './device/Files.ts';
import { createNativeModules, INSETS, type FileServer } from './device/nativeModules.ts';
import { createNitro } from './device/nitro.ts';
import { startScripts } from './device/scripts.ts';
import { isControl, labelOf, textsOf, Views } from './device/Views.ts';
import { WebViews } from './device/WebViews.ts';
import { worklets } from './device/worklets.ts';

/** What the scripts leave for native code, and what they find of the network. */
interface Scripts {
  RN$AppRegistry: { runApplication(name: string, parameters: object): void };
  RN$stopSurface(root: number): void;
  fetch(address: unknown): Promise<unknown>;
}

/** Modules of the scripts that native code calls, by the names under which they are registered. */
interface Callables {
  RCTDeviceEventEmitter: { emit(event: string, payload: unknown): void };
  RNCWebViewMessagingModule: { onMessage(message: object): void };
}

/** An Android phone that runs the app's real scripts and, in real web views, its real engine. */
export class Phone {
  /** Errors that the app has reported. */
  readonly errors: string[] = [];
  /** Calls to Expo's native modules, and "frame" for each change of the screen. */
  readonly calls: string[] = [];
  readonly webViews: WebViews;
  /** What web views have posted to the app. */
  private readonly heard: string[] = [];
  private readonly scripts: Scripts;
  private readonly clock = new Clock();
  private readonly views = new Views();
  private readonly server: FileServer;
  private readonly expo = createExpo(this.clock, (call) => this.calls.push(call));
  private readonly callables: { [Name in keyof Callables]?: () => Callables[Name] } = {};
  private readonly measuredTags = new Set<number>();
  private rootTag = 1;

  constructor(browser: Browser, hasOldServer = false) {
    this.server = { isRunning: hasOldServer };
    const files = new Files();
    this.webViews = new WebViews(
      browser,
      files,
      () => this.server.isRunning,
      (message) => {
        this.heard.push(message.nativeEvent.data);
        this.call('RNCWebViewMessagingModule').onMessage(message);
      },
    );
    this.views.onChange = () => {
      this.calls.push('frame');
      this.webViews.follow(this.views.named('RNCWebView'));
      this.tellInsets();
    };
    this.views.onCommand = (view, command, values) => void this.webViews.command(view, command, values);

    const natives: Record<string, unknown> = {
      ...worklets,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: keyof Callables, get: () => never) => (this.callables[name] = get),
      HermesInternal: { hasPromise: () => true, hasES6Class: () => true, getRuntimeProperties: () => ({}) },
      nativeFabricUIManager: this.views.manager,
      // For views of libraries that have not been written for the new renderer.
      RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [], LazyViewManagersEnabled: true }),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {}, Commands: {} }),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({ bubblingEventTypes: {}, directEventTypes: {} }),
      nativeLoggingHook: () => undefined,
      NitroModulesProxy: createNitro(),
      expo: this.expo,
    };
    const modules = createNativeModules({
      clock: this.clock,
      files,
      server: this.server,
      onError: (text) => this.errors.push(text),
    });
    natives['__turboModuleProxy'] = (name: string) => modules[name] ?? null;
    natives['nativeModuleProxy'] = modules;
    this.scripts = startScripts(this.clock, natives) as unknown as Scripts;
    if (this.errors[0]) throw new Error(`The app did not start: ${this.errors[0]}`);
    // The user service says yes to everything; nothing else is reached.
    this.scripts.fetch = async (address: unknown) => {
      if (!String(address).includes('/api/')) throw new TypeError('Network request failed');
      const answer = { success: true, data: {} };
      return { ok: true, status: 200, json: async () => answer, text: async () => JSON.stringify(answer) };
    };
    this.draw();
  }

  /** Waits until these texts are on the screen, each drawn above those before it. */
  async seeLayers(...texts: string[]): Promise<void> {
    const findPlaces = () => {
      const drawn = this.views.named('RCTRawText').map(({ props }) => String(props['text']));
      return texts.map((text) => drawn.findLastIndex((other) => other.includes(text)));
    };
    const isInOrder = (places: number[]) => places.every((place, index) => place > (places[index - 1] ?? -1));
    await expect.poll(() => isInOrder(findPlaces()), { message: texts.join(' < '), intervals: [50] }).toBe(true);
  }

  /** Waits until a text is on the screen. */
  async see(text: string): Promise<void> {
    await expect
      .poll(() => textsOf(this.views.all()), { message: `"${text}" on the screen`, intervals: [50] })
      .toEqual(expect.arrayContaining([expect.stringContaining(text)]));
  }

  /** Waits until a text has left the screen. */
  async miss(text: string): Promise<void> {
    const isThere = () => textsOf(this.views.all()).some((other) => other.includes(text));
    await expect.poll(isThere, { message: `no "${text}" on the screen`, intervals: [50] }).toBe(false);
  }

  /** Presses the newest control whose label holds the text, as soon as it can be pressed. */
  async press(label: string): Promise<void> {
    const find = () => this.views.all().findLast((node) => isControl(node) && labelOf(node).includes(label));
    await expect.poll(() => find() !== undefined, { message: `a control "${label}"`, intervals: [50] }).toBe(true);
    const control = find();
    if (control) this.views.fire(control, 'topClick');
  }

  /** Types into the last fields of the screen, in their order. */
  async type(...texts: string[]): Promise<void> {
    const fields = this.views.named('AndroidTextInput').slice(-texts.length);
    expect(fields).toHaveLength(texts.length);
    fields.forEach((field, index) => {
      this.views.fire(field, 'topFocus');
      this.views.fire(field, 'topChange', { text: texts[index], eventCount: 1 });
    });
    // The form checks what was typed before its button wakes.
    await this.rest(300);
  }

  rest(duration: number): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, duration));
  }

  /** Another font size or language: Android creates the app's window again, and the scripts live on. */
  async changeFontSize(): Promise<void> {
    const old = this.rootTag;
    this.rootTag += 10;
    this.draw();
    // The old window ends only now.
    await this.rest(200);
    this.scripts.RN$stopSurface(old);
    this.views.end(old);
  }

  /** The native views of that name. */
  tagsOf(name: string): number[] {
    return this.views.named(name).map(({ tag }) => tag);
  }

  /** Asks the engine as the app does, or with the address of a page as a site that the user has open. */
  async askEngine(message: string, request: object, origin?: string): Promise<unknown> {
    const id = `phone-${this.heard.length}-${message}`;
    const envelope = JSON.stringify({ id, message, request, origin });
    for (const view of this.views.named('RNCWebView'))
      await this.webViews.command(view, 'injectJavaScript', [`window.postMessage(${envelope})`]);
    const findAnswer = () => this.heard.find((data) => data.includes(JSON.stringify(id)));
    await expect.poll(findAnswer, { message, intervals: [50] }).toBeDefined();
    return (JSON.parse(findAnswer()!) as { response: unknown }).response;
  }

  /** The engine locks the keyring, and the app locks at the return from a visit elsewhere. */
  async lock(): Promise<void> {
    await this.askEngine('pri(keyring.lock)', {});
    this.setAppState('background');
    this.setAppState('active');
  }

  setAppState(state: 'active' | 'background'): void {
    this.emit('appStateDidChange', { app_state: state });
  }

  setNetwork(isConnected: boolean): void {
    this.expo.emit('ExpoNetwork', 'onNetworkStateChanged', { isConnected, isInternetReachable: isConnected });
  }

  openLink(url: string): void {
    this.emit('url', { url });
  }

  /** Of the newest web view: the view itself, and where the app leads it. */
  newestWebView(): { tag: number; source: unknown } {
    const { tag = 0, props = {} } = this.views.named('RNCWebView').at(-1) ?? {};
    return { tag, source: props['newSource'] };
  }

  /** What the newest web view reports, by the event's native name. */
  fireWebView(type: string, event: object): void {
    const view = this.views.named('RNCWebView').at(-1);
    if (view) this.views.fire(view, type, event);
  }

  close(): void {
    this.clock.stop();
    this.webViews.close();
  }

  /** The app's screens wait for the room that the system's bars leave them. */
  private tellInsets(): void {
    for (const view of this.views.named('RNCSafeAreaProvider')) {
      if (this.measuredTags.has(view.tag)) continue;
      this.measuredTags.add(view.tag);
      this.clock.setTimeout(() => this.views.fire(view, 'topInsetsChange', INSETS));
    }
  }

  private draw(): void {
    this.scripts.RN$AppRegistry.runApplication('main', { rootTag: this.rootTag, initialProps: {}, fabric: true });
  }

  private emit(event: string, payload: object): void {
    this.call('RCTDeviceEventEmitter').emit(event, payload);
  }

  private call<Name extends keyof Callables>(name: Name): Callables[Name] {
    const get = this.callables[name];
    if (!get) throw new Error(`The scripts have no ${name}`);
    return get();
  }
}
