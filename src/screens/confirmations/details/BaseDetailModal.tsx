import { ArrowCircleUpRightIcon, XCircleIcon } from 'phosphor-react-native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, QlModal } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { SheetScrollView } from '@/platform/sheet-scroll-view';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The button below a short summary, and the sheet with everything that it opens. */
export function BaseDetailModal({ title, children }: { title: string; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(false);
  const theme = useQuilletTheme().qlThemes;
  const close = () => setIsOpen(false);
  return (
    <>
      <Button
        type="ghost"
        size="xs"
        icon={<Icon phosphorIcon={ArrowCircleUpRightIcon} size="sm" iconColor={theme['gray-4']} />}
        onPress={() => setIsOpen(true)}
      >
        {i18n.common.viewDetail}
      </Button>
      <QlModal
        modalVisible={isOpen}
        modalTitle={title}
        onChangeModalVisible={close}
        onBackButtonPress={close}
        modalStyle={styles.sheet}
        contentContainerStyle={styles.shrinking}
      >
        <View style={[styles.block, { marginTop: theme.margin }]}>
          <SheetScrollView style={styles.shrinking} showsVerticalScrollIndicator={false}>
            {children}
          </SheetScrollView>
          <Button style={{ marginTop: theme.margin }} icon={getButtonIcon(XCircleIcon)} onPress={close}>
            {i18n.common.close}
          </Button>
        </View>
      </QlModal>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: 600, flexShrink: 1 },
  block: { width: '100%', maxHeight: 400, flexShrink: 1 },
  shrinking: { flexShrink: 1 },
});
