import { QlModal } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import type { NominationPoolDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import { StakingStatusUi } from '../StakingStatusUi';

export interface PoolSelectorDetailModalProps {
  detailItem?: NominationPoolDataType;
  detailModalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

function getLooks(pool?: NominationPoolDataType) {
  const { active, inactive } = StakingStatusUi();
  return { active, earning: pool?.isProfitable ? active : inactive };
}

export function PoolSelectorDetailModal({ detailItem, detailModalVisible, setVisible }: PoolSelectorDetailModalProps) {
  const { active, earning } = getLooks(detailItem);
  return (
    <QlModal
      isUseModalV2
      modalVisible={detailModalVisible}
      setVisible={setVisible}
      modalTitle={i18n.header.poolDetails}
      onBackButtonPress={() => setVisible(false)}
    >
      <MetaInfo hasBackgroundWrapper>
        <MetaInfo.Account label={i18n.inputLabel.pool} address={detailItem?.address ?? ''} name={detailItem?.name} />
        <MetaInfo.Status
          label={i18n.inputLabel.status}
          statusIcon={active.icon}
          statusName={detailItem?.state ?? ''}
          valueColorSchema={active.schema}
        />
        <MetaInfo.Status
          label={i18n.inputLabel.stakingStatus}
          statusIcon={earning.icon}
          statusName={earning.name}
          valueColorSchema={earning.schema}
        />
        <MetaInfo.Number
          label={i18n.inputLabel.totalBonded}
          value={detailItem?.bondedAmount ?? 0}
          decimals={detailItem?.decimals ?? 0}
          suffix={detailItem?.symbol ?? ''}
        />
        <MetaInfo.Number label={i18n.inputLabel.totalMembers} value={detailItem?.memberCounter ?? 0} />
      </MetaInfo>
    </QlModal>
  );
}
