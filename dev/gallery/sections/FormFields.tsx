/*
 * Shows the form's fields: those that only display a choice, such as network, token, account and
 * address, and the text input that can be edited. The display fields get constant values, and
 * leaving the value out shows their empty look. One sample is wired to react-hook-form with a slow
 * rule, so the path from typing through validation to the error can be tried out.
 */
import { CopyIcon, MagnifyingGlassIcon, QrCodeIcon } from 'phosphor-react-native';
import { useForm } from 'react-hook-form';
import { wait } from '@/base/wait';
import { Button, Icon } from '@/components/design-system-ui';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { AddressField } from '@/components/fields/AddressField';
import { FormItem } from '@/components/fields/FormItem';
import { InputText } from '@/components/fields/InputText';
import { NetworkField } from '@/components/fields/NetworkField';
import { TextField } from '@/components/fields/TextField';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import { TokenTypeSelectField } from '@/components/fields/TokenTypeSelectField';
import { Case } from '../Case';
import { alice, evmAccount } from '../SampleWallet';

/**
 * Serves both as the press handler of an address field and as the submit handler of the form,
 * which therefore sends nothing.
 */
const press = () => undefined;

/**
 * Follows the contract of a validate rule: a returned text is the error, undefined means that the
 * name passes.
 */
async function checkName(name: string): Promise<string | undefined> {
  // The pause comes before the check, so good and bad names alike leave the field waiting for a
  // result.
  await wait(300);
  // Counts the raw length, spaces included: Al fails, Ali passes, and so do three spaces.
  return name.length < 3 ? 'At least three letters' : undefined;
}

/**
 * The form owns the text: the input shows field.value and reports changes and blur back to it. The
 * ref lets the form reach the input, for example to focus it after a failed submit. handleSubmit
 * returns a function, hence the second pair of brackets; it runs the rule first and calls the
 * handler only when the name passes.
 */
function NameForm() {
  // The onChange mode runs the rule at each change instead of waiting for the first submit. The
  // empty default keeps the value a string from the first render, which checkName relies on when
  // it reads the length.
  const { control, handleSubmit } = useForm({ defaultValues: { name: '' }, mode: 'onChange' });
  return (
    <>
      <FormItem
        name="name"
        control={control}
        rules={{ validate: checkName }}
        render={({ field }) => (
          <InputText
            ref={field.ref}
            label="Name"
            placeholder="Checked while you type"
            value={field.value}
            onChangeText={field.onChange}
            onBlur={field.onBlur}
          />
        )}
      />
      <Button size="xs" onPress={() => void handleSubmit(press)()}>
        Check
      </Button>
    </>
  );
}

/**
 * The account field is given a text in every case, so a sample account without a name falls back
 * to an empty one. The text inputs outside the form use defaultValue or nothing at all and thus
 * keep their own text; no state is needed here.
 */
export default function FormFields() {
  return (
    <>
      <Case name="Network: with and without a label, unknown, none, disabled">
        <NetworkField networkKey="polkadot" label="Network" showIcon />
        <NetworkField networkKey="ethereum" showIcon />
        <NetworkField networkKey="no-such-chain" placeholder="Select network" />
        <NetworkField placeholder="Select network" showIcon />
        <NetworkField networkKey="polkadot" disabled showIcon />
      </Case>
      <Case name="Token type">
        <TokenTypeSelectField showIcon />
        <TokenTypeSelectField value="ERC20" label="Type" showIcon />
      </Case>
      <Case name="Token: chosen, none, disabled">
        <TokenSelectField value="DOT" logoKey="polkadot-NATIVE-DOT" subLogoKey="polkadot" label="Token" showIcon />
        <TokenSelectField logoKey="" showIcon />
        <TokenSelectField value="DOT" logoKey="polkadot-NATIVE-DOT" disabled />
      </Case>
      <Case name="Account: chosen, with a long name, none">
        <AccountSelectField value={alice.address} accountName="Alice" label="Send from" showIcon />
        <AccountSelectField value={evmAccount.address} accountName={evmAccount.name ?? ''} />
        <AccountSelectField accountName="" showIcon />
      </Case>
      <Case name="Text: plain, long with a button, placeholder, disabled">
        <TextField text="A line of text" label="Label" />
        <TextField text="A line of text that is much too long for the one line which it gets" icon={CopyIcon} />
        <TextField placeholder="Nothing yet" />
        <TextField text="Disabled" disabled showRightIcon />
      </Case>
      <Case name="Address: plain, named, long name, in the format of a chain, without button">
        <AddressField address={alice.address} label="Account" onPressRightIcon={press} />
        <AddressField address={alice.address} name="Alice" rightIcon={QrCodeIcon} />
        <AddressField address={evmAccount.address} name={evmAccount.name} disableText />
        <AddressField address={alice.address} networkPrefix={0} />
        <AddressField address={alice.address} showRightIcon={false} placeholder="Select account" />
      </Case>
      <Case name="Text input: plain, with parts, wrong, busy, disabled">
        <InputText label="Name" placeholder="Name" />
        <InputText
          placeholder="Search"
          leftIcon={MagnifyingGlassIcon}
          rightIcon={<Button type="ghost" size="xs" icon={<Icon phosphorIcon={QrCodeIcon} size="sm" />} />}
        />
        <InputText defaultValue="https://" errorMessages={['This is no address', 'Another thing is wrong too']} />
        <InputText label="Busy" defaultValue="Can't be edited" isBusy readonly />
        <InputText defaultValue="Dimmed, can be edited" disabled />
      </Case>
      <Case name="In a form, with a rule that takes its time">
        <NameForm />
      </Case>
    </>
  );
}
