/*
 * Draws the Cancel and Continue buttons below a position form. Both take their state from the
 * action, while the screen decides through onContinue what is submitted.
 */
import { useNavigation } from '@react-navigation/native';
import { ArrowCircleRightIcon, XCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import type { PositionAction } from './usePositionAction';

interface ContinueFooterProps {
  action: PositionAction;
  onContinue: () => void;
}

/**
 * During a submission Cancel is blocked, so the user can't leave by it, and Continue shows that it
 * is loading. Whether Continue can be pressed depends on canSubmit alone, so that flag has to
 * cover the submission as well.
 */
export function ContinueFooter({ action: { isSubmitting, canSubmit }, onContinue }: ContinueFooterProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <Button
        block
        type="secondary"
        disabled={isSubmitting}
        icon={getButtonIcon(XCircleIcon)}
        onPress={navigation.goBack}
      >
        {i18n.buttonTitles.cancel}
      </Button>
      <Button
        block
        loading={isSubmitting}
        disabled={!canSubmit}
        icon={getButtonIcon(ArrowCircleRightIcon)}
        onPress={onContinue}
      >
        {i18n.buttonTitles.continue}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
