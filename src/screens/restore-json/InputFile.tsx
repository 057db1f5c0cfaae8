/*
 * Opens the document picker on a press and hands the picked document to the parent. The component
 * does not read the document or remember it: the parent passes the name back as fileName, and that
 * name alone switches icon, title and subtitle to their chosen state. So a file that the parent
 * does not take over leaves the box looking as before.
 */
import { EraserIcon, UploadSimpleIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { withoutAutoLock } from '@/base/AutoLockState';
import { BackgroundIcon, Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { pickDocument } from '@/platform/documents';
import type { PickedDocument } from '@/platform/documents/types';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface InputFileProps {
  /** Of the chosen file; empty before. */
  fileName: string;
  /**
   * Blocks presses, dims the box and is announced to screen readers as well.
   */
  disabled: boolean;
  onChangeResult: (document: PickedDocument) => void;
}

/** The box in which the user chooses a file. */
export function InputFile({ fileName, disabled, onChangeResult }: InputFileProps) {
  const theme = useQuilletTheme().qlThemes;
  const { importJsonInputTitle1, importJsonInputTitle2, importJsonSubtitle } = i18n.importAccount;

  const pick = async () => {
    // The picker runs inside withoutAutoLock. A failed pick becomes null, and with null the parent
    // is not called, so an earlier choice stays in force.
    const document = await withoutAutoLock(pickDocument).catch(() => null);
    if (document) onChangeResult(document);
  };

  // With a file chosen the box shows an eraser, yet a press opens the picker again; the old choice
  // gives way only when a new document is reported.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      activeOpacity={theme.opacityPress}
      disabled={disabled}
      onPress={() => void pick()}
      style={[
        styles.box,
        {
          gap: theme.sizeXS,
          padding: theme.padding,
          borderColor: theme.colorBorder,
          borderRadius: theme.borderRadiusLG,
          backgroundColor: theme.colorBgSecondary,
        },
        disabled && { opacity: theme.opacityDisable },
      ]}
    >
      <BackgroundIcon
        shape="circle"
        size="lg"
        phosphorIcon={fileName ? EraserIcon : UploadSimpleIcon}
        iconColor={fileName ? theme.colorWarning : theme.colorTextLight1}
      />
      <Typography.Text style={[FontSemiBold, styles.text, { color: theme.colorTextLight1 }]}>
        {fileName ? importJsonInputTitle2 : importJsonInputTitle1}
      </Typography.Text>
      <Typography.Text size="sm" numberOfLines={2} style={[styles.text, { color: theme.colorTextLight4 }]}>
        {fileName || importJsonSubtitle}
      </Typography.Text>
    </TouchableOpacity>
  );
}

/**
 * The fixed height keeps the content below from moving when a long file name replaces the
 * subtitle; the name is cut after two lines.
 */
const styles = StyleSheet.create({
  box: { height: 178, borderWidth: 1, borderStyle: 'dashed', alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
