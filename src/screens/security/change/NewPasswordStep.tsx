import { CheckCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { PASSWORD_GUIDE_URL } from '@/base/settings';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { Button } from '@/components/design-system-ui';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { getButtonIcon } from '@/components/getButtonIcon';
import { createPasswordPair, type PasswordPairField } from '@/components/password/passwordPair';
import { useFormControl } from '@/core/form/useFormControl';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { dismissKeyboard } from '@/platform/keyboard';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { NewPasswordFields } from '../NewPasswordFields';
import { PasswordWarning } from '../PasswordWarning';
import { StepScreen } from '../StepScreen';
import { replaceMasterPassword } from './replaceMasterPassword';

export interface NewPasswordStepProps {
  currentPassword: string;
  /** The user has ticked that nobody can recover the password. */
  isLossAccepted: boolean;
  setIsLossAccepted: (isAccepted: boolean) => void;
  onPressBack: () => void;
}

export function NewPasswordStep({
  currentPassword,
  isLossAccepted,
  setIsLossAccepted,
  onPressBack,
}: NewPasswordStepProps) {
  const goHome = useGoHome();
  const [isBusy, setIsBusy] = useState(false);
  const [errors, setErrors] = useState<string[]>([]);
  const form = useFormControl<PasswordPairField>(
    createPasswordPair({ password: i18n.inputLabel.newPassword, repeatPassword: i18n.inputLabel.confirmNewPassword }),
  );
  const { data, isValidated } = form.formState;
  const isReady = !isBusy && errors.length === 0 && !!isValidated.password && !!isValidated.repeatPassword;
  useHandlerHardwareBackPress(isBusy);

  const submit = async () => {
    dismissKeyboard();
    setIsBusy(true);
    const refusals = await replaceMasterPassword(currentPassword, data.password);
    setIsBusy(false);
    if (refusals?.length === 0) goHome();
    else setErrors(refusals ?? []);
  };
  const askForTick = () =>
    showAlert(i18n.title.tickTheCheckbox, i18n.message.masterPasswordWarning, [
      { text: i18n.buttonTitles.iUnderStand },
    ]);

  const submitByKeyboard = isLossAccepted ? () => void submit() : dismissKeyboard;

  return (
    <StepScreen
      title={i18n.header.newPassword}
      onPressBack={onPressBack}
      isBusy={isBusy}
      footer={
        <>
          <InputCheckBox
            checked={isLossAccepted}
            needFocusCheckBox
            checkBoxSize={20}
            onPress={() => setIsLossAccepted(!isLossAccepted)}
            label={<LossLabel />}
          />
          <Button
            loading={isBusy}
            disabled={!isReady}
            showDisableStyle={!isLossAccepted}
            icon={getButtonIcon(CheckCircleIcon)}
            onPress={isLossAccepted ? () => void submit() : askForTick}
          >
            {i18n.buttonTitles.finish}
          </Button>
        </>
      }
    >
      <PasswordWarning>{i18n.createPassword.createPasswordMessage}</PasswordWarning>
      <NewPasswordFields
        form={form}
        isLocked={isBusy}
        refusals={errors}
        onEdit={() => setErrors([])}
        onSubmit={isReady ? submitByKeyboard : undefined}
      />
    </StepScreen>
  );
}

function LossLabel() {
  const { colorPrimary } = useQuilletTheme().qlThemes;
  return (
    <>
      {i18n.buttonTitles.masterPasswordCheckbox}
      <TextComponent
        style={{ color: colorPrimary, textDecorationLine: 'underline' }}
        onPress={() => void openLink(PASSWORD_GUIDE_URL)}
      >
        {i18n.buttonTitles.learnMore}
      </TextComponent>
    </>
  );
}
