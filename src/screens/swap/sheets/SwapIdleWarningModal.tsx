import { InfoIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, PageIcon, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SwapIdleWarningModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onPressOk: () => void;
}

/** Interrupts the screen of somebody who has gone away. */
export function SwapIdleWarningModal({ modalVisible, setModalVisible, onPressOk }: SwapIdleWarningModalProps) {
  const { 'gray-5': iconColor, colorTextLight4, padding, size } = useQuilletTheme().qlThemes;
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      modalTitle="Are you  still there?"
      titleTextAlign="center"
      disabledOnPressBackDrop
      isAllowSwipeDown={false}
      footer={
        <View style={{ paddingTop: padding }}>
          <Button icon={getButtonIcon(InfoIcon)} onPress={onPressOk}>
            Yes, show me latest quote
          </Button>
        </View>
      }
    >
      <View style={[styles.body, { gap: size }]}>
        <PageIcon icon={InfoIcon} color={iconColor} customSize={112} />
        <Typography.Text style={[styles.text, { color: colorTextLight4 }]}>
          We are ready to show you the latest quotes when you want to continue
        </Typography.Text>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center' },
  text: { textAlign: 'center' },
});
