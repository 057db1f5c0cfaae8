/*
 * Leads from the choice of export kinds through the password to the secrets, on a single screen.
 * `secrets` alone tells the two phases apart: while it is undefined the list and the confirm
 * button show, and confirming opens the password sheet. The sheet passes the password to
 * `fetchSecrets`, whose success fills `secrets` and brings up the results. `isBusy` is shared by
 * the header, the list, the sheet and the hardware back handler while the request runs.
 */
import { CheckCircleIcon, XIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { wait } from '@/base/wait';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordModal } from '@/components/password/PasswordModal';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ExportResults } from './ExportResults';
import { type ExportedSecrets, exportSecrets } from './exportSecrets';
import { type ExportType, getResultTitle } from './exportTypes';
import { SelectExportType } from './SelectExportType';

/** In ms: the sheet shows that it is busy by then. */
const EXPORT_DELAY = 500;

/** Hands an account's secrets to its owner, who has to give the wallet's password for it. */
export function AccountExport({ navigation, route }: ScreenProps<'AccountExport'>) {
  const theme = useQuilletTheme().qlThemes;
  const account = useGetAccountByAddress(route.params.address);
  const goHome = useGoHome();
  // Serves twice: as the request, and later to decide which results and title are shown. The two
  // agree because the list takes no presses while busy and is gone once there are secrets.
  const [selected, setSelected] = useState<ExportType[]>([]);
  const [isAsking, setIsAsking] = useState(false);
  const [errors, setErrors] = useState<string[]>();
  const [isBusy, setIsBusy] = useState(false);
  /** There once the password was right. */
  const [secrets, setSecrets] = useState<ExportedSecrets>();
  useHandlerHardwareBackPress(isBusy);
  // Nothing is shown for an address without an account. The return stands below the hooks, because
  // they have to run in the same order on every render.
  if (!account) return null;

  const fetchSecrets = async (password: string) => {
    setIsBusy(true);
    // Waits after the busy flag is set and before the export starts, so that the flag is drawn
    // first.
    await wait(EXPORT_DELAY);
    try {
      // One failed request rejects the whole export, so no partial results appear. The sheet
      // closes on success alone; after a failure it stays open with the error for another try.
      setSecrets(await exportSecrets(account, selected, password));
      setIsAsking(false);
    } catch {
      setErrors([i18n.errorMessage.invalidPassword]);
    }
    // Reached after success and failure alike, since the catch lets nothing through. Without it
    // the header and the back handler would stay in their busy state.
    setIsBusy(false);
  };

  // With one kind selected the header names that result, with several it gets a general title and
  // each result carries its own.
  return (
    <SubScreenContainer
      navigation={navigation}
      title={secrets ? getResultTitle(selected) : i18n.header.exportAccount}
      disabled={isBusy}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      onPressRightIcon={goHome}
    >
      <ScrollView style={styles.page} contentContainerStyle={{ padding: theme.padding, gap: theme.size }}>
        <AlertBox type="warning" title={i18n.warning.warningAccTitle} description={i18n.warning.warningAccMessage} />
        {secrets ? (
          <ExportResults account={account} selected={selected} secrets={secrets} />
        ) : (
          <SelectExportType
            account={account}
            selectedItems={selected}
            setSelectedItems={setSelected}
            loading={isBusy}
          />
        )}
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        {secrets ? (
          <Button block icon={getButtonIcon(CheckCircleIcon)} disabled={isBusy} onPress={() => navigation.goBack()}>
            {i18n.buttonTitles.finish}
          </Button>
        ) : (
          <Button block disabled={selected.length === 0} onPress={() => setIsAsking(true)}>
            {i18n.buttonTitles.confirm}
          </Button>
        )}
      </View>
      <PasswordModal
        visible={isAsking}
        setModalVisible={setIsAsking}
        isBusy={isBusy}
        onConfirm={(password) => void fetchSecrets(password)}
        errorArr={errors}
        setErrorArr={setErrors}
      />
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, footer: { flexDirection: 'row' } });
