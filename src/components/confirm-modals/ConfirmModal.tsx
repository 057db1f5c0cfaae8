/*
 * Shows a question in a sheet with a cancel and a confirm button, drawn entirely from props. It
 * holds no state: presses go to the owner's handlers, and the sheet stays until the owner passes
 * `visible` as false.
 */
import { CheckCircleIcon, PlugsIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Logo, PageIcon, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import type { ConfirmModalInfo } from '@/core/confirm-modal/AppModalContext';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * These three are optional in the shared info; the provider fills them in, so the sheet needs no
 * defaults of its own.
 */
type ConfirmModalProps = ConfirmModalInfo & Required<Pick<ConfirmModalInfo, 'visible' | 'title' | 'message'>>;

/** The app-wide question. Only its owner closes it. */
export function ConfirmModal({
  visible,
  title,
  message,
  messageIcon,
  completeBtnTitle,
  onCancelModal,
  onCompleteModal,
}: ConfirmModalProps) {
  const { colorWarning, colorTextTertiary, padding, size, sizeSM } = useQuilletTheme().qlThemes;
  // `setVisible` does nothing because the owner decides about visibility. The cancel button and
  // the back button call `onCancelModal` directly, while other closings reach it only if the sheet
  // is visible, so a link that arrives later declines nothing. An empty `completeBtnTitle` also
  // falls back to the connect text, since `||` is used.
  return (
    <QlModal
      isUseModalV2
      modalVisible={visible}
      setVisible={() => undefined}
      modalTitle={title}
      titleTextAlign="center"
      // Incoming links close sheets that are not shown, too.
      onChangeModalVisible={() => visible && onCancelModal?.()}
      onBackButtonPress={onCancelModal}
      footer={
        <View style={[styles.footer, { gap: sizeSM }]}>
          <Button type="secondary" style={styles.button} onPress={onCancelModal}>
            {i18n.common.cancel}
          </Button>
          <Button style={styles.button} icon={getButtonIcon(CheckCircleIcon)} onPress={onCompleteModal}>
            {completeBtnTitle || i18n.common.connect}
          </Button>
        </View>
      }
    >
      <View style={[styles.body, { gap: size, paddingVertical: padding }]}>
        {messageIcon ? <Logo network={messageIcon} size={100} /> : <PageIcon icon={PlugsIcon} color={colorWarning} />}
        <Typography.Text style={[FontMedium, styles.message, { color: colorTextTertiary }]}>{message}</Typography.Text>
      </View>
    </QlModal>
  );
}

/**
 * `flex: 1` on both buttons splits the footer evenly, whatever the length of their texts.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center' },
  message: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
  button: { flex: 1 },
});
