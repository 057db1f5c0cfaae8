/*
 * Puts a question from the service in front of an action. The hook's function looks for a question
 * that is due at the given position; if there is none, the action runs in the same call. Otherwise
 * the shared modal shows the question, and the action runs after a press on confirm. Cancelling
 * hides the modal and drops the action.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { getHistoryKey } from '@/core/remote-content/contentRules';
import { getDueConfirmation } from '@/core/remote-content/dueContent';
import { GlobalModalContext } from '@/core/remote-content/GlobalModalContext';
import { updateConfirmationHistoryMap } from '@/core/remote-content/showings';
import type { AppConfirmationData } from '@/core/store/records/staticContent';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';

interface ConfirmationButtonsProps {
  confirmation: AppConfirmationData;
  onCancel: () => void;
  onConfirm: () => void;
}

/** Either answer is for good. */
function ConfirmationButtons({ confirmation, onCancel, onConfirm }: ConfirmationButtonsProps) {
  // Builds a press handler that records the answer before it acts on it, so the record is already
  // made when the action starts.
  const answer = (onAnswer: () => void) => () => {
    updateConfirmationHistoryMap(getHistoryKey(confirmation));
    onAnswer();
  };
  return (
    <View style={styles.buttons}>
      <Button block type="secondary" onPress={answer(onCancel)}>
        {confirmation.cancel_label}
      </Button>
      <Button block onPress={answer(onConfirm)}>
        {confirmation.confirm_label}
      </Button>
    </View>
  );
}

/** Returns a function that goes on at once, or after the user has agreed to what the service asks at this place. */
export function useGetConfirmationByScreen(position: string): (goOn: () => void) => void {
  const { setGlobalModal, hideGlobalModal } = useContext(GlobalModalContext);
  return (goOn) => {
    // Reads the store at the moment of the call. The component doesn't subscribe to it, yet the
    // check sees the current state.
    const confirmation = getDueConfirmation(position, store.getState());
    if (!confirmation) {
      goOn();
      return;
    }
    const onConfirm = () => {
      // Hiding comes first because it acts on whatever the shared modal holds: if `goOn` opened a
      // message of its own, a later hide would take that one away.
      hideGlobalModal();
      goOn();
    };
    setGlobalModal({
      type: 'confirmation',
      visible: true,
      title: i18n.header.confirmation,
      message: confirmation.content,
      externalButtons: (
        <ConfirmationButtons confirmation={confirmation} onCancel={hideGlobalModal} onConfirm={onConfirm} />
      ),
    });
  };
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 } });
