import { StyleSheet } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What the user should know before typing. */
export function PasswordWarning({ children }: { children: string }) {
  const { colorWarning, marginLG } = useQuilletTheme().qlThemes;
  return (
    <Typography.Text style={[styles.text, { color: colorWarning, marginBottom: marginLG }]}>{children}</Typography.Text>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
