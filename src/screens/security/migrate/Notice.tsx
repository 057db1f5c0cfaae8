/*
 * Renders a centered block with an icon in the success color, a title and a message beneath it; it
 * keeps no state, so what shows depends on the three props and the current theme.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { PageIcon, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export function Notice({ icon, title, message }: { icon: PhosphorIcon; title: string; message: string }) {
  const { colorSuccess, colorWhite, colorTextTertiary, padding, size } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.notice, { gap: size, padding }]}>
      <PageIcon icon={icon} color={colorSuccess} />
      <Typography.Title level={3} style={[styles.text, { color: colorWhite }]}>
        {title}
      </Typography.Title>
      <Typography.Text style={[styles.text, { color: colorTextTertiary }]}>{message}</Typography.Text>
    </View>
  );
}

/**
 * Only the fixed alignment is kept here; gap, padding and colors come from the theme at render
 * time.
 */
const styles = StyleSheet.create({ notice: { alignItems: 'center' }, text: { textAlign: 'center' } });
