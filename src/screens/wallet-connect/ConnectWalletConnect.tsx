/*
 * Takes a WalletConnect link from the field or the QR scanner and asks the background to open the
 * connection. Both ways end in `connect`, which checks the link again, marks the screen busy and
 * goes back once the request has succeeded. The text lives in one state, from which the errors
 * under the field and the state of the button are worked out on each render.
 */
import { ScanIcon } from 'phosphor-react-native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { FieldButton } from '@/components/address-input/FieldButton';
import { Button, PageIcon, Typography } from '@/components/design-system-ui';
import { InputText } from '@/components/fields/InputText';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { explainPairingError } from '@/core/links/explainPairingError';
import { isValidUri, validWalletConnectUri } from '@/core/links/validWalletConnectUri';
import { addConnection } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard, setSoftKeyboardMode } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What is wrong with the link. It is undefined until something was typed. */
function checkUri(uri: string | undefined): string[] {
  // A field that was emptied holds "", not undefined, so clearing it asks for a link, while an
  // untouched field shows no error.
  if (uri === '') return [i18n.warningMessage.requireMessage];
  const error = uri === undefined ? null : validWalletConnectUri(uri);
  // The field takes a list of messages, so null becomes an empty one; the button counts the same
  // list.
  return error === null ? [] : [error];
}

/** Connects a dApp by its link, typed or scanned. */
export function ConnectWalletConnect({ navigation }: ScreenProps<'ConnectWalletConnect'>) {
  const theme = useQuilletTheme().qlThemes;
  const [uri, setUri] = useState<string>();
  const [isBusy, setIsBusy] = useState(false);
  // Whatever the call returns is handed to React as the cleanup of the effect. The empty list runs
  // it once per mount.
  useEffect(() => setSoftKeyboardMode('resize'), []);
  const errors = checkUri(uri);

  // The link is a parameter because the scanner calls this right after `setUri`, when `uri` in
  // this closure still has its earlier value.
  const connect = async (link: string | undefined) => {
    dismissKeyboard();
    // Submitting from the keyboard doesn't pass through the button's `disabled`, so an empty or
    // wrong link has to be stopped here as well.
    if (!link || !isValidUri(link) || isBusy) return;
    setIsBusy(true);
    try {
      // Awaited before going back: when it fails, the screen stays open with the link still in the
      // field, ready for another try.
      await addConnection({ uri: link });
      navigation.goBack();
    } catch (error) {
      // Clears the toasts of earlier tries, so that only the newest reason is on show.
      toast.hideAll();
      toast.show(explainPairingError(error as Error), { type: 'danger' });
    }
    // Reached after success and failure alike, since the error is caught above; otherwise the
    // field and the button would stay disabled.
    setIsBusy(false);
  };

  const { open, scannerProps } = useScanner((text) => {
    // The scanned text goes into the field even when it can't be used, because its error is shown
    // there. Spaces around it are cut off, as for typed text.
    setUri(text.trim());
    void connect(text.trim());
    return undefined; // the field says what is wrong with it
  });
  const scan = async () => {
    // The scanner opens only with the permission granted; with any other answer the screen stays
    // as it is.
    if ((await requestCameraPermission()) === 'granted') open();
  };

  // The back button of the header goes to Home, unlike a successful connection, which returns to
  // the screen before this one. It is disabled while a request runs.
  return (
    <ContainerWithSubHeader
      title={i18n.header.walletConnect}
      disabled={isBusy}
      onPressBack={() => navigation.popTo('Home')}
    >
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ padding: theme.padding, gap: theme.size }}
        keyboardShouldPersistTaps="handled"
      >
        <Typography.Text style={{ color: theme.colorTextTertiary, textAlign: 'center' }}>
          {i18n.message.connectWalletConnectMessage}
        </Typography.Text>
        <View style={[styles.icon, { marginVertical: theme.margin }]}>
          <PageIcon
            color={theme.colorPrimary}
            customIcon={<SVGImages.WalletConnect width={64} height={64} color={theme.colorPrimary} />}
          />
        </View>
        <View>
          <InputText
            label="URI"
            placeholder={i18n.placeholder.connectWalletPlaceholder}
            value={uri ?? ''}
            errorMessages={errors}
            isBusy={isBusy}
            disabled={isBusy}
            onChangeText={(text) => setUri(text.trim())}
            onSubmitField={() => void connect(uri)}
            rightIcon={
              <FieldButton
                icon={ScanIcon}
                title={i18n.title.scanQrCode}
                disabled={isBusy}
                onPress={() => void scan()}
              />
            }
          />
        </View>
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button
          block
          icon={<SVGImages.WalletConnect width={24} height={24} color="white" />}
          loading={isBusy}
          disabled={!uri || errors.length > 0 || isBusy}
          onPress={() => void connect(uri)}
        >
          {i18n.common.connect}
        </Button>
      </View>
      <AddressScanner {...scannerProps} />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  icon: { alignItems: 'center' },
  footer: { flexDirection: 'row' },
});
