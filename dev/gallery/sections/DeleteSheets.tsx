/*
 * Shows the delete sheet opened in two ways. The first is driven by the confirmation hook, whose
 * callback merely raises a counter, so nothing is deleted. The second is opened by a flag kept
 * here and stays in its loading look, because that prop is fixed.
 */
import { PlugsIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { Button } from '@/components/design-system-ui';
import { Case } from '../Case';

const message = 'You will no longer be able to access this account via this application';

export default function DeleteSheets() {
  const [deletions, setDeletions] = useState(0);
  const [isShown, setIsShown] = useState(false);
  // The hook's onPress belongs to the button that asks; everything else it returns goes to the
  // sheet unchanged. Passing the sheet onPress as well would mix the two roles.
  const { onPress, ...confirmation } = useConfirmModal(() => setDeletions((count) => count + 1));
  return (
    <Case name="Asked by the hook; shown by the screen itself, busy">
      <Button size="xs" type="secondary" onPress={() => void onPress()}>
        Delete account
      </Button>
      <Text style={{ color: '#8a8a8a' }}>{`Deleted ${deletions} times`}</Text>
      <DeleteModal title="Delete this account?" message={message} {...confirmation} />
      <Button size="xs" type="secondary" onPress={() => setIsShown(true)}>
        Disconnect
      </Button>
      <DeleteModal
        title="Disconnect"
        message="The site can't reach the wallet afterwards."
        buttonTitle="Disconnect"
        buttonIcon={PlugsIcon}
        visible={isShown}
        setVisible={setIsShown}
        loading
      />
    </Case>
  );
}
