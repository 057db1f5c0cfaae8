/*
 * Splits the phrase into numbered rows of three with `groupWords` and shows each word as a
 * disabled chip, above a button that copies the phrase. The keys come from position and word
 * together, so a repeated word doesn't clash with itself.
 */
import { CopySimpleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { useCopySecret } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SeedWord } from './SeedWord';
import { groupWords } from './seedWords';

/** A seed phrase to write down: its words by number, and a way to copy them all. */
export default function WordPhrase({ seedPhrase }: { seedPhrase: string }) {
  const { colorTextLight4, sizeXS } = useQuilletTheme().qlThemes;
  // Gets the phrase as it came in, not the numbered words of the grid, so the numbers don't end up
  // in the copy.
  const copy = useCopySecret(seedPhrase);
  // A row takes the key of its first word: the second row of "a b c d" has "3-d". `groupWords`
  // makes no empty rows, so that word exists.
  return (
    <View style={[styles.grid, { gap: sizeXS }]}>
      {groupWords(seedPhrase).map((row) => (
        <View key={row[0]?.key} style={[styles.row, { gap: sizeXS }]}>
          {row.map(({ key, title, prefixText }) => (
            <SeedWord key={key} title={title} prefixText={prefixText} disabled />
          ))}
        </View>
      ))}
      <Button
        type="ghost"
        size="xs"
        icon={<Icon phosphorIcon={CopySimpleIcon} size="md" iconColor={colorTextLight4} />}
        externalTextStyle={[FontSemiBold, { color: colorTextLight4, paddingLeft: sizeXS }]}
        onPress={copy}
      >
        {i18n.common.copyToClipboard}
      </Button>
    </View>
  );
}

/**
 * Rows may wrap: on a narrow screen a long third word moves to the next line instead of running
 * over the edge.
 */
const styles = StyleSheet.create({
  grid: { alignItems: 'center' },
  row: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
