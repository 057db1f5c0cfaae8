/*
 * Lays out the fixed referral text as one scrolling page: a title, the sections, a divider and the
 * closing lines. The wording comes from the programme module as pairs of a style name and a text.
 * Line turns the style name into a font from the static styles and a colour from the theme, so the
 * data itself holds no styling.
 */
import { ScrollView, StyleSheet, View, type TextStyle } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { Divider } from '@/components/divider/Divider';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import type { ScreenProps } from '@/core/navigation/routes';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { closing, type LineStyle, programme, programmeTitle } from './programme';

function Line({ type, text }: { type: LineStyle; text: string }) {
  const theme = useQuilletTheme().qlThemes;
  // Built during render because the colours follow the current theme. The Record type makes the
  // compiler ask for a colour when a LineStyle is added.
  const colors: Record<LineStyle, string> = {
    pageTitle: theme.colorTextLight1,
    sectionTitle: theme.colorTextLight1,
    body: theme.colorTextLight3,
    highlight: theme.colorPrimary,
    bullet: theme.colorTextLight3,
    tagline: theme.colorSuccess,
  };
  // The lookup needs a key in styles for each LineStyle, so a new one must be added in both
  // places.
  return <Typography.Text style={[styles[type], { color: colors[type] }]}>{text}</Typography.Text>;
}

/** What the referral programme is about. */
export function ReferralDetails({ navigation }: ScreenProps<'ReferralDetails'>) {
  const { colorBgBorder } = useQuilletTheme().qlThemes;
  // Titles and texts double as React keys. Two sections must not share a title, and no text may
  // occur twice within one section or within the closing lines.
  return (
    <SubScreenContainer navigation={navigation} title="Referral Rewards">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.text}>
        <Line type="pageTitle" text={programmeTitle} />
        {programme.map(({ title, lines }) => (
          <View key={title} style={styles.section}>
            <Line type="sectionTitle" text={title} />
            {lines.map(([type, text]) => (
              <Line key={text} type={type} text={text} />
            ))}
          </View>
        ))}
        <Divider color={colorBgBorder} />
        <View style={styles.section}>
          {closing.map(([type, text]) => (
            <Line key={text} type={type} text={text} />
          ))}
        </View>
      </ScrollView>
    </SubScreenContainer>
  );
}

/**
 * The common base of body, highlight and bullet; a change here alters all three.
 */
const small: TextStyle = { ...FontMedium, fontSize: 14, lineHeight: 22 };

const styles = StyleSheet.create({
  text: { padding: 16, gap: 24 },
  section: { gap: 4 },
  pageTitle: { ...FontSemiBold, fontSize: 24, lineHeight: 32, textAlign: 'center' },
  sectionTitle: { ...FontSemiBold, fontSize: 16, lineHeight: 24 },
  body: small,
  highlight: small,
  bullet: { ...small, paddingLeft: 12 },
  tagline: { ...FontSemiBold, fontSize: 16, lineHeight: 24, textAlign: 'center', marginTop: 8 },
});
