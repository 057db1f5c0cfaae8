import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/Images';
import { AccountCreationArea } from '@/components/accounts/AccountCreationArea';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { Picture } from '@/platform/picture';
import { FontBold, FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { DarkPage } from './DarkPage';
import { DarkPageButton } from './DarkPageButton';

/** Invites the user to bring in a wallet that they have elsewhere. */
export function AddExistingWallet() {
  const createSheet = useRef<SelectModalHandle>(null);
  const importSheet = useRef<SelectModalHandle>(null);
  const attachSheet = useRef<SelectModalHandle>(null);
  return (
    <>
      <DarkPage title="Add Existing Wallet" titleStyle={styles.pageTitle}>
        <View style={styles.invitation}>
          <View style={styles.emblem}>
            <Picture source={Images.symbolBackground} style={styles.background} />
            <View>
              <Picture source={Images.walletIcon} style={styles.icon} />
            </View>
          </View>
          <TextComponent style={styles.title}>Add your Wallet</TextComponent>
          <TextComponent style={styles.text}>Click the import wallet to set up your wallet</TextComponent>
        </View>
        <View style={styles.footer}>
          <DarkPageButton label="Import Wallet" onPress={() => importSheet.current?.onOpenModal()} />
        </View>
      </DarkPage>
      <AccountCreationArea
        allowToShowSelectType
        createAccountRef={createSheet}
        importAccountRef={importSheet}
        attachAccountRef={attachSheet}
      />
    </>
  );
}

const styles = StyleSheet.create({
  pageTitle: { ...FontSemiBold, fontSize: 16 },
  invitation: { flex: 1, alignItems: 'center', paddingTop: 72 },
  emblem: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
  background: { position: 'absolute', width: 100, height: 100 },
  icon: { width: 55, height: 55 },
  title: { ...FontBold, fontSize: 20, lineHeight: 28, color: 'white' },
  text: { ...FontMedium, marginTop: 8, fontSize: 14, lineHeight: 22, textAlign: 'center', color: 'lightgrey' },
  footer: { marginBottom: 60 },
});
