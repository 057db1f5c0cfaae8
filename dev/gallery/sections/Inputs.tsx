import { MagnifyingGlassIcon, ScanIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Button, Field, Icon, Input, Typography } from '@/components/design-system-ui';
import { Case } from '../Case';

export default function Inputs() {
  const [text, setText] = useState('');
  return (
    <>
      <Case name="Plain; with a label">
        <Input placeholder="Amount" value={text} onChangeText={setText} />
        <Input label="Account name" placeholder="Name" value={text} onChangeText={setText} />
      </Case>
      <Case name="Wrong, read-only, disabled">
        <Input label="Address" isError defaultValue="not an address" />
        <Input label="Read-only" readonly defaultValue="5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY" />
        <Input
          label="Disabled"
          disabled
          defaultValue="Not now"
          rightPart={<Icon phosphorIcon={ScanIcon} size="md" />}
        />
      </Case>
      <Case name="With parts at both ends">
        <Input
          label="To"
          placeholder="Search"
          inputStyle={{ paddingLeft: 40, paddingRight: 44 }}
          leftPart={<Icon phosphorIcon={MagnifyingGlassIcon} size="sm" />}
          leftPartStyle={{ paddingLeft: 12 }}
          rightPart={<Button type="ghost" size="xs" icon={<Icon phosphorIcon={ScanIcon} size="md" />} />}
        />
      </Case>
      <Case name="Field">
        <Field label="Network">
          <Typography.Text style={{ color: '#fff', padding: 12 }}>Halvern</Typography.Text>
        </Field>
      </Case>
    </>
  );
}
