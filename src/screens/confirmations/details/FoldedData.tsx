/*
 * Shows a text beside a caret as one pressable row. The text goes through cutLongText first, so
 * even the open row holds only what that function returns. A single boolean drives the caret, the
 * ellipsis and the expanded state that screen readers are told.
 */
import { CaretDownIcon, CaretRightIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { cutLongText } from '@/base/cutLongText';
import { Icon, Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** One line of a long text; a tap shows the rest. */
export function FoldedData({ text }: { text: string }) {
  // Each mounted row starts closed and keeps its own state; a new text does not close an open row.
  const [isOpen, setIsOpen] = useState(false);
  const { colorTextTertiary, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ expanded: isOpen }}
      style={styles.row}
      onPress={() => setIsOpen(!isOpen)}
    >
      <Icon
        phosphorIcon={isOpen ? CaretDownIcon : CaretRightIcon}
        size="xxs"
        weight="fill"
        iconColor={colorTextTertiary}
      />
      <Typography.Text monospace ellipsis={!isOpen} style={[styles.text, { color: colorTextLight4 }]}>
        {cutLongText(text)}
      </Typography.Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  text: { flex: 1 },
});
