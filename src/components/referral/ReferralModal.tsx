/*
 * Shows a sheet with the user's referral link, a button that copies it and one that opens a page
 * about the programme. Whether the sheet is open is the parent's state: it comes in as `visible`
 * and goes back through `setVisible`. The back button and the link to the page don't touch that
 * state themselves but ask the sheet to close through its handle. The copy button leaves the sheet
 * open.
 */
import { CopyIcon, GiftIcon, InfoIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { REFERRAL_URL, WEBSITE_URL } from '@/base/settings';
import { Button, Icon, QlModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useAppSelector } from '@/core/store/store';
import { useCopyClipboard } from '@/core/toast/useCopyClipboard';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ReferralModalProps {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  /**
   * Called when the sheet reports a change while `visible` is still true; reports from a sheet
   * that is already hidden are dropped.
   */
  onClose?: () => void;
}

/** The link with which the user invites others. */
export function ReferralModal({ visible, setVisible, onClose }: ReferralModalProps) {
  const theme = useQuilletTheme().qlThemes;
  const sheet = useRef<SheetHandle>(null);
  // The selector picks the code alone, so other changes of the account state don't draw the sheet
  // again. A code `abc` gives an address that ends in `/?refer=abc`.
  const link = `${REFERRAL_URL}/?refer=${useAppSelector(({ accountState }) => accountState.userReferralCode)}`;
  const copy = useCopyClipboard(link);
  // The handle is null until the sheet is mounted; the call then does nothing.
  const close = () => sheet.current?.close();

  const readMore = () => {
    close();
    // Nothing waits for the page to open. A failure is swallowed here, since it would otherwise
    // become an unhandled rejection.
    openLink(`${WEBSITE_URL}/growth-program`).catch(() => undefined);
  };

  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={visible}
      setVisible={setVisible}
      modalTitle="Referral Rewards"
      titleTextAlign="center"
      // Incoming links close sheets that are not shown too.
      onChangeModalVisible={() => visible && onClose?.()}
      onBackButtonPress={close}
      footer={
        <View style={[styles.footer, { gap: theme.sizeSM }]}>
          <Button block type="ghost" icon={getButtonIcon(InfoIcon)} onPress={readMore}>
            Know More
          </Button>
          <Button block icon={getButtonIcon(CopyIcon)} onPress={copy}>
            Copy
          </Button>
        </View>
      }
    >
      <View style={[styles.content, { gap: theme.size, paddingVertical: theme.padding }]}>
        <Icon phosphorIcon={GiftIcon} customSize={64} weight="fill" iconColor={theme.colorPrimary} />
        <Typography.Text style={[styles.text, { color: theme.colorTextLight3 }]}>
          Invite new users through your referral link and enjoy reward opportunities.
        </Typography.Text>
        <View style={[styles.link, { borderColor: theme.colorBorder, padding: theme.paddingSM }]}>
          <Typography.Text style={[styles.text, { color: theme.colorTextLight1 }]}>{link}</Typography.Text>
        </View>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  text: { textAlign: 'center' },
  link: { width: '100%', borderWidth: 1, borderRadius: 8 },
  footer: { flexDirection: 'row' },
});
