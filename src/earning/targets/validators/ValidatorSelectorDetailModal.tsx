import { QlModal } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { getValidatorLabel } from '@/earning/rules/targets';
import type { ValidatorDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';

export interface ValidatorSelectorDetailModalProps {
  detailItem?: ValidatorDataType;
  detailModalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** As the chain writes addresses. */
  networkPrefix: number;
  chain: string;
}

export function ValidatorSelectorDetailModal({
  detailItem,
  detailModalVisible,
  setVisible,
  networkPrefix,
  chain,
}: ValidatorSelectorDetailModalProps) {
  const label = getValidatorLabel(chain);
  return (
    <QlModal
      isUseModalV2
      modalVisible={detailModalVisible}
      setVisible={setVisible}
      modalTitle={i18n.formatString(i18n.common.stakingValidatorDetail, label)}
      onBackButtonPress={() => setVisible(false)}
    >
      {detailItem && <Details target={detailItem} label={label} networkPrefix={networkPrefix} />}
    </QlModal>
  );
}

interface DetailsProps {
  target: ValidatorDataType;
  label: string;
  networkPrefix: number;
}

function Details({ target, label, networkPrefix }: DetailsProps) {
  const { decimals, symbol, expectedReturn = 0 } = target;
  const { minStakeRequire, totalStake, ownStake, stakeFromOthers, estimatedApy, commission } = i18n.inputLabel;
  const stakes = [
    { name: totalStake, amount: target.totalStake },
    { name: ownStake, amount: target.ownStake },
    { name: stakeFromOthers, amount: target.otherStake },
  ];
  const amountProps = { decimals, suffix: symbol, valueColorSchema: 'even-odd' } as const;
  return (
    <MetaInfo hasBackgroundWrapper>
      <MetaInfo.Account
        label={label}
        address={target.address}
        name={target.identity ?? ''}
        networkPrefix={networkPrefix}
      />
      <MetaInfo.Minimum {...amountProps} label={minStakeRequire} value={target.minBond} />
      {stakes
        .filter(({ amount }) => amount !== '0')
        .map(({ name, amount }) => (
          <MetaInfo.Number key={name} {...amountProps} label={name} value={amount} />
        ))}
      {expectedReturn > 0 && (
        <MetaInfo.Number label={estimatedApy} value={expectedReturn} suffix="%" valueColorSchema="even-odd" />
      )}
      <MetaInfo.Number label={commission} value={target.commission} suffix="%" valueColorSchema="even-odd" />
    </MetaInfo>
  );
}
