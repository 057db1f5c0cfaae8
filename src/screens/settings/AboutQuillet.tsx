/*
 * Shows two rows that lead out of the app, one to the website and one to the terms of use;
 * OutsideRow does the opening, and the screen keeps no state of its own.
 */
import { BookBookmarkIcon, GlobeIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { TERMS_OF_USE_URL, WEBSITE_URL } from '@/base/settings';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { OutsideRow } from './SettingsRow';

/** The way to the maker's site. */
export function AboutQuillet({ navigation }: ScreenProps<'AboutQuillet'>) {
  // Colour names such as 'geekblue-7' contain a dash, which is why they are read with brackets
  // below.
  const theme = useQuilletTheme().qlThemes;
  return (
    <SubScreenContainer navigation={navigation} title={i18n.settings.aboutQuillet}>
      <View style={styles.rows}>
        <OutsideRow icon={GlobeIcon} color={theme['geekblue-7']} label={i18n.settings.website} url={WEBSITE_URL} />
        <OutsideRow
          icon={BookBookmarkIcon}
          color={theme['green-6']}
          label={i18n.settings.termOfUse}
          url={TERMS_OF_USE_URL}
        />
      </View>
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ rows: { padding: 16, gap: 8 } });
