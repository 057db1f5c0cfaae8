import { getNumberText } from '@/components/design-system-ui/number/numberParts';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { i18n } from '@/i18n/i18n';
import { themeTokens } from '@/theme/tokens/themeTokens';
import { TargetRow, type TargetRowProps } from '../TargetRow';

export interface StakingPoolItemProps extends Pick<
  TargetRowProps,
  'address' | 'name' | 'onPress' | 'onPressRightButton'
> {
  id: number;
  bondedAmount: string;
  symbol: string;
  decimals: number;
  isProfitable: boolean;
}

const { colorSuccess, colorError } = themeTokens;

export function StakingPoolItem({
  id,
  name,
  bondedAmount,
  symbol,
  decimals,
  isProfitable,
  ...rowProps
}: StakingPoolItemProps) {
  const { bonded, poolId } = i18n.message;
  return (
    <TargetRow
      {...rowProps}
      name={name || i18n.formatString(poolId, id)}
      details={
        <>
          {`${bonded}${getNumberText(bondedAmount, decimals)} ${symbol} - `}
          <TextComponent style={{ color: isProfitable ? colorSuccess : colorError }}>
            {isProfitable ? 'Earning' : 'Not\u00A0earning'}
          </TextComponent>
        </>
      }
    />
  );
}
