/*
 * Shows the picked words as chips and compares each with the word at the same index of the phrase.
 * It keeps no state: a tap reports the word and its key, and the owner answers with a new
 * `currentWords`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorMap } from '@/theme/colorMap';
import { SeedWord } from './SeedWord';
import type { PickedWord } from './seedWords';

export interface SeedPhraseAreaProps {
  /** In the order of picking. */
  currentWords: PickedWord[];
  /**
   * In the right order. With "a b c", picking b then a marks both; picking a then c marks only c.
   * A repeated word counts as right from either of its places, since texts are compared and not
   * keys.
   */
  originWords: string[];
  /**
   * The key tells two equal words apart, so the owner should look up the pick by it.
   */
  onTapWord: (word: string, wordKey: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The words that were picked so far; those in a wrong place are marked. */
export const SeedPhraseArea = ({ currentWords, originWords, onTapWord, style }: SeedPhraseAreaProps) => (
  <View style={[styles.area, style]}>
    {currentWords.map(({ word, wordKey }, index) => (
      <SeedWord
        key={wordKey}
        title={word}
        isError={word !== originWords[index]}
        onPress={() => onTapWord(word, wordKey)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  area: {
    minHeight: 200,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignContent: 'flex-start',
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: ColorMap.backgroundSecondary,
  },
});
