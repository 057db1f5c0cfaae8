/*
 * Draws one message of a conversation, the user's own on the right and others on the left. The
 * text comes in encrypted and is decrypted on each render; what is shown is also what gets copied.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { toast } from '@/core/toast/toast';
import { copyText } from '@/platform/clipboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { decrypt } from './cipher';

export interface MessageProps {
  /** Encrypted. */
  text: string;
  /** It is the user's own. */
  user: boolean;
}

/** A bubble. A long press copies its text. */
export function Message({ text, user }: MessageProps) {
  const theme = useQuilletTheme().qlThemes;
  const shown = decrypt(text);
  // The toast waits for the copying, so it does not report a success if that fails.
  const copy = async () => {
    await copyText(shown);
    toast.show('Message copied', { type: 'success' });
  };
  return (
    <Pressable
      onLongPress={() => void copy()}
      style={[
        styles.bubble,
        { borderRadius: theme.borderRadiusLG },
        user ? { alignSelf: 'flex-end', backgroundColor: theme['purple-6'] } : styles.others,
      ]}
    >
      <Typography.Text style={{ color: theme.colorTextLight1 }}>{shown}</Typography.Text>
    </Pressable>
  );
}

/**
 * At most 80% of the width, so that even a long message shows which side it belongs to.
 */
const styles = StyleSheet.create({
  bubble: { maxWidth: '80%', paddingHorizontal: 12, paddingVertical: 8 },
  others: { alignSelf: 'flex-start', backgroundColor: 'rgba(255, 255, 255, 0.08)' },
});
