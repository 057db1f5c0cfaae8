import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Typography } from '../typography/Typography';

export interface ActionHeaderProps {
  title: string;
  renderLeftAction?: ReactNode;
  renderRightAction?: ReactNode;
  onPressLeft?: () => void;
  onPressRight?: () => void;
}

export function ActionHeader({
  title,
  renderLeftAction,
  renderRightAction,
  onPressLeft,
  onPressRight,
}: ActionHeaderProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.row}>
      <TouchableOpacity style={styles.action} disabled={!renderLeftAction} onPress={onPressLeft}>
        {renderLeftAction}
      </TouchableOpacity>
      <Typography.Title level={4} style={{ color: colorTextLight1 }}>
        {title}
      </Typography.Title>
      <TouchableOpacity style={styles.action} disabled={!renderRightAction} onPress={onPressRight}>
        {renderRightAction}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    marginBottom: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  action: { width: 30 },
});
