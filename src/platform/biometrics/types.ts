export interface BiometricPrompt {
  title: string;
}

/** Secrets that only the enrolled finger or face opens. */
export interface Keychain {
  /** Asks the sensor, except on iOS. Rejects with a `BiometryError`. */
  write(item: string, secret: string, prompt: BiometricPrompt): Promise<void>;
  /** Asks the sensor. Null when there is no such item, also since another finger was enrolled; rejects with a `BiometryError`. */
  read(item: string, prompt: BiometricPrompt): Promise<string | null>;
  remove(item: string): Promise<void>;
}

/** The sensor of the browser build. */
export type BiometryMode = 'none' | 'accepts' | 'refuses' | 'cancels';

/** Whether the system lets the app use Face ID. It asks the user by itself, at the first use. */
export type FaceIdPermission = 'granted' | 'blocked' | 'unavailable';
