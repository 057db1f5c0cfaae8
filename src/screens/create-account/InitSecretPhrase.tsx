import { CheckCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import WordPhrase from '@/components/seed-phrase/WordPhrase';
import { i18n } from '@/i18n/i18n';
import { PhraseStep } from './PhraseStep';

export interface InitSecretPhraseProps {
  seed: string;
  onPressSubmit: () => void;
}

/** The phrase, to be written down. */
export const InitSecretPhrase = ({ seed, onPressSubmit }: InitSecretPhraseProps) => (
  <PhraseStep
    footer={
      <Button icon={getButtonIcon(CheckCircleIcon)} onPress={onPressSubmit}>
        {i18n.buttonTitles.saveItSomeWhereSafe}
      </Button>
    }
  >
    <WordPhrase seedPhrase={seed} />
    {/* On small phones it is cut off, and thus shows that there is more; the words are all there. */}
    <View style={styles.notice}>
      <AlertBox
        type="warning"
        title={i18n.warningTitle.whatIfLoseRecoveryPhrase}
        description={i18n.warningMessage.secretPhraseWarning}
      />
    </View>
  </PhraseStep>
);

const styles = StyleSheet.create({ notice: { flexGrow: 1, justifyContent: 'flex-end' } });
