import { useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import { AccountCreationArea } from '@/components/accounts/AccountCreationArea';
import { SelectAccountItem } from '@/components/accounts/SelectAccountItem';
import { Button } from '@/components/design-system-ui';
import type { ButtonProps } from '@/components/design-system-ui/button/Button';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { saveCurrentAccountAddress } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { ForgetAccountSheet } from './ForgetAccountSheet';
import { leaveAccounts } from './leaveAccounts';
import { listAccounts, searchAccounts } from './listAccounts';
import { NoAccountFound } from './NoAccountFound';
import { ReceiveSheet } from './ReceiveSheet';
import { SwipeableAccount } from './SwipeableAccount';
import { useForgetAccount } from './useForgetAccount';

/** In ms: the keyboard has made room for the sheet by then. */
const SHEET_DELAY = 200;

function openSheet(sheet: RefObject<SelectModalHandle | null>): void {
  dismissKeyboard();
  setTimeout(() => sheet.current?.onOpenModal(), SHEET_DELAY);
}

/** The wallet's accounts: to switch to another one, to manage them, and to add more. */
export function AccountsScreen({ navigation, route }: ScreenProps<'AccountsScreen'>) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  const [chosenAddress, setChosenAddress] = useState('');
  const [isReceiving, setIsReceiving] = useState(false);
  const { isForgetting, ask, confirmation } = useForgetAccount(navigation, chosenAddress);
  const openRow = useRef<SwipeableMethods>(null);
  const createSheet = useRef<SelectModalHandle>(null);
  const importSheet = useRef<SelectModalHandle>(null);
  const attachSheet = useRef<SelectModalHandle>(null);

  const select = (address: string) => {
    if (address !== currentAddress) saveCurrentAccountAddress({ address }).catch(() => undefined);
    leaveAccounts(route.params?.pathName);
  };

  const renderAccount = ({ item: { address, name } }: { item: WalletAccount }) => {
    const isAllAccount = isAccountAll(address);
    const row = (
      <SelectAccountItem
        address={address}
        accountName={name}
        isAllAccount={isAllAccount}
        isSelected={address === currentAddress}
        onSelectAccount={select}
        onPressDetailBtn={() => navigation.navigate('EditAccount', { address, name: name ?? '' })}
      />
    );
    return (
      <View style={styles.row}>
        {isAllAccount ? (
          row
        ) : (
          <SwipeableAccount
            address={address}
            isForgetting={isForgetting}
            onOpen={(opening) => {
              if (openRow.current !== opening) openRow.current?.close();
              openRow.current = opening;
            }}
            onReceive={() => {
              setChosenAddress(address);
              setIsReceiving(true);
            }}
            onForget={() => {
              setChosenAddress(address);
              ask();
            }}
          >
            {row}
          </SwipeableAccount>
        )}
      </View>
    );
  };

  return (
    <>
      <FlatListScreen
        title={i18n.header.selectAccount}
        onPressBack={() => navigation.goBack()}
        autoFocus={false}
        placeholder={i18n.placeholder.accountName}
        items={listAccounts(accounts, currentAddress)}
        searchFunction={searchAccounts}
        renderItem={renderAccount}
        renderListEmptyComponent={() => <NoAccountFound />}
        afterListItem={
          <View style={styles.footer}>
            <FooterButton onPress={() => openSheet(importSheet)}>Import Wallet</FooterButton>
            <FooterButton onPress={() => openSheet(attachSheet)}>Connect Hardware Device</FooterButton>
          </View>
        }
      />
      <AccountCreationArea
        allowToShowSelectType
        createAccountRef={createSheet}
        importAccountRef={importSheet}
        attachAccountRef={attachSheet}
      />
      <ReceiveSheet address={chosenAddress} isVisible={isReceiving} setVisible={setIsReceiving} />
      <ForgetAccountSheet {...confirmation} />
    </>
  );
}

/** As wide as its text needs; where the two don't fit side by side, they are stacked. */
const FooterButton = (props: Pick<ButtonProps, 'children' | 'onPress'>) => (
  <Button type="secondary" externalTextStyle={styles.footerText} style={styles.footerButton} {...props} />
);

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginBottom: 8 },
  footer: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 },
  footerButton: { flexGrow: 1, paddingHorizontal: 0 },
  footerText: { fontSize: 14 },
});
