/*
 * Shows a sheet with a form for a name and an address and saves them as a contact. The outer
 * component owns the sheet and its closing, while ContactForm owns the typed values, their checks
 * and the request. After a successful save the form calls onDone, which closes the sheet through
 * its handle; after a failure the sheet stays open with what was typed.
 */
import { PlusCircleIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { InputAddress } from '@/components/address-input/InputAddress';
import { Button, Input, QlModal } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { FormItem } from '@/components/fields/FormItem';
import { getButtonIcon } from '@/components/getButtonIcon';
import { explainError } from '@/core/messages/explainError';
import { editContactAddress } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { useSubmission } from '@/core/transactions/useSubmission';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say } from '../useStoring';
import { checkContactAddress, checkContactName } from './contactRules';

export interface AddContactModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}

/** Saves somebody's address under a name. */
export function AddContactModal({ modalVisible, setModalVisible }: AddContactModalProps) {
  const sheet = useRef<SheetHandle>(null);
  // The back button and a finished save both close through the handle, and setModalVisible is left
  // to the modal. Without a mounted sheet the call does nothing.
  const close = () => sheet.current?.close();
  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      modalTitle={i18n.header.addContact}
      onBackButtonPress={close}
    >
      {/* What was typed goes with the sheet. */}
      {modalVisible && <ContactForm onDone={close} />}
    </QlModal>
  );
}

function ContactForm({ onDone }: { onDone: () => void }) {
  const { sizeXS, size } = useQuilletTheme().qlThemes;
  // The name rule receives the saved contacts along with the typed name.
  const contacts = useAppSelector(({ accountState }) => accountState.contacts);
  // Checking on every change keeps `errors` current while the user types, and the button depends
  // on that.
  const { control, handleSubmit, setFocus, trigger } = useForm({
    mode: 'onChange',
    defaultValues: { name: '', address: '' },
  });
  // Untouched fields have no errors yet, so the button also needs the values themselves to stay
  // disabled while one is empty.
  const [name, address] = useWatch({ control, name: ['name', 'address'] });
  const { errors } = useFormState({ control });
  const { isSubmitting, runAlone } = useSubmission((error) => say(explainError(error), 'danger'));

  // The address field's keyboard action calls this as well, past the disabled button, so
  // handleSubmit's check and runAlone are what hold back invalid or repeated saves there. The name
  // is trimmed only here: ' Ann ' is saved as 'Ann'. onDone runs after the request has succeeded,
  // because a rejection skips it and goes to the message above.
  const submit = handleSubmit((contact) =>
    runAlone(async () => {
      await editContactAddress(contact.address, contact.name.trim());
      onDone();
    }),
  );
  // The column already puts sizeXS between its children, so the button's margin of size - sizeXS
  // brings the space above it to size in total.
  return (
    <View style={{ width: '100%', gap: sizeXS }}>
      <FormItem
        name="name"
        control={control}
        rules={{ validate: (value) => checkContactName(value, contacts) }}
        render={({ field: { ref, onChange, onBlur, value } }) => (
          <Input
            ref={ref}
            label={i18n.addressBook.contactName}
            placeholder={i18n.addressBook.contactName}
            value={value}
            onChangeText={onChange}
            onBlur={onBlur}
            submitBehavior="submit"
            onSubmitEditing={() => void trigger('name').then((isValid) => isValid && setFocus('address'))}
          />
        )}
      />
      <FormItem
        name="address"
        control={control}
        rules={{ validate: checkContactAddress }}
        render={({ field: { ref, onChange, onBlur, value } }) => (
          <InputAddress
            ref={ref}
            label={i18n.addressBook.contactAddress}
            placeholder={i18n.addressBook.contactAddress}
            value={value}
            onChangeText={onChange}
            onBlur={onBlur}
            saveAddress={false}
            onSubmitEditing={() => void submit()}
          />
        )}
      />
      <Button
        style={{ marginTop: size - sizeXS }}
        loading={isSubmitting}
        disabled={isSubmitting || !name || !address || !!errors.name || !!errors.address}
        icon={getButtonIcon(PlusCircleIcon)}
        onPress={() => void submit()}
      >
        {i18n.buttonTitles.addContact}
      </Button>
    </View>
  );
}
