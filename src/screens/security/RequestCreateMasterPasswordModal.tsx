import { useNavigation } from '@react-navigation/native';
import { ShieldPlusIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Asks a user with accounts for a master password. Its button is the only way out; `visible` counts once. */
export function RequestCreateMasterPasswordModal({ visible }: { visible: boolean }) {
  const navigation = useNavigation();
  const { colorTextTertiary, size } = useQuilletTheme().qlThemes;
  const [isVisible, setIsVisible] = useState(visible);

  const createPassword = () => {
    setIsVisible(false);
    navigation.navigate('CreatePassword', { pathName: 'MigratePassword' });
  };
  return (
    <QlModal modalVisible={isVisible} modalTitle={i18n.header.createMasterPassword} titleTextAlign="center">
      <View style={[styles.content, { gap: size, paddingTop: size }]}>
        <Typography.Text style={[styles.text, { color: colorTextTertiary }]}>
          {i18n.message.requestCreateMasterPassword}
        </Typography.Text>
        <Button icon={getButtonIcon(ShieldPlusIcon)} onPress={createPassword}>
          {i18n.buttonTitles.createMasterPassword}
        </Button>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({ content: { width: '100%' }, text: { textAlign: 'center' } });
