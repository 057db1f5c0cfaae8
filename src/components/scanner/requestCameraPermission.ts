import { withoutAutoLock } from '@/base/AutoLockState';
import { kvStore } from '@/core/kvStore';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { askForCamera, getCameraPermission } from '@/platform/camera';
import { openAppSettings } from '@/platform/links';
import { platformName } from '@/platform/platform-name';

/** Holds "blocked" once Android has reported that the user refused for good. */
export const PERMISSION_STATUS = 'permissionStatus';
const BLOCKED = 'blocked';

type OnRefused = (() => void) | undefined;

function offerSettings(onRefused: OnRefused): void {
  const { common, buttonTitles } = i18n;
  showAlert(common.notify, common.cannotScanQRCodeWithoutPermission, [
    { text: buttonTitles.cancel, onPress: onRefused },
    {
      text: common.goToSetting,
      onPress: () => {
        onRefused?.();
        void openAppSettings();
      },
    },
  ]);
}

/** Android reports a final refusal as soon as the user gives it: only later attempts need an explanation. */
function onBlockedByAndroid(onRefused: OnRefused): void {
  const status = kvStore.getString(PERMISSION_STATUS);
  if (status === BLOCKED) {
    offerSettings(onRefused);
  } else if (!status) {
    kvStore.set(PERMISSION_STATUS, BLOCKED);
    onRefused?.();
  }
}

/**
 * To be called before a scanner opens, which it may only on the answer "granted". On iOS the first call shows the
 * system's question and answers nothing; the next call finds what the user chose.
 */
export async function requestCameraPermission(onRefused?: () => void): Promise<'granted' | undefined> {
  const isIos = platformName === 'ios';
  const permission = await withoutAutoLock(isIos ? getCameraPermission : askForCamera).catch(() => null);
  if (permission === 'granted') return permission;
  if (permission === BLOCKED) {
    (isIos ? offerSettings : onBlockedByAndroid)(onRefused);
  } else if (permission && isIos) {
    void askForCamera()
      .catch(() => null)
      .then(() => onRefused?.());
  } else if (permission) {
    onRefused?.();
  }
  return undefined;
}
