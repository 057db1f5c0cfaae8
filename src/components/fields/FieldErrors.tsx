import { StyleSheet } from 'react-native';
import { Warning } from '@/components/design-system-ui/warning/Warning';

/** What is wrong with a field, below its box. */
export function FieldErrors({ messages = [] }: { messages?: string[] }) {
  return [...new Set(messages)].map((message) => (
    <Warning key={message} isDanger message={message} style={styles.message} />
  ));
}

const styles = StyleSheet.create({ message: { marginBottom: 8 } });
