/*
 * Shows the address input with own, known, unknown, wrong and locked addresses. Each field is a
 * small wrapper that keeps the typed text in its own state, so editing one sample leaves the
 * others alone.
 */
import { useState } from 'react';
import { InputAddress, type InputAddressProps } from '@/components/address-input/InputAddress';
import { Case } from '../Case';
import { alice, charlie, evmAccount } from '../SampleWallet';

const stranger = '5Ew3MyB15VprZrjQVkpQFj8okmc9xLDSEdNhqMMS5cXsqxoW';
/**
 * The wrong sample swaps only the last character, from zfv to zfw. That character belongs to the
 * Bech32 checksum, so the two texts can't both be valid.
 */
const bitcoin = 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv';

/**
 * The placeholder stands before the spread so that a caller can replace it; value and onChangeText
 * stand after it so that the wrapper's state wins.
 */
function AddressField({ value, ...props }: InputAddressProps) {
  // The value prop is only the starting text: a later change of it would not reach the field.
  const [text, setText] = useState(value);
  return <InputAddress placeholder="Enter address" {...props} value={text} onChangeText={setText} />;
}

export default function AddressFields() {
  return (
    <>
      <Case name="Empty; with a label">
        <AddressField />
        <AddressField label="Send to" />
      </Case>
      <Case name="Own account in Polkadot's format, contact, stranger with and without the chain's format">
        <AddressField label="Send to" value={alice.address} addressPrefix={0} />
        <AddressField label="Send to" value={charlie.address} addressPrefix={42} showAddressBook />
        <AddressField label="Send to" value={stranger} addressPrefix={0} />
        <AddressField label="Send to" value={stranger} addressPrefix={0} fitNetwork />
      </Case>
      <Case name="Long name, Bitcoin, without a label and an avatar">
        <AddressField label="Send to" value={evmAccount.address} />
        <AddressField value={bitcoin} />
        <AddressField value={bitcoin} showAvatar={false} />
      </Case>
      <Case name="Wrong, refused by the form, read-only, disabled">
        <AddressField label="Send to" value={bitcoin.replace('zfv', 'zfw')} />
        <AddressField label="Send to" value={stranger} isValidValue={false} />
        <AddressField label="Send to" value={charlie.address} readonly />
        <AddressField label="Send to" value={charlie.address} disabled />
      </Case>
    </>
  );
}
