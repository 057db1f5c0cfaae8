import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Icon, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface InstructionItemProps {
  icon: PhosphorIcon;
  color: string;
  title: string;
  content: string;
}

export function InstructionItem({ icon, color, title, content }: InstructionItemProps) {
  const { colorWhite, colorTextSecondary, colorBgSecondary, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.card, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}>
      <Icon phosphorIcon={icon} size="md" weight="fill" iconColor={color} />
      <View style={styles.texts}>
        <Typography.Title level={6} style={{ color: colorWhite }}>
          {title}
        </Typography.Title>
        <Typography.Text style={{ color: colorTextSecondary }}>{content}</Typography.Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, marginBottom: 8 },
  texts: { flex: 1 },
});
