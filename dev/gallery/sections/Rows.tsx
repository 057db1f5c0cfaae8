import { BookIcon, GlobeIcon } from 'phosphor-react-native';
import { Text } from 'react-native';
import { AccountItem, Logo, SelectItem, Web3Block } from '@/components/design-system-ui';
import { Case } from '../Case';
import { alice } from '../SampleWallet';

const press = () => undefined;
const white = { color: '#fff' };

export default function Rows() {
  return (
    <>
      <Case name="SelectItem: selected, unselected, disabled, own disabled style, long label">
        <SelectItem label="English" icon={GlobeIcon} backgroundColor="#004BFF" isSelected onPress={press} />
        <SelectItem label="Address book" icon={BookIcon} backgroundColor="#E68F25" showUnselect onPress={press} />
        <SelectItem label="Address book" icon={BookIcon} backgroundColor="#E68F25" disabled onPress={press} />
        <SelectItem label="Address book" disabled wrapperDisableStyle={{ opacity: 0.8 }} onPress={press} />
        <SelectItem
          label="A label that is much too long for the one line which it gets"
          leftItemIcon={<Logo token="own" size={24} shape="circle" />}
          isSelected
          rightItem={<Text style={white}>3</Text>}
          rightIcon={<Text style={white}>›</Text>}
          onPress={press}
        />
      </Case>
      <Case name="Web3Block">
        <Web3Block
          leftItem={<Logo token="own" size={40} />}
          middleItem={<Text style={white}>Middle</Text>}
          rightItem={<Text style={white}>Right</Text>}
          renderRightItem={(item) => <Text style={{ color: '#4CEAAC' }}>{item}</Text>}
          onPress={press}
        />
      </Case>
      <Case name="AccountItem: plain, selected, no address">
        <AccountItem address={alice.address} onPress={press} />
        <AccountItem address={alice.address} isSelected onPress={press} />
        <AccountItem />
      </Case>
    </>
  );
}
