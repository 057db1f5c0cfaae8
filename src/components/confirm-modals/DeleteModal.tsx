import { TrashIcon, XCircleIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, PageIcon, QlModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface DeleteModalProps {
  visible: boolean;
  /** Called with false when the sheet closes. */
  setVisible: (isVisible: boolean) => void;
  title: string;
  message: string;
  buttonTitle?: string;
  buttonIcon?: PhosphorIcon;
  /** The button shows a spinner and takes no presses. */
  loading?: boolean;
  /** The danger button was pressed. The sheet stays until `visible` is false. */
  onCompleteModal?: () => void;
  /** The sheet was dismissed. */
  onCancelModal?: () => void;
}

/** The question before something is deleted or cut off. */
export function DeleteModal({
  visible,
  setVisible,
  title,
  message,
  buttonTitle = i18n.buttonTitles.delete,
  buttonIcon = XCircleIcon,
  loading = false,
  onCompleteModal,
  onCancelModal,
}: DeleteModalProps) {
  const sheet = useRef<SheetHandle>(null);
  const { colorError, colorTextTertiary, padding, size } = useQuilletTheme().qlThemes;
  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={visible}
      setVisible={setVisible}
      modalTitle={title}
      titleTextAlign="center"
      // Incoming links close sheets that are not shown too.
      onChangeModalVisible={() => visible && onCancelModal?.()}
      onBackButtonPress={() => sheet.current?.close()}
      footer={
        <View style={styles.footer}>
          <Button
            type="danger"
            block
            loading={loading}
            disabled={loading}
            icon={<Icon phosphorIcon={buttonIcon} size="lg" weight="fill" />}
            onPress={() => onCompleteModal?.()}
          >
            {buttonTitle}
          </Button>
        </View>
      }
    >
      <View style={[styles.body, { gap: size, paddingVertical: padding }]}>
        <PageIcon icon={TrashIcon} color={colorError} />
        <Typography.Text style={[FontMedium, styles.message, { color: colorTextTertiary }]}>{message}</Typography.Text>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center' },
  message: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
});
