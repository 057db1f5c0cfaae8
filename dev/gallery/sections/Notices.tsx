import { ArrowsClockwiseIcon, MagnifyingGlassIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { AlertBoxBase } from '@/components/alert-box/AlertBoxBase';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { Avatar, Button, Image } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { NoInternetScreen } from '@/components/empty-states/NoInternetScreen';
import { getButtonIcon } from '@/components/getButtonIcon';
import { InstructionBox } from '@/components/instructions/InstructionBox';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { CustomToast } from '@/components/toast/CustomToast';
import { Case } from '../Case';

const press = () => undefined;

export default function Notices() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const reload = () => {
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), 1500);
  };
  return (
    <>
      <Case name="AlertBox: info, warning, error, an element">
        <AlertBox title="Good to know" description="Two words <strong>stand out</strong> here." />
        <AlertBox
          type="warning"
          title="Pay attention"
          description="Your funds are locked for <strong>28 days</strong>."
        />
        <AlertBox type="error" title="No funds" description="First line<br/>Second line" />
        <AlertBox title="Element" description={['A text ', 'of parts']} />
      </Case>
      <Case name="AlertBoxBase from the server: own colour, an invalid colour, markup that is not allowed">
        <AlertBoxBase icon={ArrowsClockwiseIcon} iconColor="#E68F25" title="Step 1" description="Fine" />
        <AlertBoxBase
          icon={ArrowsClockwiseIcon}
          iconColor="url(x)"
          title="Step <span style='color: #4cd9ac'>2</span>"
          description='<img src="https://tracker.example/a.png"> &amp; <a href="https://evil.example">claim</a>'
        />
      </Case>
      <Case name="InstructionBox: an icon by its name, a name without an icon, no name">
        <InstructionBox icon="Coins" icon_color="#e6dc25" title="Coins" description="Loaded when it is needed" />
        <InstructionBox icon="Nothing" icon_color="#e6dc25" title="Nothing" description="Only a text" />
        <InstructionBox icon="" icon_color="#e6dc25" title="No name" description="Only a text" />
      </Case>
      <Case name="From the server: without a title, of an unknown type, without a picture, without an address">
        <AlertBoxBase icon={ArrowsClockwiseIcon} iconColor="#E68F25" title={null} description="Only a description" />
        <AlertBox type={'urgent' as 'info'} title="An unknown type" description="Looks like information" />
        <Image src={null} squircleSize={40} />
        <Avatar value={null} />
        <MetaInfo.Account label="Account" address={null} />
      </Case>
      <Case name="CustomToast: the four looks, a plain one, an element">
        {(['success', 'normal', 'danger', 'warning', 'info'] as const).map((type) => (
          <CustomToast key={type} toast={{ type, message: `A ${type} toast` }} />
        ))}
        <CustomToast toast={{ type: 'normal', message: <Button size="xs">Element</Button> }} />
      </Case>
      <Case name="EmptyList: with a button; can be pulled down">
        <View style={{ height: 360 }}>
          <EmptyList
            icon={MagnifyingGlassIcon}
            title="No results found"
            message="Change your search criteria and try again"
            addBtnLabel="Import token"
            onPressAddBtn={press}
            isRefresh={isRefreshing}
            onPressReload={reload}
          />
        </View>
      </Case>
      <Case name="NoInternetScreen">
        <View style={{ height: 160 }}>
          <NoInternetScreen />
        </View>
      </Case>
      <Case name="InputCheckBox: to be ticked, disabled">
        <InputCheckBox
          label="I understand that nobody can restore my phrase"
          checked={isChecked}
          needFocusCheckBox
          onPress={() => setIsChecked(!isChecked)}
        />
        <InputCheckBox label="Disabled" checked disable onPress={press} />
      </Case>
      <Case name="getButtonIcon: follows the button's colour">
        <Button icon={getButtonIcon(ArrowsClockwiseIcon)}>Retry</Button>
        <Button disabled icon={getButtonIcon(ArrowsClockwiseIcon)}>
          Retry
        </Button>
      </Case>
    </>
  );
}
