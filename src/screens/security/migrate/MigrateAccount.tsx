import { ArrowCircleRightIcon, TrashIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { wait } from '@/base/wait';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { Avatar, Button, Icon } from '@/components/design-system-ui';
import { AddressField } from '@/components/fields/AddressField';
import { TextField } from '@/components/fields/TextField';
import { getButtonIcon } from '@/components/getButtonIcon';
import { PasswordField } from '@/components/password/PasswordField';
import { validatePassword } from '@/components/password/passwordRules';
import { bindInput } from '@/core/form/bindInput';
import { useFormControl } from '@/core/form/useFormControl';
import { explainError } from '@/core/messages/explainError';
import { forgetAccount, keyringMigrateMasterPassword } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getRefusals } from '../getRefusals';
import { StepScreen } from '../StepScreen';

/** In ms: the spinner turns before the engine computes the keys. */
const REQUEST_DELAY = 500;

export interface MigrateAccountProps {
  account: WalletAccount;
  title: string;
  isRemoving: boolean;
  setIsRemoving: (isRemoving: boolean) => void;
  onPressBack: () => void;
}

/** Encrypts one account with the master password. This needs the account's own password. */
export function MigrateAccount({ account, title, isRemoving, setIsRemoving, onPressBack }: MigrateAccountProps) {
  const { address, name = '' } = account;
  const { colorTextLight4, size } = useQuilletTheme().qlThemes;
  const [isBusy, setIsBusy] = useState(false);
  const [isRemovalOffered, setIsRemovalOffered] = useState(false);
  const { formState, onChangeValue, onUpdateErrors } = useFormControl({
    password: { name: i18n.inputLabel.currentPassword, value: '', require: true, validateFunc: validatePassword },
  });
  const { password } = formState.data;
  const canMigrate = !isBusy && !isRemoving && !!formState.isValidated.password;

  const migrate = async () => {
    if (!canMigrate) return;
    setIsBusy(true);
    await wait(REQUEST_DELAY);
    const refusals = await getRefusals(keyringMigrateMasterPassword({ address, password }));
    // Once that is done, the account leaves this screen by itself.
    onUpdateErrors('password')(refusals.slice(0, 1));
    setIsRemovalOffered(refusals.length > 0);
    setIsBusy(false);
  };

  const remove = async () => {
    setIsRemoving(true);
    await wait(REQUEST_DELAY);
    try {
      await forgetAccount(address, true);
    } catch (error) {
      onUpdateErrors('password')([explainError(error as Error)]);
    }
    setIsRemoving(false);
  };
  const removal = useConfirmModal(() => void remove());

  return (
    <StepScreen
      title={title}
      onPressBack={onPressBack}
      isBusy={isBusy}
      footer={
        <Button
          loading={isBusy}
          disabled={!canMigrate}
          icon={getButtonIcon(ArrowCircleRightIcon)}
          onPress={() => void migrate()}
        >
          {i18n.buttonTitles.next}
        </Button>
      }
    >
      <View style={[styles.avatar, { marginBottom: size }]}>
        <Avatar value={address} size={112} />
      </View>
      <TextField label={i18n.inputLabel.accountName} text={name} />
      <AddressField label={i18n.inputLabel.accountAddress} address={address} showRightIcon={false} />
      <PasswordField
        {...bindInput(formState, 'password')}
        onChangeText={onChangeValue('password')}
        onSubmitField={() => void migrate()}
        isBusy={isBusy || isRemoving}
        autoFocus
      />
      {isRemovalOffered && (
        <Button
          type="ghost"
          size="xs"
          disabled={isBusy || isRemoving}
          icon={<Icon phosphorIcon={TrashIcon} size="sm" iconColor={colorTextLight4} />}
          onPress={() => void removal.onPress()}
        >
          {i18n.buttonTitles.forgetThisAccount}
        </Button>
      )}
      <DeleteModal
        title={i18n.removeAccount.removeAccountTitle}
        message={i18n.removeAccount.removeAccountMessage}
        visible={removal.visible}
        setVisible={removal.setVisible}
        onCompleteModal={removal.onCompleteModal}
        onCancelModal={removal.onCancelModal}
      />
    </StepScreen>
  );
}

const styles = StyleSheet.create({ avatar: { alignItems: 'center' } });
