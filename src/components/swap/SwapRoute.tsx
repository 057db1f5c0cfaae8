import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { Logo, Typography } from '@/components/design-system-ui';
import type { SwapQuote } from '@/core/messages/records/swap';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The tokens that a swap passes through, joined by an arrow. */
export function SwapRoute({ swapRoute }: { swapRoute: SwapQuote['route'] }) {
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const { 'gray-3': lineColor, colorTextSecondary } = useQuilletTheme().qlThemes;
  const steps = swapRoute.path.map((slug) => ownValue(assetRegistry, slug)).filter((asset) => asset !== undefined);
  return (
    <View style={styles.route}>
      <View style={[styles.line, { backgroundColor: lineColor }]} />
      <View style={[styles.arrowhead, { borderLeftColor: lineColor }]} />
      {steps.map(({ slug, originChain, symbol }, index) => (
        <View
          // oxlint-disable-next-line react/no-array-index-key -- a route may come back to a token
          key={index}
          style={[styles.step, index === 0 && styles.first, index === steps.length - 1 && styles.last]}
        >
          <Logo token={slug.toLowerCase()} size={24} shape="circle" isShowSubLogo subNetwork={originChain} />
          <Typography.Text size="sm" ellipsis style={{ color: colorTextSecondary }}>
            {symbol}
          </Typography.Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  route: { flexDirection: 'row' },
  step: { flex: 1, height: 44, gap: 4, alignItems: 'center' },
  first: { alignItems: 'flex-start' },
  last: { alignItems: 'flex-end' },
  line: { position: 'absolute', top: 10, left: 28, right: 33, height: 2 },
  // A triangle, made of the left one of its borders.
  arrowhead: {
    position: 'absolute',
    top: 6,
    right: 27,
    borderTopWidth: 5,
    borderBottomWidth: 5,
    borderLeftWidth: 9,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
