import { ArrowCircleRightIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shuffleArray } from '@/base/lists';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SeedPhraseArea } from '@/components/seed-phrase/SeedPhraseArea';
import { SeedWord } from '@/components/seed-phrase/SeedWord';
import { getWordKey, isPhraseComplete, splitPhrase, type PickedWord } from '@/components/seed-phrase/seedWords';
import type { GuardedAction } from '@/core/lock/createUnlockRequest';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { i18n } from '@/i18n/i18n';
import { PhraseStep } from './PhraseStep';

export interface VerifySecretPhraseProps {
  seed: string;
  /** Called once the keyring is unlocked. */
  onPressSubmit: GuardedAction;
  isBusy: boolean;
  navigation: Parameters<typeof useUnlockModal>[0];
}

/** The user picks the words of the phrase in their order. */
export function VerifySecretPhrase({ seed, onPressSubmit, isBusy, navigation }: VerifySecretPhraseProps) {
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  const [offered] = useState(() => shuffleArray(splitPhrase(seed)));
  const [picked, setPicked] = useState<PickedWord[]>([]);

  return (
    <PhraseStep
      footer={
        <Button
          icon={getButtonIcon(ArrowCircleRightIcon)}
          loading={isBusy}
          disabled={isBusy || !isPhraseComplete(picked, seed)}
          onPress={() => void afterUnlock(onPressSubmit)()?.catch(() => undefined)}
        >
          {i18n.common.continue}
        </Button>
      }
    >
      <SeedPhraseArea
        currentWords={picked}
        originWords={splitPhrase(seed)}
        onTapWord={(_, tapped) => setPicked((words) => words.filter(({ wordKey }) => wordKey !== tapped))}
      />
      <View style={styles.offered}>
        {offered.map((word, index) => {
          const wordKey = getWordKey(word, index);
          return (
            <SeedWord
              key={wordKey}
              title={word}
              isActivated={picked.some((entry) => entry.wordKey === wordKey)}
              onPress={() => setPicked((words) => [...words, { word, wordKey }])}
            />
          );
        })}
      </View>
    </PhraseStep>
  );
}

const styles = StyleSheet.create({
  offered: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
