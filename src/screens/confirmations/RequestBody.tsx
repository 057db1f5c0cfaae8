import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ConfirmationQueueItem } from '@/core/store/useConfirmationsInfo';
import { bodies } from './bodies';
import { chooseBody } from './chooseBody';
import type { ConfirmationBody, PopupNavigation } from './ConfirmationBody';
import { NoBodyConfirmation } from './NoBodyConfirmation';

/** In ms: a finger that was on its way to the request before has come down by then. */
const SETTLING_TIME = 500;

export interface RequestBodyProps {
  confirmation: ConfirmationQueueItem;
  navigation: PopupNavigation;
}

/** The body of one request. Draw it with the request's id as key: nothing that belongs to a request outlives it. */
export function RequestBody({ confirmation, navigation }: RequestBodyProps) {
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasSettled(true), SETTLING_TIME);
    return () => clearTimeout(timer);
  }, []);

  // The table pairs each kind with a body for its requests.
  const Body = (bodies[chooseBody(confirmation)] ?? NoBodyConfirmation) as ConfirmationBody;
  return (
    <View style={[styles.body, !hasSettled && styles.settling]}>
      <Body type={confirmation.type} request={confirmation.item} navigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { width: '100%', flexShrink: 1, flexGrow: 1 },
  settling: { pointerEvents: 'none' },
});
