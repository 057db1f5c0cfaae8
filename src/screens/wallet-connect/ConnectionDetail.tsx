/*
 * Shows one WalletConnect session, found in the store by the topic from the route: its host,
 * networks and accounts. All of that is worked out from the store on each render, and just the two
 * dialogs and the busy flag are local state. The disconnect button only opens the question;
 * confirming it sends the request to the background, closes the dialog, tells listeners through a
 * device event and leaves the screen.
 */
import { GlobeHemisphereWestIcon, InfoIcon, PlugsIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { chainsToWalletConnectChainInfos } from '@/chain-registry/walletConnectChains';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { Button, Icon, Image, QlModal, Typography } from '@/components/design-system-ui';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { getButtonIcon } from '@/components/getButtonIcon';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { getFavicon } from '@/components/site/sitePicture';
import { WCNetworkAvatarGroup } from '@/components/wallet-connect/WCNetworkAvatarGroup';
import { WCNetworkItem } from '@/components/wallet-connect/WCNetworkItem';
import { disconnectWalletConnectConnection } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { IS_DELETE_WC_EVENT } from './isDeleteWcEvent';
import { getSessionHost, getWCAccountList } from './sessions';

/** One connected dApp: what it may use, and the way to cut it off. */
export function ConnectionDetail({ navigation, route }: ScreenProps<'ConnectDetail'>) {
  // Both come from the screen that opened this one. `isLastItem` is not worked out again from the
  // sessions here; it decides where disconnecting leads.
  const { topic, isLastItem } = route.params;
  const theme = useQuilletTheme().qlThemes;
  const sessions = useAppSelector(({ walletConnect }) => walletConnect.sessions);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const allAccounts = useAppSelector(({ accountState }) => accountState.accounts);
  // Asking and being busy are separate: the dialog stays open with its button loading while the
  // request runs.
  const [isAsking, setIsAsking] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const [areNetworksOpen, setAreNetworksOpen] = useState(false);

  // Can be undefined, for instance when the session leaves the store while this screen is still
  // mounted. The lines below then fall back to an empty host and empty lists instead of failing.
  const session = sessions[topic];
  const host = session ? getSessionHost(session) : '';
  // Matches the wallet's own accounts with the namespaces of the session; the length of this list
  // is the number shown above the rows.
  const accounts = session ? getWCAccountList(allAccounts, session.namespaces) : [];
  // A namespace may come without `chains`. Two namespaces, one with chains A and B and one with
  // none, give the single list A, B.
  const chains = Object.values(session?.namespaces ?? {}).flatMap((namespace) => namespace.chains ?? []);
  const networks = chainsToWalletConnectChainInfos(chainInfoMap, chains);
  // From the slug of a network to its `supported` flag. Each row in the networks dialog gets the
  // whole map, and a slug that occurs twice keeps the later flag.
  const marks = Object.fromEntries(networks.map(({ slug, supported }) => [slug, supported]));

  const disconnect = async () => {
    // Locks the back button of the header and sets the dialog's button to loading until the
    // request has been answered.
    setIsBusy(true);
    // The rejection is turned into a toast right here, so the `await` doesn't throw and the flags
    // below are always reset.
    await disconnectWalletConnectConnection(topic).catch(() =>
      toast.show(i18n.message.failToDisconnect, { type: 'danger' }),
    );
    setIsBusy(false);
    setIsAsking(false);
    deviceEvents.emit(IS_DELETE_WC_EVENT, true);
    // Two screens are popped for the last connection, this one and the one beneath it. Otherwise
    // the list is shown again, with `isDelete` in its params.
    if (isLastItem) navigation.pop(2);
    else navigation.popTo('ConnectList', { isDelete: true });
  };

  // The empty state depends on there being no sessions at all, not on this one being absent. With
  // others left, the normal layout is drawn, with no picture for an empty host. Both dialogs stand
  // outside that choice, so they stay mounted whichever branch is shown.
  return (
    <ContainerWithSubHeader title={i18n.header.walletConnect} disabled={isBusy} onPressBack={() => navigation.goBack()}>
      {Object.keys(sessions).length === 0 ? (
        <EmptyList
          icon={GlobeHemisphereWestIcon}
          title={i18n.emptyScreen.walletConnectDetailEmptyTitle}
          message={i18n.emptyScreen.walletConnectEmptyDetailMessage}
        />
      ) : (
        <>
          <ScrollView style={styles.page} contentContainerStyle={{ padding: theme.padding, gap: theme.sizeXS }}>
            <MetaInfo hasBackgroundWrapper>
              <MetaInfo.Default label={i18n.inputLabel.dApp}>
                <View style={styles.value}>
                  {!!host && <Image src={getFavicon(host, 'ico')} shape="circle" squircleSize={20} />}
                  <Typography.Text ellipsis="start" style={[styles.text, { color: theme.colorTextLight1 }]}>
                    {host}
                  </Typography.Text>
                </View>
              </MetaInfo.Default>
              <MetaInfo.Default label={i18n.inputLabel.network}>
                <TouchableOpacity
                  accessibilityRole="button"
                  onPress={() => setAreNetworksOpen(true)}
                  style={styles.value}
                >
                  <WCNetworkAvatarGroup networks={networks} />
                  <Typography.Text style={{ color: theme.colorTextLight1 }}>
                    {i18n.formatString(i18n.message.connectedNetworks, networks.length)}
                  </Typography.Text>
                  <Icon phosphorIcon={InfoIcon} size="xs" iconColor={theme.colorTextLight4} />
                </TouchableOpacity>
              </MetaInfo.Default>
            </MetaInfo>
            <Typography.Text style={{ color: theme.colorTextLight4, marginTop: theme.marginXS }}>
              {i18n.formatString(i18n.message.connectedAccounts, accounts.length)}
            </Typography.Text>
            {accounts.map(({ address, name }) => (
              <AccountItemWithName key={address} address={address} accountName={name} avatarSize={24} />
            ))}
          </ScrollView>
          <View style={[styles.footer, { padding: theme.padding }]}>
            <Button block type="danger" icon={getButtonIcon(PlugsIcon)} onPress={() => setIsAsking(true)}>
              {i18n.buttonTitles.disconnect}
            </Button>
          </View>
        </>
      )}
      <DeleteModal
        visible={isAsking}
        setVisible={setIsAsking}
        title={i18n.header.disconnect}
        message={i18n.message.disconnectModalMessage}
        buttonTitle={i18n.buttonTitles.disconnect}
        buttonIcon={PlugsIcon}
        loading={isBusy}
        onCompleteModal={() => void disconnect()}
      />
      <QlModal
        isUseModalV2
        modalVisible={areNetworksOpen}
        setVisible={setAreNetworksOpen}
        modalTitle={i18n.header.connectedNetworks}
      >
        <View style={styles.networks}>
          {networks.map((network) => (
            <WCNetworkItem key={network.slug} item={network} selectedValueMap={marks} />
          ))}
        </View>
      </QlModal>
    </ContainerWithSubHeader>
  );
}

/**
 * `flexShrink` lets a long host give way to the picture beside it. Its text is then cut at the
 * start, which keeps the end of the host, the part with the domain, readable.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  text: { flexShrink: 1 },
  footer: { flexDirection: 'row' },
  networks: { width: '100%' },
});
