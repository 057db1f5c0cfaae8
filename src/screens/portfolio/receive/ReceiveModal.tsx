/*
 * Shows an address as a QR code and in short form, with buttons to copy it, open its explorer page
 * or share it. The address and network from the props go through getReceiveAddress and
 * getAddressPageLink on each render. Either may return an empty string, and that is what hides the
 * QR code and disables the buttons. Copying and sharing use the full address; just the label is
 * shortened. Whether the modal is visible is the parent's state.
 */
import { CopyIcon, GlobeIcon, ShareNetworkIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';
import { withoutAutoLock } from '@/base/AutoLockState';
import { toShort } from '@/base/toShort';
import { Button, QlModal, QRCode, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { getButtonIcon } from '@/components/getButtonIcon';
import { getNetworkLogo } from '@/components/logos';
import { useFetchChainInfo } from '@/core/chains/useFetchChainInfo';
import { copyToClipboard } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { shareImage } from '@/platform/share';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getAddressPageLink } from './getAddressPageLink';
import { getReceiveAddress } from './getReceiveAddress';

export interface ReceiveModalProps {
  /** The account's address in any form. */
  address?: string;
  /**
   * Slug of the chain. When no chain is found for it, the address is shown as it came, but the
   * explorer and share buttons stay disabled.
   */
  selectedNetwork?: string;
  modalVisible: boolean;
  /**
   * ReceiveDialogs passes a setter that also forgets the chosen account and chain on false, so
   * closing has to go through it.
   */
  setModalVisible: (isVisible: boolean) => void;
}

/** The account's address on one chain, to be read, copied, shared or taken from its QR code. */
export function ReceiveModal({ address, selectedNetwork, modalVisible, setModalVisible }: ReceiveModalProps) {
  const theme = useQuilletTheme().qlThemes;
  const sheet = useRef<SheetHandle>(null);
  // Null while there is no address, as the QR code is not rendered then; share does nothing in
  // that case.
  const qrCode = useRef<Svg>(null);
  const chain = useFetchChainInfo(selectedNetwork);
  // An EVM address on Polkadot becomes '' here, while a Substrate one is rewritten with the
  // chain's prefix.
  const shownAddress = getReceiveAddress(address, chain);
  const pageLink = getAddressPageLink(shownAddress, chain);

  const share = () => {
    // The share button is disabled without a chain; otherwise the text would read "undefined" in
    // place of the slug.
    const message = `My Public Address to Receive ${chain?.slug.toUpperCase()}: ${shownAddress}`;
    // The image arrives in a callback, so sharing has to start in there and not after this call.
    qrCode.current?.toDataURL((pngBase64) => {
      void withoutAutoLock(() => shareImage({ message, pngBase64, title: 'QR' }));
    });
  };

  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      onBackButtonPress={() => sheet.current?.close()}
      modalTitle={i18n.header.yourAddress}
    >
      <View style={styles.content}>
        {!!shownAddress && <QRCode value={shownAddress} errorLevel="Q" qrRef={qrCode} />}
        <View style={[styles.address, { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG }]}>
          {getNetworkLogo(chain?.slug ?? 'default', 24)}
          <Typography.Text style={[styles.text, { color: theme.colorTextLight4 }]}>
            {toShort(shownAddress, 7, 7)}
          </Typography.Text>
          <Button
            type="ghost"
            size="xs"
            icon={getButtonIcon(CopyIcon, 'regular', 'sm')}
            accessibilityLabel={i18n.common.copyToClipboard}
            disabled={!shownAddress}
            onPress={() => void copyToClipboard(shownAddress)}
          />
        </View>
        <View style={styles.buttons}>
          <Button
            block
            type="secondary"
            icon={getButtonIcon(GlobeIcon)}
            disabled={!pageLink}
            onPress={() => void openLink(pageLink)}
          >
            {i18n.common.explorer}
          </Button>
          <Button block icon={getButtonIcon(ShareNetworkIcon)} disabled={!chain || !shownAddress} onPress={share}>
            {i18n.common.share}
          </Button>
        </View>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', gap: 16, paddingTop: 8 },
  address: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingRight: 4 },
  text: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
});
