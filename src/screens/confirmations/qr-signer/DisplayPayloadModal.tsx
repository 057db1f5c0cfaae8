import { QrCodeIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/design-system-ui';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { QlFullSizeModal } from '@/components/design-system-ui/modal/QlFullSizeModal';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useCheckCamera } from '@/components/scanner/useCheckCamera';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface DisplayPayloadModalProps {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  onOpenScan: () => void;
  children: ReactNode;
}

/** Shows a cold device what to sign; "Scan QR" goes on to its answer. */
export function DisplayPayloadModal({ visible, setVisible, onOpenScan, children }: DisplayPayloadModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { padding } = useQuilletTheme().qlThemes;
  const checkCamera = useCheckCamera();
  const close = () => setVisible(false);
  return (
    <QlFullSizeModal modalVisible={visible} onBackButtonPress={close}>
      <View style={[styles.column, { paddingTop: top + 8, paddingBottom: bottom + padding }]}>
        <SubHeader title={i18n.common.confirm} onPressBack={close} backgroundColor={ColorMap.dark1} />
        <View style={styles.middle}>{children}</View>
        <View style={{ paddingHorizontal: padding }}>
          <Button icon={getButtonIcon(QrCodeIcon)} onPress={() => void checkCamera(onOpenScan)()}>
            {i18n.common.scanQr}
          </Button>
        </View>
      </View>
    </QlFullSizeModal>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
