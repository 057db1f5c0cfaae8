import { StyleSheet, View } from 'react-native';
import type { WalletConnectChainInfo } from '@/chain-registry/walletConnectChains';
import { Logo, Typography } from '@/components/design-system-ui';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const SHOWN = 3;

/** The overlapping logos of up to three networks, the last one under the count of those left out. */
export function WCNetworkAvatarGroup({ networks }: { networks: readonly WalletConnectChainInfo[] }) {
  const { fontSizeXS, lineHeightXS, colorTextBase } = useQuilletTheme().qlThemes;
  const size = networks.length > 2 ? 20 : 24;
  const surplus = networks.length - SHOWN;
  return (
    <View style={styles.row}>
      {networks.slice(0, SHOWN).map(({ slug }, index) => (
        <View key={slug} style={[index > 0 && styles.next, { opacity: index === 0 && networks.length > 1 ? 0.5 : 1 }]}>
          <Logo network={slug} size={size} shape="squircle" />
        </View>
      ))}
      {surplus > 0 && (
        <View style={[styles.count, { width: size, height: size }]}>
          <Typography.Text
            style={[FontBold, { fontSize: fontSizeXS, lineHeight: fontSizeXS * lineHeightXS, color: colorTextBase }]}
          >
            {`+${surplus}`}
          </Typography.Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  next: { marginLeft: -8 },
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
