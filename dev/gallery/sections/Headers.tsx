import { DotsThreeIcon, PlusIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { AccountSelectField } from '@/components/design-system-ui/account-select-field/AccountSelectField';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { Case } from '../Case';
import { alice, charlie, evmAccount } from '../SampleWallet';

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
      <Case name="AccountSelectField: usual, disabled">
        <View style={styles.row}>
          <AccountSelectField />
          <AccountSelectField disabled />
        </View>
      </Case>
      <Case name="AvatarGroup of one, two, three and all accounts">
        <View style={styles.row}>
          <AvatarGroup addresses={[alice.address]} />
          <AvatarGroup addresses={['ALL', alice.address, evmAccount.address]} />
          <AvatarGroup addresses={[alice.address, evmAccount.address, charlie.address]} />
          <AvatarGroup />
        </View>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 16 } });
