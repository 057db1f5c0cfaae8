import { requireOptionalNativeModule } from 'expo';
import { Keyboard, Platform } from 'react-native';
import type { SoftKeyboardMode } from './types';

// iOS reports it beforehand, so that the layout can move along; Android only afterwards.
const [SHOWN, HIDDEN] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Reports the height of the soft keyboard; 0 when it hides. */
export function onKeyboardChange(listener: (height: number) => void): () => void {
  const subscriptions = [
    Keyboard.addListener(SHOWN, ({ endCoordinates }) => listener(endCoordinates.height)),
    Keyboard.addListener(HIDDEN, () => listener(0)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const dismissKeyboard = (): void => Keyboard.dismiss();

const softKeyboard = requireOptionalNativeModule<{ setMode(mode: SoftKeyboardMode): Promise<void> }>(
  'SoftKeyboardModule',
);

/** Android only: iOS leaves the window as it is. */
export function setSoftKeyboardMode(mode: SoftKeyboardMode): void {
  void softKeyboard?.setMode(mode);
}
