import { DotsThreeIcon, PlusIcon } from 'phosphor-react-native';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { Case } from '../Case';

export default function Headers() {
  return (
    <>
      <Case name="Centred, left, long title">
        <SubHeader title="Send" rightIcon={DotsThreeIcon} />
        <SubHeader title="Accounts" titleTextAlign="left" showLeftBtn={false} rightIcon={PlusIcon} />
        <SubHeader title="A title that is much longer than the row has room for" rightButtonTitle="Save" />
      </Case>
      <Case name="Disabled buttons; only a text button">
        <SubHeader title="Wait" disabled disableRightButton rightIcon={PlusIcon} />
        <SubHeader title="Wait" disabled disableRightButton rightButtonTitle="Save" />
        <SubHeader showLeftBtn={false} rightButtonTitle="Cancel" />
      </Case>
    </>
  );
}
