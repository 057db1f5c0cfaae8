import { UserCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { IconButton } from '@/components/icon-button/IconButton';
import { FontBold, FontMedium } from '@/theme/sharedStyles';
import { DarkPage } from './DarkPage';
import { DarkPageButton } from './DarkPageButton';

const LABEL = 'Enter Username';

const isLongEnough = (username: string): boolean => username.length > 3;

/** Asks for the user's name. */
export function CreateWalletScreen() {
  const [username, setUsername] = useState('');
  const isValid = isLongEnough(username);
  return (
    <DarkPage rightItem={<IconButton icon={UserCircleIcon} size={24} accessibilityLabel="Profile" />}>
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <TextComponent style={styles.title}>Create new wallet</TextComponent>
        <TextComponent style={styles.text}>
          Pellentesque suscipit fringilla libero eu ullamcorper. Cras risus eros, faucibus sit
        </TextComponent>
        <TextComponent style={styles.label}>{LABEL}</TextComponent>
        <TextInput
          accessibilityLabel={LABEL}
          allowFontScaling={ALLOW_FONT_SCALING}
          value={username}
          onChangeText={setUsername}
          style={styles.input}
        />
        {username !== '' && (
          <TextComponent style={[styles.verdict, { color: isValid ? 'limegreen' : 'red' }]}>
            {isValid ? 'That username fits well!' : 'Username too short'}
          </TextComponent>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <DarkPageButton label="Next" disabled={!isValid} backgroundColor={isValid ? '#70befa' : '#444'} />
      </View>
    </DarkPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: 32 },
  title: { ...FontBold, fontSize: 20, lineHeight: 28, color: 'white' },
  text: { ...FontMedium, marginTop: 8, fontSize: 14, lineHeight: 22, color: 'white' },
  label: { ...FontMedium, marginTop: 32, fontSize: 14, lineHeight: 22, color: 'white' },
  input: {
    ...FontMedium,
    marginTop: 8,
    borderWidth: 1,
    borderColor: '#444',
    borderRadius: 12,
    padding: 14,
    fontSize: 16,
    color: 'white',
  },
  verdict: { ...FontMedium, marginTop: 8, fontSize: 14, lineHeight: 22 },
  footer: { marginTop: 16, marginBottom: 40 },
});
