import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { SecretTextarea } from '@/components/password/SecretTextarea';
import type { ScreenProps } from '@/core/navigation/routes';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { DarkPage } from './DarkPage';
import { DarkPageButton } from './DarkPageButton';

const TITLE = 'Enter Recovery Phrase / a Private Key';

/** Takes a phrase or a key, which stays on this page: the next one offers the ways to import it. */
export function ImportWalletScreen({ navigation }: ScreenProps<'ImportWallet'>) {
  const [secret, setSecret] = useState('');
  return (
    <DarkPage title="Import Wallet">
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <TextComponent style={styles.title}>{TITLE}</TextComponent>
        <TextComponent style={styles.text}>Use spaces between words if using a recovery phrase</TextComponent>
        <SecretTextarea
          accessibilityLabel={TITLE}
          placeholder={TITLE}
          value={secret}
          onChangeText={setSecret}
          numberOfLines={4}
          style={styles.input}
        />
      </ScrollView>
      <View style={styles.footer}>
        <DarkPageButton label="Import" onPress={() => navigation.navigate('AddExistingWallet')} />
      </View>
    </DarkPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: 32 },
  title: { ...FontSemiBold, fontSize: 18, lineHeight: 26, color: 'white' },
  text: { ...FontMedium, marginTop: 8, marginBottom: 16, fontSize: 14, lineHeight: 22, color: 'grey' },
  input: { minHeight: 120, textAlignVertical: 'top' },
  footer: { marginTop: 16, marginBottom: 40 },
});
