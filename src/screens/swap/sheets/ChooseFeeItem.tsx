import type { BigNumber } from 'bignumber.js';
import { CheckCircleIcon } from 'phosphor-react-native';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import { Icon, Logo, Typography, Web3Block } from '@/components/design-system-ui';
import { WholeNumber } from '@/components/rows/WholeNumber';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ChooseFeeItemProps {
  tokenSlug: string;
  symbol: string;
  /** The fee in this token; absent when nobody knows the token's price. */
  value?: BigNumber;
  selected: boolean;
  onSelect?: (slug: string) => void;
}

export function ChooseFeeItem({ tokenSlug, symbol, value, selected, onSelect }: ChooseFeeItemProps) {
  const { colorTextLight1, colorSuccess, colorBgSecondary, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <Web3Block
      onPress={() => onSelect?.(tokenSlug)}
      customStyle={{
        container: { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG },
        middle: { alignItems: 'flex-start' },
      }}
      leftItem={<Logo token={tokenSlug.toLowerCase()} size={40} />}
      middleItem={
        value ? (
          <WholeNumber
            value={value}
            decimal={0}
            suffix={symbol}
            size={14}
            formatType="custom"
            customFormatter={swapCustomFormatter}
            metadata={{ maxNumberFormat: 8 }}
          />
        ) : (
          <Typography.Text style={{ color: colorTextLight1 }}>{symbol}</Typography.Text>
        )
      }
      rightItem={selected && <Icon phosphorIcon={CheckCircleIcon} weight="fill" size="sm" iconColor={colorSuccess} />}
    />
  );
}
