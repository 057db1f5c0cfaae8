import { CheckCircleIcon, XCircleIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface DisclaimerModalProps {
  modalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  onChangeModalVisible?: () => void;
  onConfirm: (isConfirmed: boolean) => () => void;
  content: ReactNode;
}

export function DisclaimerModal({ onConfirm, content, ...modalProps }: DisclaimerModalProps) {
  const { colorTextLight4, padding, sizeSM } = useQuilletTheme().qlThemes;
  return (
    <QlModal {...modalProps} isUseModalV2 modalTitle="Disclaimer" titleTextAlign="center">
      <Typography.Text style={[styles.text, { color: colorTextLight4, paddingVertical: padding }]}>
        {content}
      </Typography.Text>
      <View style={[styles.buttons, { gap: sizeSM }]}>
        <Button type="secondary" style={styles.button} icon={getButtonIcon(XCircleIcon)} onPress={onConfirm(false)}>
          {i18n.common.cancel}
        </Button>
        <Button style={styles.button} icon={getButtonIcon(CheckCircleIcon)} onPress={onConfirm(true)}>
          {i18n.buttonTitles.agree}
        </Button>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});
