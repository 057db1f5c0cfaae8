/*
 * Lets the user pick one of the languages that the app has texts for. A tap only marks a language;
 * nothing else changes until the button is pressed. Applying switches the texts, rebuilds the
 * navigation so that the screens are drawn anew, and then saves the choice.
 */
import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { createElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { Button, SelectItem } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import type { LanguageCode } from '@/core/messages/records/settings';
import { saveLanguage } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { listSpokenLanguages, searchLanguages } from './languageOptions';

const { en, vi, chi, ja, ru } = ImageLogosMap;
/**
 * Keyed by language code, which differs from the picture's name for "zh". English has no entry
 * because it is the fallback.
 */
const flags = new Map([
  ['vi', vi],
  ['zh', chi],
  ['ja', ja],
  ['ru', ru],
]);
/**
 * A code without a picture of its own, such as "fr", gets the English one.
 */
const drawFlag = (code: string) => createElement(flags.get(code) ?? en, { width: 24, height: 24 });

/** The choice of the app's language. */
export function Languages({ navigation }: ScreenProps<'Languages'>) {
  const current = useAppSelector(({ settings }) => settings.language);
  // Starts from the stored language and then belongs to this screen; leaving without applying
  // drops it.
  const [chosen, setChosen] = useState<string>(current);

  const apply = () => {
    if (chosen === current) {
      navigation.goBack();
      return;
    }
    // Must come before the reset, so that the rebuilt screens read their texts in the new
    // language.
    i18n.setLanguage(chosen);
    // What is open has been drawn in the other language.
    navigation.reset({ index: 1, routes: [{ name: 'Home' }, { name: 'GeneralSettings' }] });
    // Not awaited, and a failure is ignored: the running app has already switched by then.
    saveLanguage(chosen as LanguageCode).catch(() => undefined);
  };

  // The search looks at codes, so "vi" finds Vietnamese but "viet" finds nothing.
  return (
    <FlatListScreen
      title={i18n.header.language}
      autoFocus={false}
      onPressBack={() => navigation.goBack()}
      items={listSpokenLanguages()}
      searchFunction={searchLanguages}
      flatListStyle={styles.list}
      renderItem={({ item: { text, value } }) => (
        <SelectItem
          leftItemIcon={drawFlag(value)}
          label={text}
          isSelected={value === chosen}
          onPress={() => setChosen(value)}
        />
      )}
      renderListEmptyComponent={() => (
        <EmptyList
          icon={MagnifyingGlassIcon}
          title={i18n.emptyScreen.selectorEmptyTitle}
          message={i18n.emptyScreen.selectorEmptyMessage}
        />
      )}
      afterListItem={
        <View style={styles.footer}>
          <Button block onPress={apply}>
            {i18n.buttonTitles.apply}
          </Button>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, gap: 8 },
  footer: { flexDirection: 'row', padding: 16 },
});
