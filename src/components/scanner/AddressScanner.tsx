import { withoutAutoLock } from '@/base/AutoLockState';
import { QlFullSizeModal } from '@/components/design-system-ui/modal/QlFullSizeModal';
import { pickPhoto, readQrFromPhoto } from '@/platform/photos';
import { QrCodeScanner } from './QrCodeScanner';

export interface AddressScannerProps {
  qrModalVisible: boolean;
  /** Called with false whenever the modal closes itself, also while it is closed: never toggle in it. */
  setQrModalVisible: (isVisible: boolean) => void;
  /**
   * Receives the text of a code, again and again while it is in view. Where errors can be shown, a photo without a code
   * gives the empty text.
   */
  onChangeAddress: (text: string) => void;
  onPressCancel: () => void;
  error?: string;
  /** The scanner stays open after a read: the caller closes it, or sets `error`. */
  isShowError?: boolean;
}

/** The full-screen scanner: reads with the camera or from a photo, and leaves to its caller what the text means. */
export function AddressScanner({
  qrModalVisible,
  setQrModalVisible,
  onChangeAddress,
  onPressCancel,
  error,
  isShowError = false,
}: AddressScannerProps) {
  const handOn = (text: string) => {
    try {
      if (text || isShowError) onChangeAddress(text);
      if (!isShowError) onPressCancel();
    } catch {
      // The code may still be in view: it is read once more.
    }
  };

  const readPhoto = async () => {
    try {
      const photo = await withoutAutoLock(pickPhoto);
      if (photo) handOn((await readQrFromPhoto(photo)) ?? '');
    } catch {
      // The user can pick another photo.
    }
  };

  return (
    <QlFullSizeModal isUseModalV2 modalVisible={qrModalVisible} setVisible={setQrModalVisible}>
      <QrCodeScanner
        onSuccess={({ data }) => handOn(data)}
        onPressCancel={onPressCancel}
        onPressLibraryBtn={() => void readPhoto()}
        error={error}
      />
    </QlFullSizeModal>
  );
}
