import { CheckCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { createPasswordPair, type PasswordPairField } from '@/components/password/passwordPair';
import { useFormControl } from '@/core/form/useFormControl';
import { createKeychainPassword } from '@/core/lock/biometricKeychain';
import { keyringChangeMasterPassword } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { store } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { sendReport } from '@/services/user/userReports';
import { getRefusals } from './getRefusals';
import { leaveCreatePassword } from './leaveCreatePassword';
import { NewPasswordFields } from './NewPasswordFields';
import { PasswordWarning } from './PasswordWarning';
import { StepScreen } from './StepScreen';

/** Tells the user service that a signed-in user is set up. False when the user has to try again. */
async function reportToUserService(): Promise<boolean> {
  const email = store.getState().accountState.userEmail;
  if (!email) return true;
  const { success, message } = await sendReport({ kind: 'passwordSet', email });
  if (!success) toast.show(message || 'Failed to complete password setup', { type: 'danger' });
  return success;
}

export function CreateMasterPassword({ navigation, route }: ScreenProps<'CreatePassword'>) {
  const { pathName } = route.params;
  const [isBusy, setIsBusy] = useState(false);
  const [isCreated, setIsCreated] = useState(false);
  const [errors, setErrors] = useState<string[]>([]);
  const form = useFormControl<PasswordPairField>(createPasswordPair());
  const { data, isValidated } = form.formState;
  const isReady = !isBusy && errors.length === 0 && !!isValidated.password && !!isValidated.repeatPassword;
  useHandlerHardwareBackPress(true);

  const create = async (): Promise<boolean> => {
    const refusals = await getRefusals(keyringChangeMasterPassword({ createNew: true, newPassword: data.password }));
    setErrors(refusals);
    if (refusals.length > 0) return false;
    setIsCreated(true);
    // The system may ask for a finger: nothing waits for it, and a refusal is fine.
    if (store.getState().mobileSettings.isUseBiometric) void createKeychainPassword(data.password);
    return true;
  };

  const submit = async () => {
    dismissKeyboard();
    setIsBusy(true);
    // There can be only one master password: after a failed report only the report is repeated.
    const isDone = (isCreated || (await create())) && (pathName !== 'Home' || (await reportToUserService()));
    if (isDone) leaveCreatePassword(route.params);
    setIsBusy(false);
  };

  return (
    <StepScreen
      title={i18n.header.createAPassword}
      // Once there is a password, what lies behind has nothing left to offer.
      onPressBack={pathName === 'MigratePassword' || isCreated ? undefined : () => navigation.goBack()}
      isBusy={isBusy}
      footer={
        <Button
          disabled={!isReady}
          loading={isBusy}
          icon={getButtonIcon(CheckCircleIcon)}
          onPress={() => void submit()}
        >
          {i18n.buttonTitles.continue}
        </Button>
      }
    >
      <PasswordWarning>{i18n.createPassword.createPasswordMessage}</PasswordWarning>
      <NewPasswordFields
        form={form}
        placeholders={{ password: i18n.placeholder.enterPassword, repeatPassword: i18n.placeholder.confirmPassword }}
        isLocked={isBusy || isCreated}
        refusals={errors}
        onEdit={() => setErrors([])}
        onSubmit={isReady ? () => void submit() : undefined}
      />
    </StepScreen>
  );
}
