/*
 * Renames or deletes one address-book entry from a sheet. The outer component holds the sheet's
 * handle and mounts the form while the sheet is visible; the form keeps the typed name, checks it
 * against the contacts in the store and sends the request. Renaming and deleting run through the
 * same submission, so one busy flag disables the buttons for both. Either path finishes by asking
 * the sheet to close through its handle.
 */
import { TrashIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import type { AddressBookItem } from '@/components/address-book/addressBookItems';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { Button, Input, QlModal } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { FormItem } from '@/components/fields/FormItem';
import { getButtonIcon } from '@/components/getButtonIcon';
import { explainError } from '@/core/messages/explainError';
import { editContactAddress, removeContactAddress } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { useSubmission } from '@/core/transactions/useSubmission';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say } from '../useStoring';
import { checkContactName } from './contactRules';
import { ReadonlyAddressField } from './ReadonlyAddressField';

export interface EditContactModalProps {
  /** The row that was pressed. */
  addressJson: AddressBookItem;
  /**
   * Also decides whether the form is mounted, so each opening starts again from the name in
   * `addressJson`.
   */
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}

/** Names or forgets an address that is in the address book. */
export function EditContactModal({ addressJson, modalVisible, setModalVisible }: EditContactModalProps) {
  const sheet = useRef<SheetHandle>(null);
  // Goes through the sheet's handle, not `setModalVisible`, and does nothing while no sheet is
  // attached to the ref.
  const close = () => sheet.current?.close();
  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      modalTitle={i18n.header.editContact}
      onBackButtonPress={close}
    >
      {/* What was typed goes with the sheet. */}
      {modalVisible && <ContactForm contact={addressJson} onDone={close} />}
    </QlModal>
  );
}

/**
 * The form reads its default name when it mounts; a different `contact` passed later would not
 * replace the text in the field.
 */
function ContactForm({ contact, onDone }: { contact: AddressBookItem; onDone: () => void }) {
  const { sizeXS, size } = useQuilletTheme().qlThemes;
  // An entry without a name starts as an empty string, which keeps the input controlled and lets
  // the comparison with the typed name work.
  const { address, name: firstName = '' } = contact;
  const contacts = useAppSelector(({ accountState }) => accountState.contacts);
  // Checking on each change keeps `errors.name` in step with the typing, and the save button
  // depends on it.
  const { control, handleSubmit } = useForm({ mode: 'onChange', defaultValues: { name: firstName } });
  // The comparison with the first name is made untrimmed: adding a space to "Bob" enables saving,
  // and "Bob" is what gets sent.
  const name = useWatch({ control, name: 'name' });
  const { errors } = useFormState({ control });
  const { isSubmitting, runAlone } = useSubmission((error) => say(explainError(error), 'danger'));

  // `handleSubmit` runs the name rule first, so submitting from the keyboard cannot get past it
  // even though that route does not look at the button's disabled state.
  const submit = handleSubmit((edited) =>
    runAlone(async () => {
      // Trimmed because the uniqueness rule compares trimmed names. If the request fails, `onDone`
      // is not reached and the sheet stays open with the typed text.
      await editContactAddress(address, edited.name.trim());
      onDone();
    }),
  );
  const { onPress: askToDelete, ...confirmation } = useConfirmModal(
    () =>
      void runAlone(async () => {
        // Unlike a rename, a deletion closes the sheet even when it fails; the error still travels
        // on to `runAlone` after the `finally` block.
        try {
          await removeContactAddress(address);
        } finally {
          onDone();
        }
      }),
  );

  // Saving needs a changed, non-blank name without an error. The blank test is separate because no
  // rule has run before the first change, so an unnamed entry has no error yet.
  return (
    <View style={{ width: '100%', gap: sizeXS }}>
      <FormItem
        name="name"
        control={control}
        rules={{ validate: (value) => checkContactName(value, contacts, address) }}
        render={({ field: { ref, onChange, onBlur, value } }) => (
          <Input
            ref={ref}
            label={i18n.addressBook.contactName}
            placeholder={i18n.addressBook.contactName}
            value={value}
            onChangeText={onChange}
            onBlur={onBlur}
            onSubmitEditing={() => void submit()}
          />
        )}
      />
      <ReadonlyAddressField address={address} label={i18n.addressBook.contactAddress} />
      <View style={{ flexDirection: 'row', gap: sizeXS, marginTop: size - sizeXS }}>
        <Button
          type="danger"
          accessibilityLabel={i18n.buttonTitles.delete}
          disabled={isSubmitting}
          icon={getButtonIcon(TrashIcon)}
          onPress={() => askToDelete().catch(() => undefined)}
        />
        <Button block type="secondary" disabled={isSubmitting} onPress={onDone}>
          {i18n.common.cancel}
        </Button>
        <Button
          block
          disabled={isSubmitting || name === firstName || !name.trim() || !!errors.name}
          onPress={() => void submit()}
        >
          {i18n.common.save}
        </Button>
      </View>
      <DeleteModal
        title={i18n.confirmation.deleteContactTitle}
        message={i18n.confirmation.deleteContactMessage}
        {...confirmation}
      />
    </View>
  );
}
