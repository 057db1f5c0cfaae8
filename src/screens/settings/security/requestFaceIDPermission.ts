import { withoutAutoLock } from '@/base/AutoLockState';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { getFaceIdPermission } from '@/platform/biometrics/faceId';
import { openAppSettings } from '@/platform/links';

/**
 * Shows the way to the system's settings when Face ID is there, but refused to the app.
 *
 * @param onPress runs at either button
 */
export async function requestFaceIDPermission(onPress?: () => void): Promise<'granted' | null> {
  const permission = await withoutAutoLock(getFaceIdPermission).catch(() => null);
  if (permission === 'granted') return permission;
  if (permission === 'blocked') {
    const goToSettings = () => {
      onPress?.();
      openAppSettings().catch(() => undefined);
    };
    showAlert(i18n.common.notify, i18n.common.noFaceIdPermission, [
      { text: i18n.buttonTitles.cancel, onPress },
      { text: i18n.common.goToSetting, onPress: goToSettings },
    ]);
  }
  return null;
}
