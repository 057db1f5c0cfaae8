import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { useAppSelector } from '@/core/store/store';
import { useConfirmationsInfo } from '@/core/store/useConfirmationsInfo';
import { isInternal } from './chooseBody';
import { ConfirmationHeader } from './ConfirmationHeader';
import { getConfirmationTitle } from './getConfirmationTitle';
import { PopupFrame } from './PopupFrame';
import { RequestBody } from './RequestBody';
import { useShownRequest } from './useShownRequest';

/** The one place where the user answers what waits for them, one request at a time. */
export function Confirmations({ navigation }: ScreenProps<'Confirmations'>) {
  const { confirmationQueue, numberOfConfirmations } = useConfirmationsInfo();
  const transactions = useAppSelector(({ requestState }) => requestState.transactionRequest);
  const { index, showPrevious, showNext } = useShownRequest(confirmationQueue.map(({ item }) => item.id));
  const confirmation = confirmationQueue[index];

  useHandlerHardwareBackPress(true);
  const isEmpty = confirmation === undefined;
  const isFocused = useIsFocused();
  useEffect(() => {
    // What lies above the popup ends first.
    if (isEmpty && isFocused) navigation.goBack();
  }, [isEmpty, isFocused, navigation]);

  if (isEmpty) return null;
  const isFullHeight = isInternal(confirmation);
  return (
    <PopupFrame isFullHeight={isFullHeight}>
      <ConfirmationHeader
        index={index}
        numberOfConfirmations={numberOfConfirmations}
        title={getConfirmationTitle(confirmation, transactions)}
        onPressPrev={showPrevious}
        onPressNext={showNext}
      />
      <RequestBody key={confirmation.item.id} confirmation={confirmation} navigation={navigation} />
    </PopupFrame>
  );
}
