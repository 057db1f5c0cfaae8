import { WarningCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import type { WalletConnectChainInfo } from '@/chain-registry/walletConnectChains';
import { Icon, Logo, Typography } from '@/components/design-system-ui';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface WCNetworkItemProps {
  item: WalletConnectChainInfo;
  /** By slug; all others carry the warning sign. */
  selectedValueMap: Readonly<Record<string, boolean>>;
}

/** A network that a dApp elsewhere wants to use. */
export function WCNetworkItem({ item: { slug, chainInfo }, selectedValueMap }: WCNetworkItemProps) {
  const { colorTextLight1, colorWarning, paddingSM, sizeXS } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.row, { paddingHorizontal: paddingSM, gap: sizeXS }]}>
      <Logo network={slug} size={28} shape="circle" />
      <Typography.Text ellipsis style={[FontSemiBold, styles.name, { color: colorTextLight1 }]}>
        {chainInfo?.name ?? ''}
      </Typography.Text>
      {!selectedValueMap[slug] && (
        <Icon phosphorIcon={WarningCircleIcon} weight="fill" size="sm" iconColor={colorWarning} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 52, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
});
