import { ArrowSquareUpRightIcon } from 'phosphor-react-native';
import { ScrollView } from 'react-native';
import { Button, QlModal } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { deviceHeight } from '@/core/device';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import type { ShownItem } from '../shownItems';
import { getEntryLink } from './getEntryLink';
import { HistoryDetailLayout } from './HistoryDetailLayout';

export interface HistoryDetailModalProps {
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
      <ScrollView style={{ width: '100%', maxHeight: deviceHeight * 0.6 }} showsVerticalScrollIndicator={false}>
        {data && <HistoryDetailLayout data={data} />}
      </ScrollView>
    </QlModal>
  );
}
