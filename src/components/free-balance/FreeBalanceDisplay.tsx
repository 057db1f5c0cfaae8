import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ActivityIndicator, Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FreeAmount, type ShownBalance } from './FreeAmount';

export interface FreeBalanceDisplayProps {
  label?: string;
  /** Slug of the token that is moved. */
  tokenSlug?: string;
  /** "NATIVE" shows the chain's own coin alone. */
  tokenType?: string;
  nativeTokenSlug?: string;
  nativeTokenBalance?: ShownBalance;
  tokenBalance?: ShownBalance;
  isLoading?: boolean;
  error?: string | null;
  /** Keeps the line's place, but draws nothing. */
  hidden?: boolean;
  /** Names the chain behind each symbol. */
  showNetwork?: boolean;
  chainName?: string;
  style?: StyleProp<ViewStyle>;
}

/** "Sender available balance: 1.5 ETH and 250 USDT", or what is wrong with it. */
export function FreeBalanceDisplay({
  label,
  tokenSlug,
  tokenType,
  nativeTokenSlug,
  nativeTokenBalance,
  tokenBalance,
  isLoading = false,
  error,
  hidden = false,
  showNetwork = false,
  chainName = '',
  style,
}: FreeBalanceDisplayProps) {
  const { colorTextTertiary, colorError } = useQuilletTheme().qlThemes;
  const color = { color: colorTextTertiary };
  const shownChain = showNetwork ? chainName : undefined;

  if (error) {
    return (
      <View style={[styles.row, hidden && styles.hidden, style]}>
        <Typography.Text ellipsis style={[styles.error, { color: colorError }]}>
          {error}
        </Typography.Text>
      </View>
    );
  }
  const isOtherToken = tokenType !== 'NATIVE' && !!tokenSlug && tokenSlug !== nativeTokenSlug;
  return (
    <View style={[styles.row, hidden && styles.hidden, style]}>
      <Typography.Text style={color}>{`${label ?? `${i18n.sendToken.senderAvailableBalance}:`} `}</Typography.Text>
      {isLoading && <ActivityIndicator size={14} />}
      {!isLoading && nativeTokenBalance && <FreeAmount balance={nativeTokenBalance} chainName={shownChain} />}
      {!isLoading && isOtherToken && tokenBalance && (
        <>
          <Typography.Text style={color}>{` ${i18n.common.and} `}</Typography.Text>
          <FreeAmount balance={tokenBalance} chainName={shownChain} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  hidden: { opacity: 0 },
  error: { flex: 1 },
});
