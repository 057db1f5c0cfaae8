import { ArrowCircleRightIcon, ShieldCheckIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, PageIcon, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface MigrateToKeychainPasswordModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** The user unlocked an earlier build with a finger or a face. */
  isBiometricV1Enabled: boolean;
  onPress: () => void;
}

/** Tells users of earlier builds that the master password has replaced their PIN code. */
export function MigrateToKeychainPasswordModal({
  modalVisible,
  setModalVisible,
  isBiometricV1Enabled,
  onPress,
}: MigrateToKeychainPasswordModalProps) {
  const { colorSuccess, colorTextTertiary, size } = useQuilletTheme().qlThemes;
  return (
    // It belongs to the lock screen, so the app lock must not hide it.
    <QlModal modalVisible={modalVisible} modalTitle={i18n.header.applyMasterPassword} titleTextAlign="center">
      <View style={[styles.content, { gap: size, paddingTop: size }]}>
        <PageIcon icon={ShieldCheckIcon} color={colorSuccess} />
        <Typography.Text style={[styles.text, { color: colorTextTertiary }]}>
          {isBiometricV1Enabled ? i18n.message.migrateMasterPasswordForBiometric : i18n.message.noticeForNewLoginMethod}
        </Typography.Text>
        <Button
          style={styles.button}
          icon={getButtonIcon(ArrowCircleRightIcon)}
          onPress={() => {
            setModalVisible(false);
            onPress();
          }}
        >
          {i18n.buttonTitles.enterMasterPassword}
        </Button>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center' },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
