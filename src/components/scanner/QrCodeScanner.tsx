import { CaretLeftIcon, ImageSquareIcon } from 'phosphor-react-native';
import { useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/design-system-ui/button/Button';
import { SheetShownContext } from '@/components/design-system-ui/modal/SheetShownContext';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { IconButton } from '@/components/icon-button/IconButton';
import { i18n } from '@/i18n/i18n';
import { QrCamera } from '@/platform/camera';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BarcodeFinder } from './BarcodeFinder';
import { ScannerStyles } from './ScannerStyles';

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
  const { top } = useSafeAreaInsets();
  const pauseEnd = useRef(0);
  const isShown = useContext(SheetShownContext);

  const read = (data: string) => {
    const now = Date.now();
    // A code can hold bytes instead of a text.
    if (data && now >= pauseEnd.current) {
      pauseEnd.current = now + PAUSE_AFTER_READ;
      onSuccess({ data });
    }
  };

  return (
    <View style={[ScannerStyles.ContainerStyle, styles.screen]}>
      <QrCamera style={ScannerStyles.CameraStyle} isActive={isShown} onCode={read} />
      <View style={ScannerStyles.RectangleContainerStyle}>
        <View style={ScannerStyles.TopOverlayStyle}>
          <View style={{ height: top }} />
          <View style={ScannerStyles.HeaderStyle}>
            <TextComponent style={ScannerStyles.HeaderTitleTextStyle}>{i18n.title.scanQrCode}</TextComponent>
            <IconButton
              icon={CaretLeftIcon}
              size={24}
              style={styles.backButton}
              onPress={onPressCancel}
              accessibilityLabel={i18n.buttonTitles.cancel}
            />
          </View>
        </View>
        <View style={ScannerStyles.CenterOverlayStyle}>
          <View style={ScannerStyles.LeftAndRightOverlayStyle} />
          <View style={ScannerStyles.RectangleStyle}>
            <BarcodeFinder />
          </View>
          <View style={ScannerStyles.LeftAndRightOverlayStyle} />
        </View>
        <View style={ScannerStyles.BottomOverlayStyle}>
          <View style={[styles.bottomArea, { marginBottom: padding }]}>
            {!!error && <Warning isDanger message={error} />}
          </View>
          {onPressLibraryBtn && (
            <Button type="secondary" icon={getButtonIcon(ImageSquareIcon)} onPress={onPressLibraryBtn}>
              {i18n.buttonTitles.uploadFromPhotos}
            </Button>
          )}
          <View style={styles.bottomArea} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The side panels are wider than what the finder leaves of the screen.
  screen: { flex: 1, alignSelf: 'stretch', overflow: 'hidden' },
  backButton: { position: 'absolute', left: 16, zIndex: 1 },
  bottomArea: { flex: 1, justifyContent: 'flex-end', marginHorizontal: 16 },
});
