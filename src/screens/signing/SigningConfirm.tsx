/*
 * Asks the user to approve a scanned request and then to enter the password. The scanner context
 * supplies the request and the current step, as well as the functions that sign and that drop the
 * request. Approving only opens the password sheet; confirming there starts the signing. A failure
 * brings the sheet back with an explanation, while cancelling or going back calls cleanup.
 */
import { useContext, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { HIDE_MODAL_DURATION } from '@/base/constants';
import { wait } from '@/base/wait';
import { Button, Typography } from '@/components/design-system-ui';
import { TextField } from '@/components/fields/TextField';
import { PasswordModal } from '@/components/password/PasswordModal';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { explainError } from '@/core/messages/explainError';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import type { QrRequest } from '@/core/signing/codes/readPayload';
import { ScannerContext } from '@/core/signing/ScannerContext';
import { SCANNER_QR_STEP } from '@/core/signing/scannerStep';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getRequestTitle } from './getRequestTitle';
import { useGetAccountAndNetworkScanned } from './useGetAccountAndNetworkScanned';

export function SigningConfirm() {
  const { state } = useContext(ScannerContext);
  // The step check also narrows the state, so the request is known to exist. Leaving the step
  // unmounts ConfirmRequest, and its flags and errors start afresh for the next request.
  return state.step === SCANNER_QR_STEP.CONFIRM_STEP ? <ConfirmRequest request={state.request} /> : null;
}

/** Asks whether the account should sign, and for the password. */
function ConfirmRequest({ request }: { request: QrRequest }) {
  const { signDataLegacy, cleanup } = useContext(ScannerContext);
  const theme = useQuilletTheme().qlThemes;
  const { account, network } = useGetAccountAndNetworkScanned(request);
  // Turns off the back, cancel and approve buttons during signing, so that they can't drop the
  // request halfway or ask again.
  const [isBusy, setIsBusy] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const [errors, setErrors] = useState<string[]>();
  useHandlerHardwareBackPress(true);
  // Without a matching account nothing can be signed, so the request is dropped. This is done in
  // an effect because cleanup must not run during rendering.
  useEffect(() => {
    if (!account) cleanup();
  }, [account, cleanup]);
  // Stays below the hooks, which have to run in the same order on every render.
  if (!account) return null;

  // Closes the password sheet before signing starts. On success isBusy is left set, so the buttons
  // stay off until the component goes away.
  const sign = async (password: string) => {
    setIsBusy(true);
    setIsAsking(false);
    try {
      await signDataLegacy(request, password);
    } catch (error) {
      setIsBusy(false);
      // Gives the sheet time to finish closing; only then are the error set and the sheet opened
      // again.
      await wait(HIDE_MODAL_DURATION);
      // "||" also covers an error that is explained by an empty text.
      setErrors([explainError(error as Error) || i18n.errorMessage.unknownError]);
      setIsAsking(true);
    }
  };

  // Undefined when the network is unknown or has no Substrate details; the address is then shown
  // unchanged. A prefix of 0 is valid and still reformats it.
  const prefix = network?.substrateInfo?.addressPrefix;
  return (
    <ContainerWithSubHeader title={getRequestTitle(request)} disabled={isBusy} onPressBack={cleanup}>
      <ScrollView contentContainerStyle={{ padding: theme.padding, gap: theme.sizeXS }}>
        <Typography.Text style={[styles.question, { color: theme.colorTextTertiary, paddingBottom: theme.padding }]}>
          {i18n.signingAction.approveRequestThisAcc}
        </Typography.Text>
        <TextField label={i18n.common.accountName} text={account.name} />
        <TextField
          label={i18n.common.accountAddress}
          text={prefix === undefined ? account.address : reformatAddress(account.address, prefix)}
          disabled
          isWrapping
          outerStyle={{ paddingBottom: theme.sizeXS }}
        />
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding, gap: theme.sizeSM }]}>
        <Button block type="secondary" disabled={isBusy} onPress={cleanup}>
          {i18n.common.cancel}
        </Button>
        <Button block loading={isBusy} disabled={isBusy} onPress={() => setIsAsking(true)}>
          {i18n.buttonTitles.approve}
        </Button>
      </View>
      <PasswordModal
        visible={isAsking}
        setModalVisible={setIsAsking}
        isBusy={isBusy}
        onConfirm={(password) => void sign(password)}
        errorArr={errors}
        setErrorArr={setErrors}
      />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  question: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
});
