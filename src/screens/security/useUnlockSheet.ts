/*
 * Drives a sheet that unlocks the keyring with a typed password or with one read from the
 * keychain. Both paths go through `unlockKeyring`, and a success passes through `complete` to
 * `end`, which emits the outcome, hides the keyboard and closes the sheet. `isSensorAsked` keeps
 * the paths apart: while it is true a typed password can't be applied, and when the keychain path
 * fails it turns false and the input takes the focus. Unmounting emits a cancel unless an outcome
 * has gone out already.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { validatePassword } from '@/components/password/passwordRules';
import { useFormControl } from '@/core/form/useFormControl';
import { getKeychainPassword } from '@/core/lock/biometricKeychain';
import { mendKeychain } from '@/core/lock/mendKeychain';
import { UNLOCK_MODAL_EVENT, type UnlockModalEvent } from '@/core/lock/unlockEvents';
import { unlockKeyring } from '@/core/lock/unlockKeyring';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { dismissKeyboard } from '@/platform/keyboard';
import { platformName } from '@/platform/platform-name';

/** In ms: Android shows the prompt only over a sheet that has come up. */
const PROMPT_DELAY = platformName === 'ios' ? 0 : 300;

/** Sends the first outcome and drops the others: a reply can come after the user has left. */
function createReport() {
  let hasEnded = false;
  return (event: UnlockModalEvent): boolean => {
    if (hasEnded) return false;
    hasEnded = true;
    deviceEvents.emit(UNLOCK_MODAL_EVENT, event);
    return true;
  };
}

/** `isPasswordWanted`: whoever opened the sheet gets the password itself. */
export function useUnlockSheet({ isPasswordWanted, close }: { isPasswordWanted: boolean; close: () => void }) {
  const isUseBiometric = useAppSelector(({ mobileSettings }) => mobileSettings.isUseBiometric);
  const [isSensorAsked, setIsSensorAsked] = useState(isUseBiometric);
  const [isBusy, setIsBusy] = useState(false);
  // State keeps one report for the life of the sheet; a new one at each render would forget that
  // an outcome was sent.
  const [report] = useState(createReport);
  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: { name: i18n.common.walletPassword, value: '', require: true, validateFunc: validatePassword },
  });
  const { data, errors, refs } = formState;

  // A late call, such as an unlock that finishes after a cancel, stops at the first line and so
  // doesn't call `close` a second time.
  const end = (event: UnlockModalEvent) => {
    if (!report(event)) return;
    dismissKeyboard();
    close();
  };
  const complete = (password: string) => end({ type: 'onComplete', password: isPasswordWanted ? password : '' });

  const canApply = !isBusy && !isSensorAsked && data.password !== '' && errors.password.length === 0;
  const apply = async () => {
    if (!canApply) return;
    setIsBusy(true);
    const error = await unlockKeyring(data.password);
    if (error) {
      onUpdateErrors('password')([error]);
    } else {
      await mendKeychain(data.password);
      complete(data.password);
    }
    setIsBusy(false);
  };

  const askKeychain = async () => {
    // A rejected read counts as no password, so it leads back to typing just as a password that
    // fails to unlock does.
    const password = await getKeychainPassword().catch(() => null);
    if (password && !(await unlockKeyring(password, true))) complete(password);
    else setIsSensorAsked(false);
  };
  // An effect event reads the current `isSensorAsked` without making it a dependency. If the
  // effect ran again whenever that changed, its cleanup would report a cancel while the sheet is
  // still open.
  const askAtStart = useEffectEvent(() => {
    if (isSensorAsked) void askKeychain();
  });
  useEffect(() => {
    const timer = setTimeout(() => askAtStart(), PROMPT_DELAY);
    return () => {
      clearTimeout(timer);
      // Whichever way the sheet went, somebody waits for its outcome.
      report({ type: 'onCancel' });
    };
  }, [report]);

  const { password: input } = refs;
  useEffect(() => {
    if (!isSensorAsked) input.current?.focus();
  }, [isSensorAsked, input]);

  return {
    formState,
    onChangePassword: onChangeValue('password'),
    isBusy,
    canApply,
    apply: () => void apply(),
    cancel: () => end({ type: 'onCancel' }),
    /** Absent while biometric unlock is off. */
    askSensor: isUseBiometric
      ? () => {
          if (isSensorAsked) return;
          setIsSensorAsked(true);
          void askKeychain();
        }
      : undefined,
  };
}
