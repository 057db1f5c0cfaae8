/*
 * Draws one row of the token list: logo and symbol, the available balance, the best yearly rate
 * and a mark for test networks. Everything shown comes from the group it is given; it keeps no
 * state, and what a press does is left to the parent. EarningRow provides the frame, with the rate
 * and the arrow at its end and the balance as its content.
 */
import { CaretRightIcon, MoonIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Icon, Number, Tag, Typography } from '@/components/design-system-ui';
import { getTokenLogo } from '@/components/logos';
import type { YieldGroupInfo } from '@/earning/groups/getYieldGroups';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { EarningRow } from './EarningRow';

export interface EarningGroupItemProps {
  /**
   * Its balance and rate are shown with `decimal={0}`, so both must arrive as ready figures and
   * not in the smallest unit of the token.
   */
  group: YieldGroupInfo;
  /**
   * Called without arguments, so the parent has to bind the group itself.
   */
  onPress: () => void;
}

/** All ways to earn with one token. */
export function EarningGroupItem({ group, onPress }: EarningGroupItemProps) {
  const { colorTextLight4, colorTextLight1, colorSuccess, fontSizeSM, fontSize } = useQuilletTheme().qlThemes;
  // A maxApy of 0 or undefined hides the whole rate block. The `!!` in front of it matters: a bare
  // 0 would be rendered as text outside a Text element, which React Native rejects.
  const { token, symbol, name, chain, balance, isTestnet, maxApy } = group;
  return (
    <EarningRow
      logo={getTokenLogo(token)}
      title={symbol}
      // Its tokens are named like those of other chains.
      subtitle={chain === 'bifrost' ? name : undefined}
      onPress={onPress}
      end={
        <>
          {!!maxApy && (
            <View style={styles.rate}>
              <View style={styles.line}>
                <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
                  Up to
                </Typography.Text>
                <Number
                  value={maxApy}
                  decimal={0}
                  size={fontSize}
                  suffix="%"
                  intColor={colorSuccess}
                  decimalColor={colorSuccess}
                  unitColor={colorSuccess}
                />
              </View>
              <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
                per year
              </Typography.Text>
            </View>
          )}
          <Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={colorTextLight1} />
        </>
      }
    >
      <View style={styles.line}>
        <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
          Available:
        </Typography.Text>
        <Number
          value={balance.value}
          decimal={0}
          size={fontSizeSM}
          suffix={symbol}
          intColor={colorTextLight4}
          decimalColor={colorTextLight4}
          unitColor={colorTextLight4}
        />
      </View>
      {isTestnet && (
        <Tag color="yellow" bgType="default" icon={<Icon phosphorIcon={MoonIcon} size="xxs" weight="fill" />}>
          Testnet
        </Tag>
      )}
    </EarningRow>
  );
}

/**
 * `line` sets a label beside its number, for the rate and for the balance.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rate: { alignItems: 'flex-end' },
});
