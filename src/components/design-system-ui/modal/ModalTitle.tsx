import { StyleSheet, View } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Typography } from '../typography/Typography';
import type { QlModalProps } from './QlModalProps';

export function ModalTitle({
  modalTitle,
  titleTextAlign = 'left',
  titleStyle,
}: Pick<QlModalProps, 'modalTitle' | 'titleTextAlign' | 'titleStyle'>) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  if (!modalTitle) return null;
  return (
    <View style={styles.row}>
      <Typography.Title level={4} style={[{ color: colorTextLight1, textAlign: titleTextAlign }, titleStyle]}>
        {modalTitle}
      </Typography.Title>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', marginBottom: 16 },
});
