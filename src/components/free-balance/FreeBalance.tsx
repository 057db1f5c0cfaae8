import { Typography } from '@/components/design-system-ui';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FreeBalanceDisplay, type FreeBalanceDisplayProps } from './FreeBalanceDisplay';
import { useBalanceReport } from './useBalanceReport';

export interface FreeBalanceProps extends Pick<
  FreeBalanceDisplayProps,
  'label' | 'tokenSlug' | 'hidden' | 'showNetwork' | 'style'
> {
  address?: string;
  /** Slug. */
  chain?: string;
  /** Follows the balance instead of reading it once. */
  isSubscribe?: boolean;
  onBalanceReady?: (isReady: boolean) => void;
}

/** What an account can transfer, as a line of a form. */
export function FreeBalance({
  address,
  chain,
  tokenSlug,
  hidden,
  isSubscribe,
  onBalanceReady,
  ...displayProps
}: FreeBalanceProps) {
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  const { chainInfo, refreshBalance: _, ...balance } = useGetBalance(chain, address, tokenSlug, isSubscribe);
  useBalanceReport(balance, onBalanceReady);

  if (!address && !hidden) {
    return (
      <Typography.Text style={[{ color: colorTextTertiary }, displayProps.style]}>
        Select account to view available balance
      </Typography.Text>
    );
  }
  if (!address && !chain) return null;
  return (
    <FreeBalanceDisplay
      {...displayProps}
      {...balance}
      tokenSlug={tokenSlug}
      hidden={hidden}
      chainName={chainInfo?.name}
    />
  );
}
