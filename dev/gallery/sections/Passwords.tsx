import { useState } from 'react';
import { Button, Typography } from '@/components/design-system-ui';
import { AccountNamePasswordCreation } from '@/components/password/AccountNamePasswordCreation';
import { EditAccountInputText } from '@/components/password/EditAccountInputText';
import { PasswordField } from '@/components/password/PasswordField';
import { Case } from '../Case';

/** Behind a button, because the form takes the focus when it shows. */
function NewAccount() {
  const [isOpen, setIsOpen] = useState(false);
  const [name, setName] = useState('');
  if (!isOpen) return <Button onPress={() => setIsOpen(true)}>Create</Button>;
  return (
    <>
      <AccountNamePasswordCreation isBusy={false} onCreateAccount={setName} />
      <Typography.Text>{name && `Created: ${name}`}</Typography.Text>
    </>
  );
}

export default function Passwords() {
  return (
    <>
      <Case name="Password: with and without a label, wrong, busy, dimmed, no eye">
        <PasswordField label="Wallet password" defaultValue="secret1" />
        <PasswordField placeholder="Enter password" />
        <PasswordField label="Wallet password" defaultValue="12345" errorMessages={['Password is too short']} />
        <PasswordField label="Wallet password" defaultValue="secret1" isBusy />
        <PasswordField label="Wallet password" defaultValue="secret1" disabled />
        <PasswordField label="Wallet password" defaultValue="secret1" showEyeButton={false} />
      </Case>
      <Case name="Name: usual, wrong, disabled">
        <EditAccountInputText label="Wallet name" defaultValue="Ada" />
        <EditAccountInputText label="Wallet name" defaultValue="Ada" errorMessages={['Already taken']} />
        <EditAccountInputText label="Wallet name" defaultValue="Ada" isDisabled />
      </Case>
      <Case name="Name and password of a new account">
        <NewAccount />
      </Case>
    </>
  );
}
