import { DotsThreeIcon } from 'phosphor-react-native';
import type { WalletConnectChainInfo } from '@/chain-registry/walletConnectChains';
import { Icon, Typography } from '@/components/design-system-ui';
import { FieldRow } from '@/components/fields/FieldRow';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import { WCNetworkAvatarGroup } from '@/components/wallet-connect/WCNetworkAvatarGroup';
import { WCNetworkItem } from '@/components/wallet-connect/WCNetworkItem';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

interface NetworksProps {
  networks: WalletConnectChainInfo[];
}

/** The field that shows some networks, and the sheet with all of them. */
function NetworksField({
  networks,
  rows = networks,
  title,
  text,
}: NetworksProps & { rows?: WalletConnectChainInfo[]; title: string; text: string }) {
  const { colorTextLight1, colorTextLight4, padding } = useQuilletTheme().qlThemes;
  const marks = Object.fromEntries(networks.map(({ slug }) => [slug, true]));
  return (
    <BasicSelectModal
      isShowInput
      disabled={networks.length === 0}
      items={rows}
      title={title}
      titleTextAlign="center"
      beforeListItem={
        <Typography.Text style={{ color: colorTextLight4, textAlign: 'center', paddingBottom: padding }}>
          {text}
        </Typography.Text>
      }
      renderSelected={() => (
        <FieldRow
          outerStyle={{ marginBottom: 0 }}
          picture={<WCNetworkAvatarGroup networks={networks} />}
          content={text}
          textColor={colorTextLight1}
          button={<Icon phosphorIcon={DotsThreeIcon} size="sm" iconColor={colorTextLight4} />}
        />
      )}
      renderCustomItem={(item) => <WCNetworkItem item={item} selectedValueMap={marks} />}
    />
  );
}

/** What the wallet could do of a proposal that also requires other networks. */
export const WCNetworkSupported = ({ networks }: NetworksProps) => (
  <NetworksField
    networks={networks}
    title={i18n.message.supportedNetworks}
    text={i18n.formatString(i18n.message.networkSupported, networks.length)}
  />
);

/** The networks of one kind that the dApp gets; those that the wallet doesn't know are one row. */
export function WCNetworkSelected({ networks }: NetworksProps) {
  const known = networks.filter(({ supported }) => supported);
  const unknown = networks.length - known.length;
  const name = i18n.formatString(i18n.message.unknownNetworks, unknown);
  const unknownRow = { chainInfo: { name } as WalletConnectChainInfo['chainInfo'], slug: '', supported: false };
  return (
    <NetworksField
      networks={known}
      rows={unknown > 0 ? [...known, unknownRow] : known}
      title={i18n.header.selectNetwork}
      text={i18n.formatString(i18n.message.connectedNetworkConnected, known.length)}
    />
  );
}
