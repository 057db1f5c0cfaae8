/*
 * Draws one row of a list of WalletConnect sessions: picture, name, host and number of accounts.
 * The session comes from the parent, while the accounts and the known dApps are read from the
 * store, so the row follows changes in either. It keeps no state, and a press only passes the
 * topic up.
 */
import { CaretRightIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icon, Image, Typography } from '@/components/design-system-ui';
import { findDAppPicture, getFavicon } from '@/components/site/sitePicture';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import { useAppSelector } from '@/core/store/store';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getSessionHost, getWCAccountList } from './sessions';

export interface ConnectionItemProps {
  session: WalletConnectSessionRecord;
  /**
   * Gets the topic, the key under which the store keeps the session, not the record itself.
   */
  onPress: (topic: string) => void;
}

/** A dApp that is connected, with the number of its accounts. */
export function ConnectionItem({ session, onPress }: ConnectionItemProps) {
  const theme = useQuilletTheme().qlThemes;
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const dApps = useAppSelector(({ settings }) => settings.browserDApps.dApps);
  const host = getSessionHost(session);
  // The dApp states these about itself when it connects, so the name needn't match the host beside
  // it.
  const { name, url } = session.peer.metadata;
  // The picture comes from the list of known dApps when the address is found there; the icon of
  // the host stands in only when that gives null or undefined. The count covers accounts of this
  // wallet that match the session's namespaces, and is 0 when none does.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.5}
      onPress={() => onPress(session.topic)}
      style={[
        styles.row,
        { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG, gap: theme.sizeXS },
      ]}
    >
      <Image src={findDAppPicture(url, dApps) ?? getFavicon(host, 'ico')} shape="circle" squircleSize={28} />
      <Typography.Text ellipsis style={[FontSemiBold, styles.name, { color: theme.colorTextLight1 }]}>
        {name}
      </Typography.Text>
      <View style={styles.right}>
        <Typography.Text ellipsis="start" style={[styles.host, { color: theme.colorTextLight4 }]}>
          {host}
        </Typography.Text>
        <Typography.Text style={{ color: theme.colorTextLight4 }}>
          {String(getWCAccountList(accounts, session.namespaces).length)}
        </Typography.Text>
      </View>
      <Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={theme.colorTextLight3} />
    </TouchableOpacity>
  );
}

/**
 * `name` and `right` share the free width equally, so a long name can't push the host out. The
 * host takes at most 80 % of its half, which leaves room for the count.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', padding: 12, marginHorizontal: 16 },
  name: { flex: 1 },
  right: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  host: { maxWidth: '80%' },
});
