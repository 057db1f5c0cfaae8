import { ArrowCircleRightIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordField } from '@/components/password/PasswordField';
import { validatePassword } from '@/components/password/passwordRules';
import { bindInput } from '@/core/form/bindInput';
import { useFormControl } from '@/core/form/useFormControl';
import { unlockKeyring } from '@/core/lock/unlockKeyring';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { PasswordWarning } from '../PasswordWarning';
import { StepScreen } from '../StepScreen';

export interface CurrentPasswordStepProps {
  onProved: (password: string) => void;
  onPressBack: () => void;
}

export function CurrentPasswordStep({ onProved, onPressBack }: CurrentPasswordStepProps) {
  const [isBusy, setIsBusy] = useState(false);
  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: {
      name: i18n.inputLabel.currentPassword,
      value: '',
      require: true,
      validateFunc: validatePassword,
    },
  });
  const { password } = formState.data;
  useHandlerHardwareBackPress(isBusy);

  const prove = async () => {
    if (isBusy) return;
    if (!password) {
      onUpdateErrors('password')([i18n.warningMessage.requireMessage]);
      return;
    }
    setIsBusy(true);
    const error = await unlockKeyring(password);
    setIsBusy(false);
    if (error) onUpdateErrors('password')([error]);
    else onProved(password);
  };

  return (
    <StepScreen
      title={i18n.header.currentPassword}
      onPressBack={onPressBack}
      isBusy={isBusy}
      footer={
        <Button
          loading={isBusy}
          disabled={isBusy || !formState.isValidated.password}
          icon={getButtonIcon(ArrowCircleRightIcon)}
          onPress={() => void prove()}
        >
          {i18n.buttonTitles.next}
        </Button>
      }
    >
      <PasswordWarning>{i18n.message.changeMasterPasswordMessage1}</PasswordWarning>
      <PasswordField
        {...bindInput(formState, 'password')}
        onChangeText={onChangeValue('password')}
        onSubmitField={() => void prove()}
        isBusy={isBusy}
        autoFocus
      />
    </StepScreen>
  );
}
