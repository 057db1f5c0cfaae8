import { DrawerActions, useNavigation } from '@react-navigation/native';
import { QrCodeIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { AccountSelectField } from '@/components/design-system-ui/account-select-field/AccountSelectField';
import { Button } from '@/components/design-system-ui/button/Button';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { DisabledStyle } from '@/theme/sharedStyles';
import { connectScannedUri } from './connectScannedUri';

const { MenuBarLogo } = SVGImages;

export interface HeaderProps {
  /** Takes the place of the scan button. */
  rightComponent?: ReactNode;
  disabled?: boolean;
}

/** The main header: the menu, the current account, and the scanner for addresses and connection links. */
export function Header({ rightComponent, disabled }: HeaderProps) {
  const navigation = useNavigation();
  const disabledStyle = disabled && DisabledStyle;

  const scanner = useScanner((text) => {
    if (!isRecipientAddress(text)) return connectScannedUri(text);
    navigation.navigate('Drawer', {
      screen: 'TransactionAction',
      params: { screen: 'SendFund', params: { recipient: text } },
    });
    return undefined;
  });
  const scan = async () => {
    if ((await requestCameraPermission()) === 'granted') scanner.open();
  };

  const openMenu = () => {
    dismissKeyboard();
    navigation.dispatch(DrawerActions.openDrawer());
  };
  const openAccounts = () => {
    const state = navigation.getState();
    navigation.navigate('AccountsScreen', { pathName: state?.routes[state.index]?.name });
  };

  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <Button
          type="ghost"
          size="xs"
          disabled={disabled}
          onPress={openMenu}
          accessibilityLabel={i18n.header.settings}
          icon={<MenuBarLogo />}
          style={[styles.leftButton, disabledStyle]}
        />
      </View>
      <AccountSelectField disabled={disabled} onPress={openAccounts} />
      <View style={styles.right}>
        {rightComponent ?? (
          <Button
            type="ghost"
            size="xs"
            disabled={disabled}
            onPress={() => void scan()}
            accessibilityLabel={i18n.title.scanQrCode}
            icon={<Icon phosphorIcon={QrCodeIcon} weight="bold" size="md" />}
            style={[styles.rightButton, disabledStyle]}
          />
        )}
      </View>
      <AddressScanner {...scanner.scannerProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // The buttons lie there. On a narrow phone the account's name gives way to them.
    paddingHorizontal: 56,
    zIndex: 10,
  },
  left: { position: 'absolute', left: 16 },
  right: { position: 'absolute', right: 16 },
  // An icon button is wider than its icon, which is aligned with the screen's margin.
  leftButton: { marginLeft: -8 },
  rightButton: { marginRight: -8 },
});
