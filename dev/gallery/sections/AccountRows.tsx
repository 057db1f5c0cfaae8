/*
 * Draws sample account rows in fixed states so that their looks can be compared. Addresses and
 * names come from the sample wallet, and no state is held here: whether a row is selected depends
 * on its props alone, so a press can't move the mark. The first row passes the word ALL where the
 * others pass an address.
 */
import { AccountItemBase } from '@/components/design-system-ui/account-item/AccountItemBase';
import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { Case } from '../Case';
import { alice, charlie, evmAccount } from '../SampleWallet';

/**
 * Gives a row a press handler without any effect; rows without onPress show the look that has
 * none.
 */
const press = () => undefined;

export default function AccountRows() {
  return (
    <>
      <Case name="AccountItemWithName: all accounts, own, Ethereum with a long name, contact, without a name">
        <AccountItemWithName address="ALL" onPress={press} isSelected />
        <AccountItemWithName address={alice.address} accountName={alice.name} onPress={press} showUnselectIcon />
        <AccountItemWithName address={evmAccount.address} accountName={evmAccount.name} onPress={press} isSelected />
        <AccountItemWithName address={charlie.address} accountName={charlie.name} onPress={press} />
        <AccountItemWithName address={evmAccount.address} fallbackName={false} />
      </Case>
      <Case name="One below the other">
        <AccountItemWithName address={evmAccount.address} accountName="Savings" direction="vertical" avatarSize={40} />
      </Case>
      <Case name="AccountItemBase; a text that is no address">
        <AccountItemBase address={alice.address} addressPreLength={9} addressSufLength={11} isSelected />
        <AccountItemBase address="nobody" />
      </Case>
    </>
  );
}
