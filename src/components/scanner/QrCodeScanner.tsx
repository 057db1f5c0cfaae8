import { ImageSquareIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui/button/Button';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ScannerFrame } from './ScannerFrame';

/** In ms. Cameras of phones report a code with every picture. */
const PAUSE_AFTER_READ = 100;

export interface QrReadEvent {
  data: string;
}

export interface QrCodeScannerProps {
  /** Runs again and again while a code is in view. */
  onSuccess: (event: QrReadEvent) => void;
  onPressCancel: () => void;
  /** Without it there is no button for photos. */
  onPressLibraryBtn?: () => void;
  error?: string;
}

export function QrCodeScanner({ onSuccess, onPressCancel, onPressLibraryBtn, error }: QrCodeScannerProps) {
  const { padding } = useQuilletTheme().qlThemes;
  const pauseEnd = useRef(0);

  const read = (data: string) => {
    const now = Date.now();
    // A code can hold bytes instead of a text.
    if (data && now >= pauseEnd.current) {
      pauseEnd.current = now + PAUSE_AFTER_READ;
      onSuccess({ data });
    }
  };

  return (
    <ScannerFrame title={i18n.title.scanQrCode} onPressBack={onPressCancel} onCode={read}>
      <View style={[styles.bottomArea, { marginBottom: padding }]}>
        {!!error && <Warning isDanger message={error} />}
      </View>
      {onPressLibraryBtn && (
        <Button type="secondary" icon={getButtonIcon(ImageSquareIcon)} onPress={onPressLibraryBtn}>
          {i18n.buttonTitles.uploadFromPhotos}
        </Button>
      )}
      <View style={styles.bottomArea} />
    </ScannerFrame>
  );
}

const styles = StyleSheet.create({
  bottomArea: { flex: 1, justifyContent: 'flex-end', marginHorizontal: 16 },
});
