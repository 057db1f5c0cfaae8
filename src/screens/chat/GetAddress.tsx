/*
 * Asks for an address and opens a conversation with it. The form checks the text when the field is
 * left and once more on submit, and only an address that passes reaches `Chat` as the receiver.
 * The sender is the current account; without one the user gets a warning and stays here.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ChatTextIcon } from 'phosphor-react-native';
import { useForm } from 'react-hook-form';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isEthereumAddress, isSs58Address } from '@/base/addresses/codec';
import { GENERIC_PREFIX } from '@/base/constants';
import { InputAddress } from '@/components/address-input/InputAddress';
import { Button } from '@/components/design-system-ui';
import { FormItem } from '@/components/fields/FormItem';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { ChatStackParamList } from '@/core/navigation/routes';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { useChatAddress } from './useChatAddress';

/** No key in hexadecimal either: it could be a private one, and the service would get to know it. */
const isChatAddress = (text: string) => isSs58Address(text) || isEthereumAddress(text);

/**
 * Returns the error to show, or undefined if the address will do. An empty field is tested first
 * to get a message of its own. The input is given the result of the same `isChatAddress`, so form
 * and field agree on what an address is.
 */
function validate(to: string): string | undefined {
  if (!to) return 'Recipient address is required';
  return isChatAddress(to) ? undefined : 'Invalid Recipient address';
}

/** Asks with whom to chat. */
export function GetAddress({ navigation }: NativeStackScreenProps<ChatStackParamList, 'GetAddress'>) {
  const sender = useChatAddress();
  // With `onBlur` no error appears while the user is still typing. The input's
  // `onSideEffectChange` is tied to the blur handler as well, so that it sets off the same check.
  const { control, handleSubmit } = useForm({ defaultValues: { to: '' }, mode: 'onBlur', reValidateMode: 'onBlur' });
  // `handleSubmit` calls this only after `validate` has found no error, so `to` needs no further
  // check. The account is looked at last, when the button is pressed, so the form can be filled in
  // without one.
  const start = handleSubmit(({ to }) => {
    if (sender) navigation.navigate('Chat', { sender, receiver: to });
    else toast.show('Please select account', { type: 'warning' });
  });
  return (
    <ContainerWithSubHeader
      isShowMainHeader
      title="Chat Address"
      titleTextAlign="left"
      onPressBack={() => navigation.goBack()}
    >
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormItem
          name="to"
          control={control}
          rules={{ validate }}
          render={({ field }) => (
            <InputAddress
              ref={field.ref}
              label="Chat with"
              placeholder={i18n.placeholder.accountAddress}
              value={field.value}
              onChangeText={field.onChange}
              onBlur={field.onBlur}
              onSideEffectChange={field.onBlur}
              addressPrefix={GENERIC_PREFIX}
              networkGenesisHash=""
              isValidValue={isChatAddress(field.value)}
              saveAddress={isChatAddress(field.value)}
              keepsText
              showAddressBook
            />
          )}
        />
      </ScrollView>
      <View style={styles.footer}>
        <Button
          accessibilityLabel={i18n.buttonTitles.startChat}
          icon={getButtonIcon(ChatTextIcon)}
          onPress={() => void start()}
        />
      </View>
    </ContainerWithSubHeader>
  );
}

/**
 * The form takes all free height, which keeps the button at the bottom.
 */
const styles = StyleSheet.create({
  form: { flex: 1, paddingHorizontal: 16, paddingTop: 16 },
  footer: { padding: 16 },
});
