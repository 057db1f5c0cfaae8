import type { BiometryMode } from './biometrics/types';

/** The device that the browser build pretends to have, as journeys steer and see it. */
export interface BrowserDevice {
  setBiometry(mode: BiometryMode): void;
  setAppState(state: 'active' | 'background'): void;
  setNetwork(reachable: boolean): void;
  /** A link that arrives from outside while the app runs. */
  openLink(url: string): void;
  /** For the routes to which no control leads. */
  openRoute(name: string, params?: object): void;
  /** The keychain lives in memory: to carry it over a reload, export it and give it to `deviceAtStart`. */
  keychain: { export(): string; import(data: string): void };
  clipboard: string;
  /** Addresses handed to the system, the oldest first. */
  openedLinks: string[];
  lastShared: { text: string; title?: string; pngBase64?: string } | null;
}

declare global {
  var device: BrowserDevice | undefined;
  /** Set by a journey before the app's script runs. */
  var deviceAtStart: { biometry?: BiometryMode; keychain?: string } | undefined;
}

/** Each twin adds the controls of its own facility. */
export function addLevers(levers: Partial<BrowserDevice>): void {
  globalThis.device = Object.defineProperties(
    globalThis.device ?? ({} as BrowserDevice),
    Object.getOwnPropertyDescriptors(levers),
  );
}
