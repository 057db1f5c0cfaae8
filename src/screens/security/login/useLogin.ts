import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormControl } from '@/core/form/useFormControl';
import { getKeychainPassword, getSupportedBiometryType } from '@/core/lock/biometricKeychain';
import { mendKeychain } from '@/core/lock/mendKeychain';
import { unlockKeyring } from '@/core/lock/unlockKeyring';
import { useAppLock } from '@/core/lock/useAppLock';
import { keyringLock } from '@/core/messages/requests';
import { LockTimeout } from '@/core/store/LockTimeout';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { BiometryError } from '@/platform/biometrics';
import { platformName } from '@/platform/platform-name';

/** In ms. */
const FOCUS_DELAY = 100;
const LEAVE_DELAY = 100;

const getSettings = () => store.getState().mobileSettings;

interface KeychainAnswer {
  password: string | null;
  /** It is worth asking again. */
  isAvailable: boolean;
}

async function askKeychain(): Promise<KeychainAnswer> {
  // On Android the prompt itself shows whether there is a sensor.
  if (platformName === 'ios' && !(await getSupportedBiometryType())) return { password: null, isAvailable: false };
  try {
    const password = await getKeychainPassword();
    return { password, isAvailable: !!password };
  } catch (error) {
    return { password: null, isAvailable: !(error instanceof BiometryError && error.reason === 'unavailable') };
  }
}

/** Unlocks the keyring with the typed password or with the one that the sensor opens, and then the app. */
export function useLogin(leave: () => void) {
  const { isLocked, unlockApp } = useAppLock();
  const [mode, setMode] = useState(() => (getSettings().isUseBiometric ? 'biometric' : 'master-password'));
  const [isBusy, setIsBusy] = useState(false);
  // On a busy phone a second tap comes before the button is off.
  const isRunning = useRef(false);
  const [hasBiometricButton, setHasBiometricButton] = useState(() => getSettings().isUseBiometric);
  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: { name: i18n.common.walletPassword, value: '' },
  });

  const unlock = async (password: string, isFromKeychain = false) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    const error = await unlockKeyring(password, isFromKeychain);
    if (error) {
      // Also for a password of the keychain: only this mode has controls, and it shows what went wrong.
      setMode('master-password');
      onUpdateErrors('password')([error]);
      isRunning.current = false;
      setIsBusy(false);
      return;
    }
    unlockApp();
    if (getSettings().timeAutoLock === LockTimeout.ALWAYS) keyringLock().catch(() => undefined);
    await mendKeychain(password);
    // Busy until it is gone: left twice, it would take the screen beneath it along.
    setTimeout(leave, LEAVE_DELAY);
  };

  const leaveOpenApp = useEffectEvent(leave);
  useEffect(() => {
    if (isLocked || isBusy) return undefined;
    // Opened from elsewhere: by an unlock sheet above this screen, which goes first, or by a change of the password that
    // ended late.
    const timer = setTimeout(() => leaveOpenApp(), LEAVE_DELAY);
    return () => clearTimeout(timer);
  }, [isLocked, isBusy]);

  const onKeychainAnswer = useEffectEvent(({ password, isAvailable }: KeychainAnswer) => {
    if (password) {
      void unlock(password, true);
    } else {
      setHasBiometricButton(isAvailable);
      setMode('master-password');
    }
  });

  const { password: input } = formState.refs;
  useEffect(() => {
    if (mode === 'biometric') {
      void askKeychain().then((answer) => onKeychainAnswer(answer));
      return undefined;
    }
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [mode, input]);

  return {
    isPasswordAsked: mode === 'master-password',
    isBusy,
    hasBiometricButton,
    input,
    password: formState.data.password,
    errors: formState.errors.password,
    onChangePassword: onChangeValue('password'),
    unlock: () => unlock(formState.data.password),
    unlockWithBiometrics: () => setMode('biometric'),
  };
}
