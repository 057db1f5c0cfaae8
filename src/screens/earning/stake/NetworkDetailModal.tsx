/*
 * Shows the staking figures of one chain in a modal. Everything comes in through the props and
 * nothing is fetched or kept here, so the parent owns both the figures and the visibility.
 * Optional figures that are missing or zero drop their row, while the least stake has a row in
 * every case. The nomination rows also depend on the staking type, and the earnings row is drawn
 * by a helper that sets the gross return beside what inflation leaves of it.
 */
import { StyleSheet, View } from 'react-native';
import { StakingType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { Number, QlModal, Typography } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import type { ChainStakingMetadata } from '@/core/messages/records/earning';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getUnstakingPeriod } from './getUnstakingPeriod';

export interface NetworkDetailModalProps {
  modalVisible: boolean;
  /**
   * The back button calls this with false. The parent must answer by changing modalVisible, as
   * this component holds no state.
   */
  setVisible: (isVisible: boolean) => void;
  chainStakingMetadata: ChainStakingMetadata;
  stakingType: string;
  /** In the token's smallest unit. */
  minimumActive: { value: string; decimals: number; symbol: string };
}

/** What staking on the chain brings and asks for. */
export function NetworkDetailModal({
  modalVisible,
  setVisible,
  chainStakingMetadata,
  stakingType,
  minimumActive,
}: NetworkDetailModalProps) {
  // The optional figures are tested with `!!` before their rows: a bare 0 to the left of `&&`
  // would itself be rendered, and React Native rejects a number outside a text element.
  const { expectedReturn, inflation, maxValidatorPerNominator, nominatorCount, unstakingPeriod } = chainStakingMetadata;
  const labels = i18n.inputLabel;
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setVisible}
      modalTitle={i18n.header.networkDetails}
      onBackButtonPress={() => setVisible(false)}
    >
      <MetaInfo hasBackgroundWrapper>
        {stakingType === StakingType.NOMINATED && (
          <>
            <MetaInfo.Number
              label={labels.maxNomination}
              value={maxValidatorPerNominator}
              valueColorSchema="even-odd"
            />
            {!!nominatorCount && <MetaInfo.Number label={labels.totalNominators} value={nominatorCount} />}
          </>
        )}
        {!!expectedReturn && !!inflation && (
          <MetaInfo.Default label={labels.estimatedEarnings}>
            <Earnings expectedReturn={expectedReturn} inflation={inflation} />
          </MetaInfo.Default>
        )}
        <MetaInfo.Minimum
          label={labels.minimumActive}
          value={minimumActive.value}
          decimals={minimumActive.decimals}
          suffix={minimumActive.symbol}
          valueColorSchema="success"
        />
        {!!unstakingPeriod && (
          <MetaInfo.Text
            label={labels.unstakingPeriod}
            value={getUnstakingPeriod(unstakingPeriod)}
            valueColorSchema="light"
          />
        )}
      </MetaInfo>
    </QlModal>
  );
}

/**
 * A return of 15 with an inflation of 8 reads 15% / 7%. The caller renders this only when both are
 * non-zero.
 */
function Earnings({ expectedReturn, inflation }: { expectedReturn: number; inflation: number }) {
  const { colorWhite, colorTextTertiary } = useQuilletTheme().qlThemes;
  // The integer, decimal and unit parts are coloured separately, so it takes all three to mute the
  // second figure.
  const dim = { intColor: colorTextTertiary, decimalColor: colorTextTertiary, unitColor: colorTextTertiary };
  // Decimal keeps the subtraction exact, where plain numbers would turn 0.3 - 0.1 into
  // 0.19999999999999998.
  return (
    <View style={styles.line}>
      <Number value={expectedReturn} decimal={0} size={14} suffix="%" />
      <Typography.Text style={{ color: colorWhite }}>{' / '}</Typography.Text>
      <Number value={new Decimal(expectedReturn).minus(inflation)} decimal={0} size={14} suffix="%" {...dim} />
      <Typography.Text style={{ color: colorTextTertiary }}>{` ${i18n.stakingScreen.afterInflation}`}</Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', alignItems: 'baseline' },
});
