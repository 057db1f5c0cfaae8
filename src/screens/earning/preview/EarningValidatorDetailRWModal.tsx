import { PlusCircleIcon } from 'phosphor-react-native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { toShort } from '@/base/toShort';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import type { AssetRegistry } from '@/chain-registry/types';
import { Avatar, Button, QlModal, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { deviceHeight } from '@/core/device';
import type {
  NominationPoolInfo,
  ValidatorInfo,
  YieldPoolInfo,
  YieldPoolTarget,
} from '@/core/messages/records/earning';
import { getPoolApy } from '@/earning/getPoolApy';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getPoolOffer } from '../pool-detail/getPoolOffer';
import { useEarlyValidation } from '../pool-detail/useEarlyValidation';

/** In ms: the sheet has left the screen by then. */
const CLOSING_TIME = 300;

export interface EarningValidatorDetailRWModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  validatorItem: YieldPoolTarget;
  poolInfo?: YieldPoolInfo;
  assetRegistry: AssetRegistry;
  /** Leaves the question whether the account could join to what follows. */
  bypassEarlyValidate?: boolean;
  onStakeMore: (slug: string, chain: string) => void;
  onCancel?: () => void;
}

/** One validator or nomination pool, and the way to stake on it. */
export function EarningValidatorDetailRWModal({
  modalVisible,
  setModalVisible,
  validatorItem,
  poolInfo,
  assetRegistry,
  bypassEarlyValidate = false,
  onStakeMore,
  onCancel,
}: EarningValidatorDetailRWModalProps) {
  const dismiss = () => {
    setModalVisible(false);
    onCancel?.();
  };
  const start = () => poolInfo && onStakeMore(poolInfo.slug, poolInfo.chain);
  const inputAsset = ownValue(assetRegistry, poolInfo?.metadata.inputAsset ?? '');
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      modalTitle={poolInfo && inputAsset ? getPoolOffer(poolInfo, inputAsset) : ''}
      titleTextAlign="center"
      titleStyle={styles.title}
      onChangeModalVisible={onCancel}
      onBackButtonPress={dismiss}
      footer={
        bypassEarlyValidate ? (
          <StakeButton onPress={start} />
        ) : (
          <CheckedStakeButton
            slug={poolInfo?.slug ?? ''}
            onPassed={() => {
              setModalVisible(false);
              setTimeout(start, CLOSING_TIME);
            }}
          />
        )
      }
    >
      <MetaInfo hasBackgroundWrapper valueColorScheme="light">
        <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
          <TargetFacts
            target={validatorItem}
            apy={inputAsset && getPoolApy(poolInfo?.statistic)}
            decimals={_getAssetDecimals(inputAsset)}
            symbol={_getAssetSymbol(inputAsset)}
          />
        </ScrollView>
      </MetaInfo>
    </QlModal>
  );
}

const StakeButton = ({ isBusy = false, onPress }: { isBusy?: boolean; onPress: () => void }) => (
  <View style={styles.footer}>
    <Button block icon={getButtonIcon(PlusCircleIcon)} loading={isBusy} disabled={isBusy} onPress={onPress}>
      Stake to earn
    </Button>
  </View>
);

/** Gone with the sheet, and an answer that comes later counts no more. */
function CheckedStakeButton({ slug, onPassed }: { slug: string; onPassed: () => void }) {
  const { isBusy, validate } = useEarlyValidation(slug, onPassed, 'I undestand');
  return <StakeButton isBusy={isBusy} onPress={() => slug && validate()} />;
}

interface TargetFactsProps {
  target: Partial<ValidatorInfo & NominationPoolInfo>;
  apy: number | undefined;
  decimals: number;
  symbol: string;
}

function TargetFacts({ target, apy, decimals, symbol }: TargetFactsProps) {
  const { colorTextLight4, colorTextLight1 } = useQuilletTheme().qlThemes;
  const { address = '', name, identity, commission, totalStake, nominatorCount, minBond } = target;
  const amount = { decimals, suffix: symbol };
  return (
    <>
      <Avatar value={address} size={64} />
      <Typography.Text style={{ color: colorTextLight4 }}>Validator</Typography.Text>
      <Typography.Text size="lg" style={[FontSemiBold, styles.name, { color: colorTextLight1 }]}>
        {name || identity || toShort(address)}
      </Typography.Text>
      {!!apy && <MetaInfo.Number label="APY:" value={apy} suffix="%" valueColorSchema="success" />}
      {!!commission && <MetaInfo.Number label="Commission:" value={commission} suffix="%" />}
      {!!totalStake && <MetaInfo.Number label="Total stake:" value={totalStake} {...amount} />}
      {!!nominatorCount && <MetaInfo.Number label="Nominator count:" value={nominatorCount} />}
      {!!minBond && <MetaInfo.Minimum label="Minimum active stake:" value={minBond} {...amount} />}
    </>
  );
}

const styles = StyleSheet.create({
  scroller: { maxHeight: deviceHeight / 2 },
  content: { alignItems: 'center', gap: 8 },
  title: { textAlign: 'center' },
  name: { textAlign: 'center' },
  footer: { flexDirection: 'row', paddingTop: 16 },
});
