import { CaretRightIcon } from 'phosphor-react-native';
import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { QrPayload } from '@/components/qr-payload/QrPayload';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { encodeString } from '@/core/signing/codes/format';
import { ScannerContext } from '@/core/signing/ScannerContext';
import { SCANNER_QR_STEP } from '@/core/signing/scannerStep';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getRequestTitle, isMessage } from './getRequestTitle';
import { ResultDetail } from './ResultDetail';

/** Shows the signature to the wallet that has asked for it. */
export function SigningResult() {
  const { state, cleanup } = useContext(ScannerContext);
  const theme = useQuilletTheme().qlThemes;
  const goHome = useGoHome();
  const [isDetailOpen, setIsDetailOpen] = useState(false);
  useHandlerHardwareBackPress(true);
  if (state.step !== SCANNER_QR_STEP.FINAL_STEP) return null;
  const { request, signedData } = state;
  const leave = () => {
    goHome();
    cleanup();
  };
  return (
    <ContainerWithSubHeader title={getRequestTitle(request)} onPressBack={leave}>
      <ScrollView contentContainerStyle={[styles.content, { padding: theme.padding, gap: theme.sizeLG }]}>
        <Typography.Text style={[styles.text, { color: theme.colorTextTertiary }]}>
          {isMessage(request) ? i18n.common.scanSignatureToSignMessage : i18n.common.scanSignatureToSignTransaction}
        </Typography.Text>
        <QrPayload value={encodeString(signedData.replace(/^0x/, ''))} skipEncoding />
        <Button
          type="ghost"
          size="xs"
          icon={<Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={theme.colorTextTertiary} />}
          onPress={() => setIsDetailOpen(true)}
        >
          {i18n.common.viewDetails}
        </Button>
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button block onPress={leave}>
          {i18n.common.backToHome}
        </Button>
      </View>
      <ResultDetail signed={state} isVisible={isDetailOpen} onClose={() => setIsDetailOpen(false)} />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  text: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
});
