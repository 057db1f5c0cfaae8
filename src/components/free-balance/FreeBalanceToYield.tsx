import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ActivityIndicator, Typography } from '@/components/design-system-ui';
import { useGetBalance, type TransferableBalance } from '@/core/balances/useGetBalance';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FreeAmount } from './FreeAmount';
import { useBalanceReport } from './useBalanceReport';

export interface TokenOnChain {
  /** Asset slug. */
  token: string;
  /** Chain slug. */
  chain: string;
}

type BalanceState = Pick<TransferableBalance, 'isLoading' | 'error'>;

interface FreeBalanceToYieldProps {
  address?: string;
  /** All that can feed the transaction, in the order in which it is shown. */
  tokens: TokenOnChain[];
  label?: string;
  onBalanceReady?: (isReady: boolean) => void;
  /** Draws nothing, but goes on loading and reporting. */
  hidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What an account can transfer, for transactions that fetch tokens from other chains as well. */
export function FreeBalanceToYield({
  address = '',
  tokens,
  label = `${i18n.sendToken.senderAvailableBalance}:`,
  onBalanceReady,
  hidden = false,
  style,
}: FreeBalanceToYieldProps) {
  const { colorTextTertiary, colorError } = useQuilletTheme().qlThemes;
  const [states, setStates] = useState<Record<string, BalanceState>>({});
  const shownStates = tokens.map(({ token }) => states[token]);
  const isLoading = !address || shownStates.some((state) => state?.isLoading !== false);
  const error = shownStates.find((state) => state?.error)?.error ?? null;
  useBalanceReport({ isLoading, error }, onBalanceReady);

  const color = { color: colorTextTertiary };
  if (!address && !hidden) {
    return <Typography.Text style={[color, style]}>Select account to view available balance</Typography.Text>;
  }
  const spansChains = new Set(tokens.map(({ chain }) => chain)).size > 1;
  return (
    <View style={[styles.row, hidden && styles.hidden, style]}>
      {!error && <Typography.Text style={color}>{`${label} `}</Typography.Text>}
      {isLoading && <ActivityIndicator size={14} />}
      {error && <Typography.Text style={{ color: colorError }}>{error}</Typography.Text>}
      {tokens.map(({ token, chain }, index) => (
        <TokenPart
          key={token}
          address={address}
          token={token}
          chain={chain}
          isFirst={index === 0}
          showNetwork={spansChains}
          showContent={!isLoading && !error}
          onChange={(state) => setStates((old) => ({ ...old, [token]: state }))}
        />
      ))}
    </View>
  );
}

interface TokenPartProps extends TokenOnChain {
  address: string;
  isFirst: boolean;
  showNetwork: boolean;
  showContent: boolean;
  onChange: (state: BalanceState) => void;
}

function TokenPart({ address, token, chain, isFirst, showNetwork, showContent, onChange }: TokenPartProps) {
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  const { isLoading, error, chainInfo, ...balance } = useGetBalance(chain, address, token, true);
  const report = useEffectEvent(onChange);
  useEffect(() => report({ isLoading, error }), [isLoading, error]);

  if (isLoading || !showContent) return null;
  const { nativeTokenBalance, tokenBalance, nativeTokenSlug } = balance;
  return (
    <>
      {!isFirst && (
        <Typography.Text
          style={[styles.and, { color: colorTextTertiary }]}
        >{`\u00A0${i18n.common.and}\u00A0`}</Typography.Text>
      )}
      <FreeAmount
        balance={token === nativeTokenSlug ? nativeTokenBalance : tokenBalance}
        chainName={showNetwork ? chainInfo?.name : undefined}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  hidden: { display: 'none' },
  and: { fontSize: 14 },
});
