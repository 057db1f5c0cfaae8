import {
  CheckCircleIcon,
  GlobeHemisphereWestIcon,
  ShieldCheckIcon,
  ShieldSlashIcon,
  XCircleIcon,
} from 'phosphor-react-native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, QlModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SiteAccountRow } from '@/components/site/SiteAccountRow';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ConnectWebsiteGeneralInfo } from './ConnectWebsiteGeneralInfo';
import { getSelection } from './siteConnection';
import { useSiteChange } from './useSiteChange';

export interface ConnectWebsiteModalProps {
  setVisible: (isVisible: boolean) => void;
  modalVisible: boolean;
  isNotConnected: boolean;
  isBlocked: boolean;
  authInfo?: AuthUrlInfo;
  /** Of the shown page. */
  url: string;
}

/** What the user has ticked lasts until the site's own record changes, and is for this site alone. */
function useSelection(authInfo: AuthUrlInfo | undefined) {
  const noted = authInfo ? getSelection(authInfo) : {};
  const basis = JSON.stringify([authInfo?.id, noted]);
  const [changed, setChanged] = useState({ basis, selection: noted });
  const selection = changed.basis === basis ? changed.selection : noted;
  const toggle = (address: string) =>
    setChanged({ basis, selection: { ...selection, [address]: !selection[address] } });
  /** There is something to give, or to take back. */
  const canConfirm = [...Object.values(selection), ...Object.values(noted)].includes(true);
  return { selection, toggle, canConfirm };
}

/** The sheet that shows which accounts a site may see, and lets the user change that. */
export function ConnectWebsiteModal(props: ConnectWebsiteModalProps) {
  const { setVisible, modalVisible, isNotConnected, isBlocked, authInfo, url } = props;
  const { colorError, colorWarning, colorTextLight1, colorTextLight4, marginSM } = useQuilletTheme().qlThemes;
  const sheet = useRef<SheetHandle>(null);
  const { selection, toggle, canConfirm } = useSelection(authInfo);
  const { isBusy, unblock, connect } = useSiteChange(authInfo?.id);
  const close = () => sheet.current?.close();

  useEffect(() => {
    if (modalVisible) dismissKeyboard();
  }, [modalVisible]);

  const closeButton = (type: 'primary' | 'secondary') => (
    <Button block type={type} disabled={type === 'primary' && isBusy} icon={getButtonIcon(XCircleIcon)} onPress={close}>
      {i18n.common.close}
    </Button>
  );

  const modes = {
    'not connected': {
      title: i18n.confirmation.siteNotConnected,
      message: i18n.confirmation.siteNotConnectedMessage,
      link: { linkIcon: <Icon phosphorIcon={GlobeHemisphereWestIcon} customSize={24} />, linkIconBg: colorWarning },
      footer: closeButton('primary'),
    },
    blocked: {
      title: i18n.confirmation.siteBlocked,
      message: i18n.confirmation.siteBlockedMessage,
      link: { linkIcon: <Icon phosphorIcon={ShieldSlashIcon} customSize={24} />, linkIconBg: colorError },
      footer: (
        <>
          {closeButton('secondary')}
          <Button
            block
            loading={isBusy}
            disabled={isBusy}
            icon={getButtonIcon(ShieldCheckIcon)}
            onPress={() => void unblock()}
          >
            {i18n.buttonTitles.unblock}
          </Button>
        </>
      ),
    },
    connected: {
      title: undefined,
      message: i18n.confirmation.siteConnected,
      link: {},
      footer: (
        <>
          {closeButton('secondary')}
          <Button
            block
            loading={isBusy}
            disabled={isBusy || !canConfirm}
            icon={getButtonIcon(CheckCircleIcon)}
            onPress={() => void connect(selection).then(close)}
          >
            {i18n.buttonTitles.confirm}
          </Button>
        </>
      ),
    },
  };
  const mode = isNotConnected || !authInfo ? 'not connected' : isBlocked ? 'blocked' : 'connected';
  const { title, message, link, footer } = modes[mode];

  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setVisible}
      modalBaseV2Ref={sheet}
      modalTitle={i18n.header.connectWebsite}
      titleTextAlign="center"
      isAllowSwipeDown={false}
      onBackButtonPress={close}
      footer={<View style={[styles.buttons, { gap: marginSM, paddingTop: marginSM }]}>{footer}</View>}
    >
      <View style={{ gap: marginSM }}>
        <ConnectWebsiteGeneralInfo request={{ id: url, url }} {...link} />
        {!!title && (
          <Typography.Title level={4} style={[styles.centered, { color: colorTextLight1 }]}>
            {title}
          </Typography.Title>
        )}
        <Typography.Text style={[styles.centered, { color: colorTextLight4 }]}>{message}</Typography.Text>
        {mode === 'connected' && <SiteAccounts selection={selection} onToggle={toggle} />}
      </View>
    </QlModal>
  );
}

interface SiteAccountsProps {
  selection: Record<string, boolean>;
  onToggle: (address: string) => void;
}

/** The current account first. Accounts that the wallet no longer has are left out. */
function SiteAccounts({ selection, onToggle }: SiteAccountsProps) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  const own = new Map(filterAuthorizeAccounts(accounts).map((account) => [account.address, account]));
  const addresses = Object.keys(selection).filter((address) => own.has(address));
  const inOrder = [
    ...addresses.filter((address) => address === currentAddress),
    ...addresses.filter((address) => address !== currentAddress),
  ];
  return inOrder.map((address) => (
    <SiteAccountRow
      key={address}
      address={address}
      name={own.get(address)?.name}
      isSelected={selection[address] ?? false}
      onPress={() => onToggle(address)}
    />
  ));
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  centered: { textAlign: 'center' },
});
