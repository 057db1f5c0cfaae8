/*
 * Draws one row of the pool list: the asset's symbol and the pool's short name, the reward rate,
 * the total value staked and a tag for the kind of earning. The pool brings its own statistics,
 * while the asset registry and the prices come from the store, because the staked value has to be
 * worked out from them.
 */
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { Divider, Typography } from '@/components/design-system-ui';
import { getNumberText } from '@/components/design-system-ui/number/numberParts';
import { getNetworkLogo } from '@/components/logos';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { getPoolApy } from '@/earning/getPoolApy';
import { getStakedValue } from '@/earning/groups/getYieldGroups';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { EarningRow } from './EarningRow';
import { EarningTypeTag } from './EarningTypeTag';

export interface EarningPoolItemProps {
  pool: YieldPoolInfo;
  /**
   * Called without arguments; the parent binds the pool.
   */
  onPress: () => void;
}

/** One way to earn with a token. */
export function EarningPoolItem({ pool, onPress }: EarningPoolItemProps) {
  const { colorTextLight1, colorTextLight4, colorSuccess } = useQuilletTheme().qlThemes;
  const { chain, type, metadata, statistic } = pool;
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  // May be undefined, in which case the title is blank and the staked value reads 'TBD'.
  const asset = ownValue(assets, metadata.inputAsset);
  const priceMap = useAppSelector(({ price }) => price.priceMap);
  const apy = getPoolApy(statistic);
  // Needs both the asset and a tvl; without either, 'TBD' stands in for a figure. The rate is
  // treated differently: its line is left out when there is none.
  const stakedValue =
    asset && statistic?.tvl ? getNumberText(getStakedValue(pool, { assetRegistry: assets, priceMap }), 0) : 'TBD';
  // The no-break space keeps label and value together when the line wraps. The inner text
  // overrides only the colour.
  const fact = (label: string, value: string, color: string) => (
    <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
      {`${label}\u00A0`}
      <Typography.Text size="sm" style={{ color }}>
        {value}
      </Typography.Text>
    </Typography.Text>
  );
  return (
    <EarningRow
      logo={getNetworkLogo(metadata.logo || chain, 40)}
      title={asset?.symbol ?? ''}
      subtitle={metadata.shortName}
      onPress={onPress}
      footer={
        <View style={styles.footer}>
          <Divider />
          <View style={styles.tag}>
            <EarningTypeTag type={type} chain={chain} />
          </View>
        </View>
      }
    >
      {!!apy && fact('Rewards:', `${getNumberText(apy, 0)}%`, colorSuccess)}
      {fact('Total value staked:', stakedValue, colorTextLight1)}
    </EarningRow>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8, marginTop: 8 },
  tag: { flexDirection: 'row' },
});
