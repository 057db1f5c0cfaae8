import { EyeIcon, XIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { InputAddress } from '@/components/address-input/InputAddress';
import { Button, PageIcon, Typography } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { readOnlyScan } from '@/core/accounts/accountCodes';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { addExternalAccount } from './addExternalAccount';

/** What is wrong with the typed text. It is undefined until something was typed. */
function checkText(text: string | undefined, isAddress: boolean): string[] | undefined {
  if (text === '') return [i18n.warningMessage.requireMessage];
  return text && !isAddress ? [i18n.errorMessage.invalidAddress] : undefined;
}

/** Adds any account, to be watched without its key. */
export function AttachReadOnly({ navigation }: ScreenProps<'AttachReadOnly'>) {
  const theme = useQuilletTheme().qlThemes;
  const goHome = useGoHome();
  const name = useGetDefaultAccountName();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  /** Undefined until something was typed. */
  const [address, setAddress] = useState<string>();
  /** What the engine says of the address. */
  const [refusals, setRefusals] = useState<string[]>([]);
  const [isBusy, setIsBusy] = useState(false);
  useHandlerHardwareBackPress(isBusy);

  const scan = readOnlyScan(address ?? '');
  const errors = checkText(address, scan !== null) ?? refusals;

  const attach = async () => {
    if (!scan) return;
    setIsBusy(true);
    try {
      const errorsFound = await addExternalAccount(scan, name);
      setRefusals(errorsFound);
      if (errorsFound.length === 0) goHome();
    } catch (reason) {
      setRefusals([explainError(reason as Error)]);
    }
    setIsBusy(false);
  };
  const canAttach = !!scan && errors.length === 0 && !isBusy;
  const submit = () => {
    dismissKeyboard();
    if (canAttach) void afterUnlock(attach)()?.catch(() => undefined);
  };

  return (
    <ContainerWithSubHeader
      title={i18n.header.attachReadOnlyAcc}
      disabled={isBusy}
      onPressBack={() => navigation.goBack()}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      onPressRightIcon={goHome}
    >
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ padding: theme.padding, gap: theme.size }}
        keyboardShouldPersistTaps="handled"
      >
        <Typography.Text style={[styles.description, { color: theme.colorTextTertiary }]}>
          {i18n.attachAccount.attachWatchOnlyAccMessage}
        </Typography.Text>
        <View style={[styles.icon, { marginVertical: theme.margin }]}>
          <PageIcon icon={EyeIcon} color={theme.colorSuccess} />
        </View>
        <InputAddress
          label={i18n.common.accountAddress}
          placeholder={i18n.placeholder.accountAddress}
          value={address}
          isValidValue={errors.length === 0}
          saveAddress={false}
          disabled={isBusy}
          readonly={isBusy}
          onChangeText={(text) => {
            setRefusals([]);
            setAddress(text);
          }}
          onSubmitEditing={submit}
        />
        {errors.map((message) => (
          <Warning key={message} isDanger message={message} />
        ))}
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button block icon={getButtonIcon(EyeIcon)} disabled={!canAttach} loading={isBusy} onPress={submit}>
          {i18n.buttonTitles.attachWatchOnlyAcc}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  description: { textAlign: 'center' },
  icon: { alignItems: 'center' },
  footer: { flexDirection: 'row' },
});
