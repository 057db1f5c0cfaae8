/*
 * Shows the details of the chosen history entry in a sheet, with a button to the block explorer if
 * the entry has a page there. The caller owns both the entry and the visibility; this component
 * keeps no state of its own.
 */
import { ArrowSquareUpRightIcon } from 'phosphor-react-native';
import { View } from 'react-native';
import { Button, QlModal } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { ShownItem } from '../shownItems';
import { getEntryLink } from './getEntryLink';
import { HistoryDetailLayout } from './HistoryDetailLayout';

export interface HistoryDetailModalProps {
  /**
   * Null while no entry is chosen: the sheet then has an empty title, no body and no button.
   */
  data: ShownItem | null;
  modalVisible: boolean;
  setDetailModalVisible: (isVisible: boolean) => void;
  /** Hides the sheet and forgets the entry. */
  onChangeModalVisible: () => void;
}

export function HistoryDetailModal({
  data,
  modalVisible,
  setDetailModalVisible,
  onChangeModalVisible,
}: HistoryDetailModalProps) {
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { margin } = useQuilletTheme().qlThemes;
  // Null without an entry and undefined without a page. Both are falsy, so the footer stays empty
  // in either case.
  const link = data && getEntryLink(data, chainInfoMap);
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setDetailModalVisible}
      onChangeModalVisible={onChangeModalVisible}
      onBackButtonPress={onChangeModalVisible}
      modalTitle={data?.displayData.title ?? ''}
      footer={
        link && (
          <Button icon={getButtonIcon(ArrowSquareUpRightIcon)} onPress={() => void openLink(link)}>
            {i18n.common.viewOnExplorer}
          </Button>
        )
      }
    >
      <View style={{ paddingVertical: margin }}>{data && <HistoryDetailLayout data={data} />}</View>
    </QlModal>
  );
}
