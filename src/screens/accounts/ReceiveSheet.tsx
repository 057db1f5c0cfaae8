import { CopyIcon, ShareNetworkIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';
import { withoutAutoLock } from '@/base/AutoLockState';
import { toShort } from '@/base/toShort';
import { Avatar, Button, Icon, QlModal, QRCode, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useCopyClipboard } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { captureView } from '@/platform/capture';
import { shareImage } from '@/platform/share';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ReceiveSheetProps {
  /** Empty until an account was chosen. */
  address: string;
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

/** An account's address for others to scan or to be sent. */
export function ReceiveSheet({ address, isVisible, setVisible }: ReceiveSheetProps) {
  const { colorTextLight4, padding, sizeXS } = useQuilletTheme().qlThemes;
  const copy = useCopyClipboard(address);
  const code = useRef<HostInstance>(null);

  const share = async () => {
    const pngBase64 = await captureView(code);
    const message = `My Public Address to Receive ${address}`;
    await withoutAutoLock(() => shareImage({ title: 'QR', message, pngBase64 }));
  };

  return (
    <QlModal
      isUseModalV2
      modalVisible={isVisible}
      setVisible={setVisible}
      modalTitle={i18n.header.yourAddress}
      titleTextAlign="center"
    >
      <View style={[styles.content, { gap: padding, paddingTop: padding }]}>
        {/* Android would leave out a view that only wraps another, and nothing could be captured. */}
        <View ref={code} collapsable={false}>
          {!!address && <QRCode value={address} errorLevel="Q" />}
        </View>
        <View style={[styles.row, { gap: sizeXS }]}>
          <Avatar value={address} size={24} />
          <Typography.Text style={{ color: colorTextLight4 }}>{toShort(address, 7, 7)}</Typography.Text>
          <Button
            type="ghost"
            size="xs"
            accessibilityLabel={i18n.common.copyToClipboard}
            icon={<Icon phosphorIcon={CopyIcon} size="sm" iconColor={colorTextLight4} />}
            onPress={copy}
          />
        </View>
        <View style={styles.wideRow}>
          <Button block icon={getButtonIcon(ShareNetworkIcon)} onPress={() => void share().catch(() => undefined)}>
            {i18n.common.share}
          </Button>
        </View>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  wideRow: { flexDirection: 'row', alignSelf: 'stretch' },
  content: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
